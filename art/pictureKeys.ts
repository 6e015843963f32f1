import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import type { SinglePicture } from './lib/picture.ts';

export type Pictures = Map<string, SinglePicture>;

export interface Keys {
  keys: [path: string, key: string][];
  /** The config tables that these pictures follow from. */
  tables: string[];
}

/** Fewer are named at once: another process has to read all drawings first. */
const MANY = 200;
/** The other cores draw what the first screens show. */
const PROCESSES = Math.max(Math.floor(availableParallelism() / 4), 1);

export const keysHere = (pictures: Pictures, paths: string[]): Keys['keys'] =>
  paths.map(path => [path, pictures.get(path)!.draw().key]);

/** The keys follow from the texts of the drawings. Thousands of these take seconds, so several processes write them. */
export async function keysOf(pictures: Pictures, paths: string[]): Promise<Keys> {
  if (paths.length < MANY) return { keys: keysHere(pictures, paths), tables: [] };
  const shares = Array.from({ length: PROCESSES }, (_, share) => paths.filter((_, i) => i % PROCESSES === share));
  const answers = await Promise.all(shares.map(askWorker));
  return { keys: answers.flatMap(({ keys }) => keys), tables: answers.flatMap(({ tables }) => tables) };
}

const askWorker = (paths: string[]) =>
  new Promise<Keys>((resolve, reject) => {
    const worker = fork(`${import.meta.dirname}/pictureKeysWorker.ts`);
    worker.once('message', (answer: Keys) => resolve(answer));
    worker.once('exit', () => reject(new Error('Naming the pictures has failed')));
    worker.send(paths);
  });
