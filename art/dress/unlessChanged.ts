import { readdirSync, readFileSync } from 'node:fs';
import { cached, hashOf } from '../lib/cache.ts';

const FOLDER = `${import.meta.dirname}/../people`;

/** Follows from everything that people are drawn with. */
const SOURCES = hashOf(
  ...readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(ts|json)$/.test(file))
    .sort()
    .map(file => readFileSync(`${FOLDER}/${file}`)),
);

/** So many drawings take seconds even as text: while people are drawn as ever, the pictures stay, too. */
export const unlessChanged = (name: string, draw: () => Promise<Buffer>) =>
  cached(`${hashOf(SOURCES, name)}.png`, draw);
