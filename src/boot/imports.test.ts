/*
 * Follows the imports from file to file and checks three rules about who may reach whom. One
 * search lists circles, the other gives a way to a forbidden module, so a failing test prints the
 * chain to cut.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { importsOf } from '../../tools/lib/imports';

/** The ways on which modules of a folder come to import themselves. */
function circlesIn(folder: string) {
  const circles: string[] = [];
  const seen = new Set<string>();
  const walk = (file: string, way: string[]) => {
    // With the way a, b, c and b coming next, this notes "b > c > b". It has to stand before the
    // check of seen, which would return first.
    if (way.includes(file)) circles.push([...way.slice(way.indexOf(file)), file].join(' > '));
    if (seen.has(file)) return;
    seen.add(file);
    for (const next of importsOf(file)) walk(next, [...way, file]);
  };
  for (const file of readdirSync(folder, { recursive: true })) walk(`${folder}/${file}`, []);
  return circles;
}

/** How a file comes to import one of the forbidden modules, if it does. */
function wayTo(forbidden: RegExp, file: string) {
  const ways = [[file]];
  const seen = new Set([file]);
  // The list grows while it is walked, so short ways are tried before long ones.
  for (const way of ways) {
    for (const next of importsOf(way.at(-1)!)) {
      if (forbidden.test(next)) return [...way, next].join(' > ');
      if (!seen.has(next)) ways.push([...way, next]);
      seen.add(next);
    }
  }
}

const files = readdirSync('src', { recursive: true }).map(file => `src/${file}`);
const SCREENS = /^gen\/ui|^src\/qj\/(window|engine\/(index|pixi))/;
const models = files.filter(file => /(Proxy|Ctrl|CtrlFn)\.ts$/.test(file));

test('models and badges run without a screen', () => {
  expect(models.length).toBeGreaterThan(30);
  // Proves that the search does find screens; otherwise the empty list below would mean nothing.
  expect(wayTo(SCREENS, 'src/main.ts')).toBeDefined();
  expect(models.flatMap(file => wayTo(SCREENS, file) ?? [])).toEqual([]);
});

test.each(['src', 'server'])('no module of %s waits for itself', folder => {
  expect(circlesIn(folder)).toEqual([]);
});

test('the first screen does not wait for a feature', () => {
  expect(
    wayTo(/^src\/game\/view\/(?!login|common)|Proxy\.ts$(?<!LoginGameProxy\.ts|BaseProxy\.ts)/, 'src/main.ts'),
  ).toBeUndefined();
});
