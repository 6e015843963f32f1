import { Checks } from './checks';
import { expand, type Props, type SceneNode } from './scenes';

interface BuiltNode {
  type: string;
  var?: string;
  scope?: true;
  props?: Props;
  child?: BuiltNode[];
  scripts?: { type: string; props?: Props }[];
}

type Members = Map<string, string>;

/** What a generated class is made of. */
export interface Compiled {
  layout: BuiltNode;
  /** Named nodes and the types they have in code. */
  members: Members;
  /** Classes of the game that the layout names, by path. */
  runtimes: Set<string>;
  controls: Set<string>;
  atlases: Set<string>;
}

/** Types that only a layout's root can have. */
const ROOTS = ['Scene', 'View'];
/** Always loaded. */
const KIT = ['kit', 'start'];
/** Properties that the build itself reads. */
const FOR_BUILD = ['var', 'runtime'];

const className = (path: string) => path.slice(path.lastIndexOf('/') + 1);
const record = (members: Members) => `{ ${[...members].map(([name, type]) => `${name}: ${type}`).join('; ')} }`;

/** Reads one layout; whatever is wrong in it goes to `report`. */
export class Compiler {
  private runtimes = new Set<string>();
  private controls = new Set<string>();
  private atlases = new Set<string>();

  constructor(
    private checks: Checks,
    private report: (fault: string) => void,
  ) {}

  compile(scene: SceneNode): Compiled {
    const members: Members = new Map();
    const root = expand(scene, this.report);
    if (!ROOTS.includes(root.type ?? '')) this.report(`the root must be one of ${ROOTS.join(', ')}`);
    const layout = { type: root.type!, ...this.content(root, 'root', members) };
    const { runtimes, controls, atlases } = this;
    return { layout, members, runtimes, controls, atlases };
  }

  /** The node for the engine, and its type for code. */
  private node(raw: SceneNode, members: Members): { built: BuiltNode; type: string } {
    const label = String(raw.props?.var ?? raw.props?.name ?? raw.presetID ?? raw.type);
    const node = expand(raw, fault => this.report(`${label}: ${fault}`));
    const runtime = node.props?.runtime as string | undefined;
    const variable = node.props?.var as string | undefined;
    if (runtime) this.runtimes.add(runtime);
    else if (ROOTS.includes(node.type ?? '') || !this.checks.sample(node.type ?? '')) {
      this.report(`${label}: there is no type "${node.type}"`);
    } else this.controls.add(node.type!);

    // A piece that bears a name keeps its nodes to itself, so that a screen can hold it twice.
    const scope = !!raw.presetID && !!variable;
    const inner: Members = scope ? new Map() : members;
    const built: BuiltNode = { type: runtime ?? node.type!, ...this.content(node, label, inner) };
    let type = runtime ? className(runtime) : node.type!;
    if (node.type === 'List') type = `${type}<${this.cellType(node)}>`;
    if (scope && inner.size) type = `${type} & ${record(inner)}`;
    if (!variable) return { built, type };
    this.name(members, variable, type);
    return { built: { ...built, var: variable, ...(scope && { scope }) }, type };
  }

  private name(members: Members, name: string, type: string) {
    if (members.has(name)) this.report(`${name}: two nodes have this name`);
    else if (name in this.checks.sample('View')!) this.report(`${name}: the engine uses this name itself`);
    members.set(name, type);
  }

  /** A list's only child is the pattern of its cells; named nodes in it are members of each cell. */
  private cellType(list: SceneNode) {
    const cell = list.child?.[0];
    if (!cell) return 'UIComponent';
    const members: Members = new Map();
    const { type } = new Compiler(this.checks, () => {}).node(cell, members);
    return members.size ? `${type} & ${record(members)}` : type;
  }

  private content(node: SceneNode, label: string, members: Members): Omit<BuiltNode, 'type'> {
    const source = node.props?.runtime ? this.source(node.props.runtime as string, label) : '';
    const props = this.props(node.props, this.checks.sample(node.type ?? ''), source, label);
    const inner: Members = node.type === 'List' ? new Map() : members;
    if (node.type === 'List' && (node.child?.length ?? 0) > 1)
      this.report(`${label}: a list has one pattern for its cells`);
    const child = node.child?.map(each => this.node(each, inner).built);
    const scripts = node.scripts?.map(({ runtime, props: own }) => {
      this.runtimes.add(runtime);
      const values = this.props(own, undefined, this.source(runtime, label), `${label}, ${className(runtime)}`);
      return { type: runtime, ...(values && { props: values }) };
    });
    return { ...(props && { props }), ...(child?.length && { child }), ...(scripts?.length && { scripts }) };
  }

  private source(runtime: string, label: string) {
    const { fault, source = '' } = Checks.runtime(runtime);
    if (fault) this.report(`${label}: ${fault}`);
    return source;
  }

  private props(props: Props | undefined, sample: Props | undefined, source: string, label: string) {
    const entries = Object.entries(props ?? {}).filter(([name]) => !FOR_BUILD.includes(name));
    for (const [name, value] of entries) {
      const fault = this.checks.prop(sample, source, name, value);
      if (fault) this.report(`${label}: ${fault}`);
      for (const skin of [value].flat()) {
        const atlas = typeof skin === 'string' ? this.checks.atlas(skin) : undefined;
        if (atlas && !KIT.includes(atlas)) this.atlases.add(atlas);
      }
    }
    return entries.length ? Object.fromEntries(entries) : undefined;
  }
}
