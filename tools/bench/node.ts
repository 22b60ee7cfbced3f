import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

/** Runs Node, and answers what it printed. */
export const node = async (...args: string[]) =>
  (await promisify(execFile)(process.execPath, args, { timeout: 600_000 })).stdout;
