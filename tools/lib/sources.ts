import { readFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';

/** The parser tells a position, or the ten characters before a token and those behind it. */
function positionOf({ message }: Error, text: string) {
  const [, position] = /position (\d+)/.exec(message) ?? [];
  if (position) return Number(position);
  const [, token = '', cut, around = ''] = /'(.)', (\.\.\.)?"(.*)"(?:\.\.\.)? is not/s.exec(message) ?? [];
  return around ? text.indexOf(around) + (cut ? 10 : around.indexOf(token)) : text.length;
}

/** A JSON file that somebody writes by hand: what is wrong with it is told with its place. */
export function readJson(file: string) {
  const text = readFileSync(file, 'utf8');
  try {
    return JSON.parse(text);
  } catch (fault) {
    const before = text.slice(0, positionOf(fault as Error, text)).split('\n');
    throw new Error(`${file}:${before.length}:${before.at(-1)!.length + 1}: ${(fault as Error).message}`);
  }
}

const FOREIGN = /node_modules|\(?node:|^\s+at new Promise/;

/** A module that works data out: the same for whatever it throws. */
export async function importData(file: string) {
  try {
    return await import(`${pathToFileURL(file)}`);
  } catch (fault) {
    const stack = (fault as Error).stack ?? `${fault}`;
    throw new Error(
      `${file}: ${stack
        .split('\n')
        .filter(line => !FOREIGN.test(line))
        .join('\n')}`,
    );
  }
}
