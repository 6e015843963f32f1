import { readdirSync } from 'node:fs';
import { activities } from '../activities/state';
import type { Feature } from '../feature';
import { guarded } from '../openings';
import { residents } from '../residents';
import { stats } from '../stats';
import '../home/life';
import '../building/life';
import '../pet/life';
import '../dress/life';

const isFeature = (value: unknown): value is Feature => !!(value as Partial<Feature>)?.handlers;

/** Whatever the files of this folder export as a feature. */
const names = readdirSync(import.meta.dirname).flatMap(file => /^(?!index)(\w+)\.ts$/.exec(file)?.[1] ?? []);
const modules: Record<string, unknown>[] = [];
// One after the other: what they do each day follows the order in which they came.
for (const name of names) modules.push(await import(/* @vite-ignore */ `./${name}.ts`));

export const features = [
  stats,
  residents,
  activities,
  ...modules.flatMap(exports => Object.values(exports).filter(isFeature).map(guarded)),
];
