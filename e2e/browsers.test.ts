/*
 * Checks the built code in dist against old browsers in three ways. A phone made to imitate the
 * oldest one walks through the daily screens; the words it lacks are looked up in the code; and
 * patterns hidden in RegExp calls are put through the transformer for the target. A last test
 * takes drawing away from the page and waits for the message about it. The build has to exist
 * before this runs.
 */
import { readFileSync } from 'node:fs';
import { transformWithOxc } from 'vite';
import { expect, test } from 'vitest';
import { TARGET } from '../tools/browsers.ts';
import { imitateOldest, missingWords } from './oldest';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const ENTRIES = [
  'boxEntries.0',
  'boxEntries.1',
  'boxEntries.2',
  'boxBar.伙伴',
  'boxBar.主线',
  'boxBar.背包',
  'boxBar.商会',
];

/** The files of this build; those of earlier ones lie beside them. */
function builtCode(file = 'index.html', found = new Map<string, string>()) {
  // Chunks may name each other, so a file already found ends the recursion.
  if (found.has(file)) return found;
  const code = readFileSync(`dist/${file}`, 'utf8');
  found.set(file, code);
  // Follows names with a hyphen and eight characters before the ending, such as main-Ab3dE_9x.js,
  // from index.html on. Leftovers in the folder that nobody names are not read.
  for (const [name] of code.matchAll(/[\w.-]+-[\w-]{8}\.js\b/g)) builtCode(`assets/${name}`, found);
  return found;
}

test('the oldest browsers open all that is looked into every day, and know each word of the code', async () => {
  const { phone } = await game.newPlayer({ level: 60 });
  await imitateOldest(phone);
  await phone.comeBack();
  for (const entry of ENTRIES) {
    await phone.dismiss(CITY, entry);
    // A screen may have opened others above itself, so Escape is pressed until the city is on top
    // again.
    while ((await phone.views()).at(-1) !== CITY) await phone.page.keyboard.press('Escape');
  }
  expect(phone.faults).toEqual([]);

  // Of a dotted path the last word counts, so Array.prototype.at becomes at, and the set drops
  // doubles.
  const names = [...new Set(missingWords.map(path => path.split('.').at(-1)!))];
  // This function runs inside the page and can't see the names out here, so they are handed over
  // as an argument.
  const unknown = await phone.page.evaluate(names => {
    // Object() wraps plain values and turns undefined into an empty object, since the word in
    // would throw on them.
    const types = Object.getOwnPropertyNames(globalThis).map(name => Object(Reflect.get(globalThis, name)));
    return names.filter(name => !types.some(type => name in type || name in Object(type.prototype)));
  }, names);
  const code = [...builtCode().values()].join('\n');
  const isIn = (pattern: string) => new RegExp(pattern).test(code);
  // What the code has itself, or asks for before it is called, is none of theirs.
  const isOwn = (name: string) => isIn(`[^.\\w$]${name}\\([^()]*\\)\\{`) || isIn(`\\.${name}\\b(?!\\()`);
  // A word fails when it is called as a method, no type in the page has it and the code neither
  // defines nor tests it. A line like a.at?a.at(0):b passes, because .at also stands there without
  // a call.
  expect(unknown.filter(name => isIn(`\\.${name}\\(`) && !isOwn(name))).toEqual([]);
});

test('the oldest browsers can read each pattern of the code', async () => {
  // The build hides what they can't read from their parser; it would throw as soon as it is used.
  const hidden = /\bRegExp\((`(?:\\.|[^`\\$])*`|"(?:\\.|[^"\\])*")(?:,[`"](\w*)[`"])?\)/g;
  const unreadable: string[] = [];
  for (const code of builtCode().values())
    for (const [, text, flags] of code.matchAll(hidden)) {
      // The text is a literal as written in the code, so running it resolves the escapes. String()
      // then gives the pattern back between slashes with its flags.
      const pattern = String(new RegExp(new Function(`return ${text}`)(), flags));
      const { code } = await transformWithOxc(`x = ${pattern}`, 'x.js', { target: TARGET });
      // The transformer turns a literal the target can't read into a RegExp call, so finding one
      // in its output marks the pattern.
      if (code.includes('RegExp(')) unreadable.push(pattern);
    }
  expect(unreadable).toEqual([]);
});

test('a browser that can draw nothing says so, not that the line is bad', async () => {
  const page = await game.browser.newPage();
  // Runs before the scripts of the page, so their first request for a context already gets null.
  await page.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null }));
  await page.goto(`http://localhost:${game.server.port}`);
  await page.getByText('这个浏览器画不出小城').waitFor();
  await page.close();
});
