import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import type { SinglePicture } from './lib/picture.ts';

type Singles = Map<string, SinglePicture>;

export interface Names {
  keys: [path: string, key: string][];
  /** The config tables that these pictures follow from. */
  tables: string[];
}

/** Fewer are named at once: another process has to read all drawings first. */
const MANY = 200;
const PROCESSES = Math.max(Math.floor(availableParallelism() / 2), 1);

export const keysOf = (singles: Singles, paths: string[]): Names['keys'] =>
  paths.map(path => [path, singles.get(path)!.draw().key]);

/** The keys follow from the texts of the drawings. Thousands of these take seconds, so several processes write them. */
export async function nameSingles(singles: Singles, paths: string[]): Promise<Names> {
  if (paths.length < MANY) return { keys: keysOf(singles, paths), tables: [] };
  const shares = Array.from({ length: PROCESSES }, (_, share) => paths.filter((_, i) => i % PROCESSES === share));
  const names = await Promise.all(shares.map(askNamer));
  return { keys: names.flatMap(({ keys }) => keys), tables: names.flatMap(({ tables }) => tables) };
}

const askNamer = (paths: string[]) =>
  new Promise<Names>((resolve, reject) => {
    const namer = fork(`${import.meta.dirname}/namer.ts`);
    namer.once('message', (names: Names) => resolve(names));
    namer.once('exit', code => code && reject(new Error('Naming the pictures has failed')));
    namer.send(paths);
  });
