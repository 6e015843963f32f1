import { Box } from './Box';
import type { Class } from './ClassUtils';
import { buildLayout, type LayoutNode } from './layout';
import { Stage } from './Stage';
import { UIComponent } from './UIComponent';

/** The design's width; what is beyond belongs to nodes that bleed. */
const SCENE_WIDTH = 750;

/** Base of the screens, dialogs and cells that are built from layout files. */
export class View extends Box {
  /** Atlases that have to be loaded before the view is made. */
  static readonly atlases: readonly string[] = [];
  static readonly layout: LayoutNode | null = null;
  /** What the layout is made of: controls, and the game's own classes by path. These may still be loading when they are named. */
  static readonly controls: Record<string, Class> = {};
  static runtimes: () => Record<string, Class> = () => ({});
  override readonly isView = true;
  /** A full screen: as wide as the design, as high as the stage, in its middle. */
  private isScene = false;

  constructor() {
    super();
    this.createChildren();
  }

  protected createChildren() {
    const { layout, controls, runtimes } = this.constructor as typeof View;
    if (!layout) return;
    this.isScene = layout.type === 'Scene';
    if (this.isScene) this.mouseEnabled = true;
    buildLayout(this, layout, controls, runtimes);
    if (this.isScene) this.fillStage();
  }

  protected override adopted() {
    const { x, height } = this;
    if (this.isScene) this.fillStage();
    // The phone was turned while another screen covered this one.
    if (this.isScene && (x !== this.x || height !== this.height)) super.stageResized();
    super.adopted();
  }

  override stageResized() {
    if (this.isScene) this.fillStage();
    super.stageResized();
  }

  private fillStage() {
    this.width = SCENE_WIDTH;
    this.height = Stage.it.height;
    this.x = (Stage.it.width - SCENE_WIDTH) / 2;
    bleed(this, this.x, this.height);
  }
}

function bleed(node: UIComponent, offset: number, foot: number) {
  for (const child of node.children) {
    if (!(child instanceof UIComponent)) continue;
    if (child.bleed) Object.assign(child, { x: -offset, width: Stage.it.width });
    if (child.runsDown && child.y + child.height > foot - 1) child.runOver(Stage.it.bottomHeight);
    if (!child.bleed) bleed(child, offset + child.x, foot - child.y);
  }
}

/** The atlases of a layout and of the parts and rows that it is made of. */
export function atlasesOf(type: typeof View, seen = new Set<Class>()): Set<string> {
  const atlases = new Set(type.atlases);
  seen.add(type);
  for (const part of Object.values(type.runtimes())) {
    if (!(part.prototype instanceof View) || seen.has(part)) continue;
    for (const atlas of atlasesOf(part as unknown as typeof View, seen)) atlases.add(atlas);
  }
  return atlases;
}

/** The single pictures that a layout names itself: scenery mostly. */
export function picturesOf({ props, child = [] }: LayoutNode): string[] {
  const skin = String(props?.skin ?? '');
  return [...(skin.startsWith('ui/') ? [skin] : []), ...child.flatMap(picturesOf)];
}
