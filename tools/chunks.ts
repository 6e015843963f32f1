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

/** Parts of PixiJS that the stage does without: the last two would make a second context and a shader just to ask. */
const REPLACED: [module: RegExp, code: string][] = [
  [/environment-\w+.\w+All\.mjs$/, 'export {}'],
  [/getMaxFragmentPrecision\.mjs$/, "export const getMaxFragmentPrecision = () => 'highp'"],
  [/checkMaxIfStatementsInShader\.mjs$/, 'export const checkMaxIfStatementsInShader = most => most'],
];

/**
 * The code comes in two files, one for the first screen and one for the models, the badges and the city; other screens
 * follow when they open. Each feature adds some small modules, and a phone waits longer for a hundred files than for
 * their contents.
 */
export function chunks(): Plugin {
  let first: Set<string>;
  let all: Set<string> | undefined;
  const name = (id: string, graph: Graph) => {
    first ??= withImports(FIRST, graph);
    all ??= withImports(CITY, graph, new Set(first));
    if (first.has(id)) return 'first';
    return all.has(id) ? 'city' : null;
  };
  const codeSplitting = { groups: [{ name, debugName: 'first and city' }], includeDependenciesRecursively: false };
  return {
    name: 'chunks',
    apply: 'build',
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting } } } }),
    load: id => (id.includes('pixi.js') ? REPLACED.find(([module]) => module.test(id))?.[1] : null),
  };
}
