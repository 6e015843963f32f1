import { recall } from '@/qj/util/recall';
import { type Class, ClassUtils } from './ClassUtils';
import { List } from './List';
import type { Script } from './Script';
import type { UIComponent } from './UIComponent';

type Value = string | number | boolean | string[];

/** A node of a layout as the build writes it: reusable pieces are already put in. */
export interface LayoutNode {
  type: string;
  /** Member of the view, the piece or the list cell it belongs to. */
  var?: string;
  /** The nodes inside are members of this node, not of the view. */
  scope?: true;
  props?: Record<string, Value>;
  child?: LayoutNode[];
  scripts?: { type: string; props?: Record<string, Value> }[];
}

type Members = Record<string, unknown>;
type Classes = Record<string, Class>;

const classesOf = new Map<LayoutNode, Classes>();

/** Makes the nodes of a layout inside `root`. `runtimes` gives the game's own classes that it names. */
export function buildLayout(root: UIComponent, layout: LayoutNode, controls: Classes, runtimes: () => Classes) {
  const classes = recall(classesOf, layout, () => ({ ...controls, ...register(runtimes()) }));
  new Builder(classes).build(root, layout);
}

function register(classes: Classes) {
  for (const [name, type] of Object.entries(classes)) ClassUtils.regClass(name, type);
  return classes;
}

class Builder {
  private scripts: Script[] = [];

  constructor(private classes: Classes) {}

  build(root: UIComponent, layout: LayoutNode) {
    this.fill(root, layout, root as unknown as Members);
    for (const script of this.scripts) script.onAwake();
  }

  private fill(node: UIComponent, layout: LayoutNode, members: Members) {
    Object.assign(node, layout.props);
    if (node instanceof List) {
      const cell = layout.child?.[0];
      if (cell) node.cell = () => this.cell(cell);
    } else {
      for (const child of layout.child ?? []) node.addChild(this.make(child, members));
    }
    for (const { type, props } of layout.scripts ?? []) {
      const named = Object.entries(props ?? {}).map(([name, value]) => [
        name,
        typeof value === 'string' && value.startsWith('@') ? members[value.slice(1)] : value,
      ]);
      this.scripts.push(node.attach(this.classes[type]!, Object.fromEntries(named)));
    }
  }

  private make(layout: LayoutNode, members: Members): UIComponent {
    const node: UIComponent = new this.classes[layout.type]!();
    if (layout.var) {
      members[layout.var] = node;
      node.name = layout.var;
    }
    this.fill(node, layout, layout.scope ? (node as unknown as Members) : members);
    return node;
  }

  /** List cells are made when they are needed, each with its own members. */
  private cell(layout: LayoutNode) {
    const builder = new Builder(this.classes);
    const node: UIComponent = new this.classes[layout.type]!();
    builder.build(node, layout);
    return node;
  }
}
