import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';

const path = (file: string) => fileURLToPath(new URL(`../src/${file}`, import.meta.url));
const FIRST = [path('main.ts')];
const CITY = [path('boot/game.ts'), path('login/EnterGameMgr.ts')];

type Graph = Pick<Rolldown.PluginContext, 'getModuleInfo'>;

/** The modules, and all that they import before they run. */
function withImports(ids: string[], graph: Graph, found = new Set<string>()) {
  for (const id of ids) {
    if (found.has(id)) continue;
    found.add(id);
    withImports(graph.getModuleInfo(id)?.importedIds ?? [], graph, found);
  }
  return found;
}

/** What belongs to none, such as a piece of music, comes by itself; so do the dialogs before the login, which need nothing of the city. */
const featureOf = (id: string) => /\/view\/(?!login\/)(\w+)\//.exec(id)?.[1] ?? basename(id, '.ts');

/** The file of each module. */
function sort(graph: Graph) {
  const first = withImports(FIRST, graph);
  const start = withImports(CITY, graph, new Set(first));
  const fileOf = (id: string) => {
    if (!first.has(id)) return 'city';
    return id.includes('/node_modules/') ? 'libraries' : 'first';
  };
  const files = new Map([...start].map(id => [id, fileOf(id)]));
  const later = new Set<string>();
  const visit = (ids: Iterable<string>) => {
    for (const entry of [...ids].flatMap(id => graph.getModuleInfo(id)?.dynamicallyImportedIds ?? [])) {
      if (start.has(entry) || later.has(entry)) continue;
      later.add(entry);
      const used = [...withImports([entry], graph, new Set(start))].slice(start.size);
      const feature = featureOf(entry);
      for (const id of used) files.set(id, (files.get(id) ?? feature) === feature ? feature : 'shared');
      visit(used);
    }
  };
  visit(start);
  return files;
}

/** Parts of PixiJS that the stage does without: the last two would make a second context and a shader just to ask. */
const REPLACED: [module: RegExp, code: string][] = [
  [/environment-\w+.\w+All\.mjs$/, 'export {}'],
  [/getMaxFragmentPrecision\.mjs$/, "export const getMaxFragmentPrecision = () => 'highp'"],
  [/checkMaxIfStatementsInShader\.mjs$/, 'export const checkMaxIfStatementsInShader = most => most'],
];

/**
 * The code comes in two files for the first screen, which phones read side by side, one for the models, the badges and the
 * city, one for each feature's screens and one for what several of them use. A phone waits longer for a hundred files than
 * for their contents.
 */
export function chunks(): Plugin {
  let files: Map<string, string> | undefined;
  const name = (id: string, graph: Graph) => {
    files ??= sort(graph);
    return files.get(id) ?? null;
  };
  const codeSplitting = { groups: [{ name, debugName: 'features' }], includeDependenciesRecursively: false };
  return {
    name: 'chunks',
    apply: 'build',
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting } } } }),
    load: id => (id.includes('pixi.js') ? REPLACED.find(([module]) => module.test(id))?.[1] : null),
  };
}
