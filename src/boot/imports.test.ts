import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { importsOf } from '../../tools/lib/imports';

/** How a file comes to import itself, if it does. */
const circle = (file: string) => wayTo(new RegExp(`^${file.replaceAll('.', '\\.')}$`), file);

/** How a file comes to import one of the forbidden modules, if it does. */
function wayTo(forbidden: RegExp, file: string) {
  const ways = [[file]];
  const seen = new Set([file]);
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
  expect(wayTo(SCREENS, 'src/main.ts')).toBeDefined();
  expect(models.flatMap(file => wayTo(SCREENS, file) ?? [])).toEqual([]);
});

test('no module of the server waits for itself', () => {
  const modules = readdirSync('server', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.ts'));
  expect(modules.flatMap(file => circle(`server/${file}`) ?? [])).toEqual([]);
});

test('the first screen does not wait for a feature', () => {
  expect(
    wayTo(/^src\/game\/view\/(?!login|common)|Proxy\.ts$(?<!LoginGameProxy\.ts|BaseProxy\.ts)/, 'src/main.ts'),
  ).toBeUndefined();
});
