/*
 * Finds the local files that a module imports at run time, by matching its text instead of parsing
 * it.
 */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const IMPORT = /^(?:import|export) (?!type )(?:([^;'"]*?) from )?'([^']+)';/gm;
/**
 * An import without names, run for its effects, is no type import.
 */
const isType = (names = '') =>
  /^\{[^}]*\}$/s.test(names) &&
  names
    .slice(1, -1)
    .split(',')
    .every(name => /^\s*(type .*)?$/s.test(name));

/** The modules that a file brings in before it runs. */
export function importsOf(file: string) {
  const code = file.endsWith('.ts') ? readFileSync(file, 'utf8') : '';
  return [...code.matchAll(IMPORT)].flatMap(([, names, from]) => {
    if (isType(names)) return [];
    const path = from!.startsWith('.')
      ? join(dirname(file), from!)
      : from!.replace(/^@\//, 'src/').replace(/^@gen/, 'gen');
    // Packages and paths without an existing file drop out here.
    return [path, `${path}.ts`, `${path}/index.ts`].find(found => /\.\w+$/.test(found) && existsSync(found)) ?? [];
  });
}
