import { Box } from './Box';
import { type Scrolled, Scroller } from './Scroller';
import { Glyphs } from './text/Glyphs';
import type { UIComponent } from './UIComponent';

/** How far badges hang over the corner of what they belong to. */
const BADGE = 14;

/** A window on content that may be larger. */
export abstract class ScrollBox extends Box implements Scrolled {
  protected content = new Box();
  protected scroller = new Scroller(this);
  private sideways = false;

  constructor() {
    super();
    this.clips = true;
    // Scrolling then moves one picture and not every node in it.
    this.content.isRenderGroup = true;
    super.addChild(this.content);
    this.touchHandler = this.scroller;
  }

  get horizontal() {
    return this.sideways;
  }
  set horizontal(value: boolean) {
    this.sideways = value;
    this.resized();
  }

  get vertical() {
    return !this.sideways;
  }

  get viewSize() {
    return this.sideways ? this.width : this.height;
  }

  /** Content goes on under the phone's own bar, and can be scrolled out of it. */
  override get runsDown() {
    return this.vertical;
  }
  get endRoom() {
    return this.overrun;
  }

  /** Only what scrolls out is cut. */
  override get overhang() {
    const along = this.contentSize > this.viewSize ? 0 : BADGE;
    return this.sideways ? { x: along, y: BADGE } : { x: BADGE, y: along };
  }

  protected override childResized(_child?: UIComponent) {}

  abstract get contentSize(): number;

  get scrollPosition() {
    return this.scroller.position;
  }
  set scrollPosition(value: number) {
    this.scroller.set(value);
  }

  scrolled(position: number) {
    // Whole device pixels keep text sharp and steady.
    const at = -Math.round(position * Glyphs.scale) / Glyphs.scale;
    if (this.sideways) this.content.x = at;
    else this.content.y = at;
  }

  /** After a change of size or data it may stand beyond its end. */
  protected settle() {
    if (this.scroller.position > this.scroller.farthest) this.scroller.set(this.scroller.farthest);
    else this.scrolled(this.scroller.position);
  }

  override scrollBy(way: number) {
    return this.scroller.by(way);
  }

  override destroy() {
    this.scroller.stop();
    super.destroy();
    // Asked for its children, a panel has only given away those of its content.
    this.content.destroy();
  }
}
