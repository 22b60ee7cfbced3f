/*
 * Joins the duty, reading and score requests into one subject.
 */
import { join } from '../../core/operations';
import { duties } from './duties';
import { reading } from './reading';
import { scores } from './scores';

export const performance = join(duties, reading, scores);
