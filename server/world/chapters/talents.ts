/*
 * Turns a table of sample skills into records, then adds one paper card. Each row's login becomes
 * a person and its category name an id before `addSkill` sees them, so the table can stay in plain
 * words.
 */
import { idIn } from '../organisation';
import { keptCards } from '../paperCards';
import { person } from '../people';
import { addSkill, SKILL_CATEGORIES } from '../skills';
import type { World } from '../world';

/**
 * Taken from `SKILL_CATEGORIES` itself, so a category renamed there has to be renamed in the rows
 * below too.
 */
type Category = (typeof SKILL_CATEGORIES)[number]['name'];

const SKILLS: [login: string, name: string, Category, level: string, description: string][] = [
  ['rahim', 'Bookkeeping', 'Finance', 'Expert', 'Ledgers and the closing of the month.'],
  ['rahim', 'VAT returns', 'Finance', 'Intermediate', 'Monthly returns for two units.'],
  ['rahim', 'Spreadsheets', 'Software', 'Expert', 'Pivot tables, look-ups and charts.'],
  ['rahim', 'Arabic', 'Languages', 'Beginner', 'Reads, and speaks a little.'],
  ['nadia', 'Budgeting', 'Finance', 'Expert', "The group's yearly plan."],
  ['nadia', 'Coaching', 'Leadership', 'Intermediate', 'Trains new team leads.'],
  ['imran', 'Mandarin', 'Languages', 'Intermediate', 'Bargains with foreign suppliers.'],
  ['farida', 'Kiln operation', 'Engineering', 'Expert', 'Twelve years at the North Works.'],
  ['jamal', 'Forklift repair', 'Engineering', 'Beginner', 'Hydraulics and brakes.'],
  ['staff3', 'বাংলা অনুবাদ', 'Languages', 'Expert', 'চুক্তি ও নোটিশের অনুবাদ।'],
  ['staff6', 'Spreadsheets', 'Software', 'Beginner', 'Took the course last spring.'],
];

/** What people say that they can do, and a paper card that Rahim has kept. */
export function listTalents(world: World) {
  for (const [login, name, category, level, description] of SKILLS) {
    const told = { name, category: idIn(SKILL_CATEGORIES, category), level, description };
    addSkill(world, person(world, login), told);
  }
  // `employee` is the one who keeps the card; the name, designation and contact are those of the
  // person on it.
  keptCards(world).push({
    employee: person(world, 'rahim').id,
    kind: 'supplier',
    name: 'Farhana Yasmin',
    designation: 'Relationship Manager',
    contact: '01611445566',
  });
}
