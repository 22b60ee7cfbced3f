/*
 * Weighs the exported Android bundle and counts its modules. The size comes from the bytecode, the
 * counts from a second export kept as plain script.
 */
import { readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { bundleIn } from '../emptyPhone/bundle';
import { androidBytecode, androidScript } from './builds';
import { KB, type Measure } from './figure';
import { node } from './node';

export const androidBundle: Measure = async () => {
  const { size } = statSync(bundleIn(await androidBytecode()));
  const script = bundleIn(await androidScript());
  const run = await node('--import', 'tsx', path.join(__dirname, 'firstScreen.ts'), script);
  // Each module's definition begins a line with __d(, and without a match the figure is NaN, not
  // 0.
  const all = readFileSync(script, 'utf8').match(/^__d\(/gm)?.length ?? NaN;
  return [
    { name: 'Android bundle, as bytecode', unit: 'KB', runs: [size / KB], budget: 10_000 },
    { name: '  its modules', unit: '', runs: [all] },
    {
      name: '  those that run before the first screen',
      unit: '',
      runs: [parseInt(run, 10)],
      budget: 1450,
    },
  ];
};
