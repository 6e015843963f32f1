import { ERPIconType, eRpSkinType, type RPIcon, type RPOptions } from './badges';

/** What the tree needs of a screen's node. */
export interface RPNode {
  addChild(badge: RPIcon): unknown;
  once(event: 'destroyed', gone: () => void): unknown;
}

interface Binding {
  spot?: Spot;
  iconType: ERPIconType | null;
  options: RPOptions;
  badge?: RPIcon;
  placed?: boolean;
}

/** One path of the tree. */
class Spot {
  on = false;
  skinType?: eRpSkinType;
  /** How many of the paths directly below show. */
  lit = 0;
  readonly children: Spot[] = [];
  readonly nodes = new Set<RPNode>();

  constructor(readonly parent?: Spot) {
    parent?.children.push(this);
  }

  get shows() {
    return this.on || this.lit > 0;
  }
}

/** The tree of badges: controllers switch paths, screens hang their nodes on them. */
export class RPMgr {
  /** Makes the picture of a badge; models run without one. */
  static createIcon: (() => RPIcon) | null = null;

  /** Hears that a badge has gone on or off. */
  static onToggle = () => {};

  private static readonly spots = new Map<string, Spot>();
  private static readonly bindings = new WeakMap<RPNode, Binding>();

  static toggle(show: boolean, path: string, options: RPOptions = {}) {
    if (!show && !RPMgr.spots.has(path)) return;
    const spot = RPMgr.spot(path);
    if (spot.on === show && spot.skinType === options.skinType) return;
    const shown = spot.shows;
    spot.on = show;
    spot.skinType = options.skinType;
    RPMgr.changed(spot, shown);
    RPMgr.onToggle();
  }

  /** Nothing is due any more. */
  static clear() {
    for (const path of RPMgr.spots.keys()) RPMgr.toggle(false, path);
  }

  /** True while the path, or any path below it, is on. */
  static isShow(path: string) {
    return RPMgr.spots.get(path)?.shows ?? false;
  }

  /** The node shows the badge of the path from now on, and of no other. */
  static setNode(node: RPNode, path: string, iconType: ERPIconType | null = null, options: RPOptions = {}) {
    const binding = RPMgr.bind(node, iconType, options);
    binding.spot = RPMgr.spot(path);
    binding.spot.nodes.add(node);
    RPMgr.draw(node, binding.spot.shows);
  }

  /** Unbinds the node, or all nodes of the path. `dispose` false keeps the hidden badge, for cells that are used again. */
  static removeNode(path: string, dispose = true, node?: RPNode) {
    const nodes = RPMgr.spots.get(path)?.nodes;
    for (const bound of nodes ? [...nodes] : []) if (!node || node === bound) RPMgr.unbind(bound, dispose);
  }

  static removeAllChildNode(path: string) {
    const remove = (spot: Spot) => {
      for (const node of [...spot.nodes]) RPMgr.unbind(node, true);
      spot.children.forEach(remove);
    };
    RPMgr.spots.get(path)?.children.forEach(remove);
  }

  /** A badge that hangs on no path. */
  static setIcon(show: boolean, node: RPNode, iconType: ERPIconType | null = null, options: RPOptions = {}) {
    RPMgr.bind(node, iconType, options);
    RPMgr.draw(node, show);
  }

  private static spot(path: string): Spot {
    let spot = RPMgr.spots.get(path);
    if (!spot) {
      const end = path.lastIndexOf('/');
      spot = new Spot(end < 0 ? undefined : RPMgr.spot(path.slice(0, end)));
      RPMgr.spots.set(path, spot);
    }
    return spot;
  }

  /** Tells the nodes of a path, and goes up only as far as something changes. */
  private static changed(spot: Spot, shown: boolean) {
    for (const node of spot.nodes) RPMgr.draw(node, spot.shows);
    const { parent } = spot;
    if (!parent || shown === spot.shows) return;
    const parentShown = parent.shows;
    parent.lit += spot.shows ? 1 : -1;
    if (parentShown !== parent.shows) RPMgr.changed(parent, parentShown);
  }

  private static bind(node: RPNode, iconType: ERPIconType | null, options: RPOptions) {
    const old = RPMgr.bindings.get(node);
    old?.spot?.nodes.delete(node);
    if (!old) node.once('destroyed', () => RPMgr.unbind(node, true));
    const binding: Binding = { iconType, options, badge: old?.badge };
    RPMgr.bindings.set(node, binding);
    return binding;
  }

  private static unbind(node: RPNode, dispose: boolean) {
    const binding = RPMgr.bindings.get(node);
    if (!binding) return;
    binding.spot?.nodes.delete(node);
    binding.spot = undefined;
    if (!dispose) return RPMgr.draw(node, false);
    binding.badge?.destroy();
    binding.badge = undefined;
  }

  private static draw(node: RPNode, show: boolean) {
    const binding = RPMgr.bindings.get(node)!;
    if (show && !binding.badge && RPMgr.createIcon) {
      binding.badge = RPMgr.createIcon();
      node.addChild(binding.badge);
    }
    const { badge, iconType, options, spot } = binding;
    if (!badge) return;
    badge.visible = show;
    const skinType = options.skinType ?? (iconType === ERPIconType.NewIcon ? eRpSkinType.newType : spot?.skinType);
    if (binding.placed && badge.skinType === skinType) return;
    badge.skinType = skinType;
    options.callback?.(badge);
    binding.placed = true;
  }
}
