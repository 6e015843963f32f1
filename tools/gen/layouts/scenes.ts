import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { readJson } from '../../lib/sources.ts';

export type Props = Record<string, unknown>;

/** A node as it stands in a layout file. */
export interface SceneNode {
  type?: string;
  /** Puts in the reusable piece of that name. */
  presetID?: string;
  /** What the piece's inner nodes have otherwise, by their `var` or `name`. */
  set?: Record<string, Props>;
  props?: Props;
  child?: SceneNode[];
  scripts?: { runtime: string; props?: Props }[];
}

export const UI = 'ui';
const PIECES = join(UI, 'prefab');

/** Layout files without the reusable pieces, as paths below `ui/` without extension. */
export function sceneNames() {
  return readdirSync(UI, { recursive: true, encoding: 'utf8' })
    .map(file => file.replaceAll('\\', '/'))
    .filter(file => file.endsWith('.scene') && !file.startsWith('prefab/'))
    .map(file => file.slice(0, -'.scene'.length))
    .sort();
}

export const readScene = (name: string): SceneNode => readJson(`${join(UI, name)}.scene`);

const named = (node: SceneNode) => [node.props?.var, node.props?.name];

/** The node with its reusable piece put in; a fault is told to `report`. */
export function expand(node: SceneNode, report: (fault: string) => void): SceneNode {
  if (!node.presetID) return node;
  if (!existsSync(join(PIECES, `${node.presetID}.scene`))) {
    report(`there is no piece "${node.presetID}"`);
    return { type: 'Box', props: node.props };
  }
  const piece = expand(readScene(`prefab/${node.presetID}`), report);
  for (const [name, props] of Object.entries(node.set ?? {})) {
    const inner = findNamed(piece, name);
    if (inner) inner.props = { ...inner.props, ...props };
    else report(`the piece ${node.presetID} has no node "${name}"`);
  }
  return {
    type: piece.type,
    props: { ...piece.props, ...node.props },
    child: [...(piece.child ?? []), ...(node.child ?? [])],
    scripts: [...(piece.scripts ?? []), ...(node.scripts ?? [])],
  };
}

function findNamed(node: SceneNode, name: string): SceneNode | undefined {
  for (const child of node.child ?? []) {
    const found = named(child).includes(name) ? child : findNamed(child, name);
    if (found) return found;
  }
  return undefined;
}
