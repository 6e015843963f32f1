import { readdirSync } from 'node:fs';
import type { Feature } from '../feature';
import { stats } from '../stats';

const isFeature = (value: object): value is Feature => 'handlers' in value;

/** Whatever the files of this folder export as a feature. */
const files = readdirSync(import.meta.dirname).filter(name => /^\w+\.ts$/.test(name) && name !== 'index.ts');
const modules = await Promise.all(files.map((name): Promise<Record<string, object>> => import(`./${name}`)));

export const features = [stats, ...modules.flatMap(exports => Object.values(exports).filter(isFeature))];
