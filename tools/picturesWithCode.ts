import { existsSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const LATER = /(?<!typeof )import\((['"])([^'"]+)\1\)/g;
const ASK = "import { askWith } from '@/qj/engine/askWith';\n";

const read = (file: string) => (existsSync(file) ? readFileSync(file, 'utf8') : '');
const all = (pattern: RegExp, text: string) => [...text.matchAll(pattern)].map(([, found]) => found!);

/** The atlases and single pictures that a module shows: those of its layouts, of their parts and rows, and its own. */
function picturesOf(file: string, seen = new Set<string>()): string[] {
  if (seen.has(file)) return [];
  seen.add(file);
  const code = read(file);
  const own = all(/_atlasNames = \[([^\]]*)\]/g, code).flatMap(names => all(/'(\w+)'/g, names));
  const layouts = all(/from '@gen\/(ui\/[^']+)'/g, code).flatMap(layout => {
    const text = read(`gen/${layout}.ts`) + read(`gen/${layout}.class.ts`);
    const atlases = all(/ atlases: readonly string\[\] = (\[.*?\])/g, text).flatMap(
      list => JSON.parse(list) as string[],
    );
    const parts = all(/^import \{ .* from '@\/(game\/[^']+)'/gm, text);
    return [
      ...atlases,
      ...all(/"skin":"(ui\/[^"]+)"/g, text),
      ...parts.flatMap(part => picturesOf(`src/${part}.ts`, seen)),
    ];
  });
  return [...new Set([...own, ...layouts])];
}

/** Code that is loaded when it is needed mostly shows something: its pictures are asked for together with it, not after it. */
export const picturesWithCode = (): Plugin => ({
  name: 'pictures-with-code',
  apply: 'build',
  enforce: 'pre',
  async transform(code, id) {
    if (!id.includes('/src/') || !id.endsWith('.ts')) return;
    let changed = code;
    for (const [call, , path] of code.matchAll(LATER)) {
      const pictures = picturesOf((await this.resolve(path!, id))?.id ?? '');
      if (pictures.length) changed = changed.replace(call, `askWith(${JSON.stringify(pictures)}, ${call})`);
    }
    return changed === code ? undefined : ASK + changed;
  },
});
