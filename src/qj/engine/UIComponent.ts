import type { Class } from './ClassUtils';
import { clip } from './clip';
import { Container, type ContainerChild } from './pixi';
import { type Placing, placeAxis } from './placing';
import type { Script } from './Script';
import { Timer } from './Timer';
import type { ClickEvent, TouchHandler } from './Touch';
import { Tween } from './Tween';

/**
 * A node of a screen. Its `width` and `height` are its place in the layout, whatever it draws;
 * without set values they follow the content.
 */
export class UIComponent extends Container {
  override name = '';
  /** The smallest area that answers a finger, however small the picture is. */
  hitWidth = 72;
  hitHeight = 72;
  /** true: taps end here; false: neither this node nor what it holds is touched; unset: only what has a handler is. */
  mouseEnabled?: boolean;
  /** Size while a finger rests on the node. */
  pressedScale = 1;
  /** What it does hangs on no answer: a way back, a tab, a field to write in. It works at once. */
  isFree = false;
  clickHandler: ((event: ClickEvent) => void) | null = null;
  /** Follows fingers: dragging, swiping. */
  touchHandler: TouchHandler | null = null;
  /** A tap that no control inside has taken: how lists learn which row was chosen. */
  onTap: (() => void) | null = null;
  /** Reaches from one side of the stage to the other, however wide it is, and from the stage's lower edge to the phone's. */
  bleed = false;
  /** Made from a layout: the outermost one is the screen. */
  readonly isView: boolean = false;
  /** It was halted, or is gone. */
  isHalted = false;

  protected placing: Placing | null = null;
  /** How far it goes on below the edge that it is tied to. */
  private reach = 0;
  private isClipped = false;
  private setWidth = Number.NaN;
  private setHeight = Number.NaN;
  private seenWidth = 0;
  private seenHeight = 0;
  private ownGray = false;
  private deaf = false;
  private shownGray = false;
  private scripts: Script[] | null = null;
  private timers: Timer | null = null;

  /** What lies outside the node is neither drawn nor touched. Once set, it stays. */
  get clips() {
    return this.isClipped;
  }
  set clips(value: boolean) {
    if (value && !this.isClipped) clip(this);
    this.isClipped ||= value;
  }

  /** How far a node that clips lets its content hang over at the sides, and at top and bottom. */
  get overhang() {
    return { x: 0, y: 0 };
  }

  override get width() {
    return Number.isNaN(this.setWidth) ? this.contentWidth() : this.setWidth;
  }
  override set width(value: number) {
    if (value === this.setWidth) return;
    this.setWidth = value;
    this.resized();
  }

  override get height() {
    return Number.isNaN(this.setHeight) ? this.contentHeight() : this.setHeight;
  }
  override set height(value: number) {
    if (value === this.setHeight) return;
    this.setHeight = value;
    this.resized();
  }

  protected get hasWidth() {
    return !Number.isNaN(this.setWidth);
  }
  protected get hasHeight() {
    return !Number.isNaN(this.setHeight);
  }

  /** Sizes that follow the content; controls answer with what they draw. */
  protected contentWidth() {
    let width = 0;
    for (const child of this.children) {
      if (!(child instanceof UIComponent) || !child.visible || child.followsWidth) continue;
      width = Math.max(width, child.x + child.width * child.scale.x);
    }
    return width;
  }
  protected contentHeight() {
    let height = 0;
    for (const child of this.children) {
      if (!(child instanceof UIComponent) || !child.visible || child.followsHeight) continue;
      height = Math.max(height, child.y + child.height * child.scale.y);
    }
    return height;
  }

  private get followsWidth() {
    return this.placing?.right !== undefined || this.placing?.centerX !== undefined;
  }
  private get followsHeight() {
    return this.placing?.bottom !== undefined || this.placing?.centerY !== undefined;
  }

  get left() {
    return this.placing?.left;
  }
  set left(value: number | undefined) {
    this.tie('left', value);
  }
  get right() {
    return this.placing?.right;
  }
  set right(value: number | undefined) {
    this.tie('right', value);
  }
  get top() {
    return this.placing?.top;
  }
  set top(value: number | undefined) {
    this.tie('top', value);
  }
  get bottom() {
    return this.placing?.bottom;
  }
  set bottom(value: number | undefined) {
    this.tie('bottom', value);
  }
  get centerX() {
    return this.placing?.centerX;
  }
  set centerX(value: number | undefined) {
    this.tie('centerX', value);
  }
  get centerY() {
    return this.placing?.centerY;
  }
  set centerY(value: number | undefined) {
    this.tie('centerY', value);
  }

  private tie(edge: keyof Placing, value: number | undefined) {
    this.placing ??= {};
    this.placing[edge] = value;
    this.place();
  }

  /** Whether it goes on down to the phone's lower edge where it stands on that of the stage. */
  get runsDown() {
    return this.bleed;
  }

  /** Only as long as nothing else has its place below it. */
  protected get overrun() {
    return (this.bottom ?? 0) > 0 ? 0 : this.reach;
  }

  runOver(by: number) {
    const more = by - this.reach;
    if (!more) return;
    this.reach = by;
    if (this.top !== undefined && this.bottom !== undefined) this.place();
    else this.height += more;
  }

  /** Takes the place that the ties to the parent give. */
  protected place() {
    const { placing, parent } = this;
    if (!placing || !(parent instanceof UIComponent)) return;
    const { x: ox, y: oy } = this.origin;
    const across = placeAxis(
      parent.width,
      this.width * (ox ? 1 : this.scale.x),
      placing.left,
      placing.right,
      placing.centerX,
    );
    if (across) {
      this.x = across.at;
      if (across.length !== undefined) this.width = across.length;
    }
    const down = placeAxis(
      parent.height + this.overrun,
      this.height * (oy ? 1 : this.scale.y),
      placing.top,
      placing.bottom,
      placing.centerY,
    );
    if (down) {
      this.y = down.at;
      if (down.length !== undefined) this.height = down.length;
    }
  }

  /** The size changed: what hangs on it moves along. */
  protected resized() {
    for (const child of this.children) if (child instanceof UIComponent && child.placing) child.place();
    this.place();
    if (this.parent instanceof UIComponent) this.parent.childResized(this);
  }

  /** Boxes that are as large as their content may have grown. */
  protected childResized(_child: UIComponent) {
    const { width, height } = this;
    if (width === this.seenWidth && height === this.seenHeight) return;
    this.seenWidth = width;
    this.seenHeight = height;
    this.resized();
  }

  get gray() {
    return this.ownGray;
  }
  set gray(value: boolean) {
    this.ownGray = value;
    this.updateGray();
  }

  /** Grey and deaf. A button that should say why it does not work is only `gray`. */
  get disabled() {
    return this.deaf;
  }
  set disabled(value: boolean) {
    this.deaf = value;
    this.updateGray();
  }

  /** Whether the node is drawn grey, by itself or with a parent. */
  protected get isGray() {
    return this.shownGray;
  }

  private updateGray() {
    const gray = this.ownGray || this.deaf || (this.parent instanceof UIComponent && this.parent.shownGray);
    if (gray === this.shownGray) return;
    this.shownGray = gray;
    this.grayChanged();
    for (const child of this.children) if (child instanceof UIComponent) child.updateGray();
  }

  protected grayChanged() {}

  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    for (const child of children) {
      super.addChild(child);
      if (child instanceof UIComponent) child.adopted();
    }
    return children[0]!;
  }

  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    super.addChildAt(child, index);
    if (child instanceof UIComponent) child.adopted();
    return child;
  }

  /** The node got a parent. */
  protected adopted() {
    this.updateGray();
    this.place();
    if (this.parent instanceof UIComponent) this.parent.childResized(this);
  }

  /** The stage has another size; screens answer, others pass it on. */
  stageResized() {
    for (const child of this.children) if (child instanceof UIComponent) child.stageResized();
  }

  /** Scrolls by a wheel's turn, if the node can. */
  scrollBy(_way: number) {
    return false;
  }

  /** On the stage, and neither it nor a parent is hidden. */
  get displayed() {
    let node: Container = this;
    while (node.visible && node.parent) node = node.parent;
    return node.visible && node.isRenderGroup;
  }

  /** Its screen is open and not covered by another one. */
  get isOnStage() {
    let node: Container = this;
    while (node.parent) node = node.parent;
    return node.isRenderGroup;
  }

  /** The child of that name. */
  override getChildByName<T extends UIComponent = UIComponent>(name: string): T | null {
    return (this.children.find(child => child instanceof UIComponent && child.name === name) ?? null) as T | null;
  }

  /** The nearest node of that name, at any depth. */
  find<T extends UIComponent = UIComponent>(name: string): T | null {
    const own = this.getChildByName<T>(name);
    if (own) return own;
    for (const child of this.children) {
      const found = child instanceof UIComponent ? child.find<T>(name) : null;
      if (found) return found;
    }
    return null;
  }

  /** The handler of a tap; a new one replaces the old, none removes it. */
  onClick(handler: ((event: ClickEvent) => void) | null) {
    this.clickHandler = handler;
  }

  addComponent<T extends Script>(type: Class<T>, props?: Partial<T>): T {
    const script = this.attach(type, props);
    script.onAwake();
    return script;
  }

  /** Layouts attach first and wake when all nodes are there. */
  attach<T extends Script>(type: Class<T>, props?: Partial<T>): T {
    const script = Object.assign(new type(), props);
    script.owner = this;
    this.scripts ??= [];
    this.scripts.push(script);
    return script;
  }

  getComponent<T extends Script>(type: Class<T>) {
    return this.scripts?.find((script): script is T => script instanceof type) ?? null;
  }

  get timer() {
    this.timers ??= new Timer(this);
    return this.timers;
  }

  clearTimers() {
    this.timers?.clearAll();
  }

  private endMoves() {
    this.clearTimers();
    for (const moved of [this, this.scale]) Tween.clear(moved);
    this.isHalted = true;
    this.emit('halted');
  }

  /** Nothing in it waits or moves any more: its screen was left. An answer may still find what it would write to. */
  halt() {
    this.endMoves();
    for (const child of this.children) if (child instanceof UIComponent) child.halt();
  }

  override destroy() {
    if (this.destroyed) return;
    for (const script of this.scripts ?? []) script.onDestroy();
    this.scripts = null;
    this.endMoves();
    this.clickHandler = null;
    this.touchHandler = null;
    this.onTap = null;
    super.destroy({ children: true });
  }
}
