import { UIComponent } from './UIComponent';

/** Holds nodes together. */
export class Box extends UIComponent {
  private edge = 0;

  /** Room after the content, where the box takes its width from it. */
  get paddingRight() {
    return this.edge;
  }
  set paddingRight(value: number) {
    this.edge = value;
    this.resized();
  }

  protected override contentWidth() {
    return super.contentWidth() + this.edge;
  }
}

/** Puts its visible children one after another. */
abstract class Row extends Box {
  private gap = 0;
  private busy = false;

  constructor() {
    super();
    this.on('childAdded', child => child.on('visibleChanged', this.arrange, this));
    this.on('childRemoved', child => {
      child.off('visibleChanged', this.arrange, this);
      this.arrange();
    });
  }

  get space() {
    return this.gap;
  }
  set space(value: number) {
    this.gap = value;
    this.arrange();
  }

  protected override childResized() {
    this.arrange();
  }

  protected override resized() {
    super.resized();
    this.arrange();
  }

  /** Places the children; a change that comes of it is not a new reason to place them. */
  private arrange() {
    if (this.busy || this.destroyed) return;
    this.busy = true;
    let at = 0;
    for (const child of this.children) {
      if (!(child instanceof UIComponent) || !child.visible) continue;
      at = this.put(child, at) + this.gap;
    }
    if (!this.hasWidth || !this.hasHeight) super.resized();
    this.busy = false;
  }

  /** Aligned children need as much room as the largest, wherever they stand now. */
  protected across(size: (child: UIComponent) => number) {
    return Math.max(
      0,
      ...this.children.map(child => (child instanceof UIComponent && child.visible ? size(child) : 0)),
    );
  }

  /** Puts a child at the running offset and returns where it ends. */
  protected abstract put(child: UIComponent, at: number): number;
}

export class HBox extends Row {
  /** How children of different heights stand to each other. */
  align: 'top' | 'middle' | 'bottom' | 'none' = 'none';

  protected override contentHeight() {
    return this.align === 'none' ? super.contentHeight() : this.across(child => child.height * child.scale.y);
  }

  protected put(child: UIComponent, at: number) {
    child.x = at;
    const free = this.height - child.height * child.scale.y;
    if (this.align !== 'none') child.y = this.align === 'top' ? 0 : this.align === 'middle' ? free / 2 : free;
    return at + child.width * child.scale.x;
  }
}

export class VBox extends Row {
  align: 'left' | 'center' | 'right' | 'none' = 'none';

  protected override contentWidth() {
    return this.align === 'none' ? super.contentWidth() : this.across(child => child.width * child.scale.x);
  }

  protected put(child: UIComponent, at: number) {
    child.y = at;
    const free = this.width - child.width * child.scale.x;
    if (this.align !== 'none') child.x = this.align === 'left' ? 0 : this.align === 'center' ? free / 2 : free;
    return at + child.height * child.scale.y;
  }
}
