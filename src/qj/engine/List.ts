import type { Class } from './ClassUtils';
import { evenLines, type Lines, linesInSight } from './listRange';
import { ScrollBox } from './ScrollBox';
import type { UIComponent } from './UIComponent';

/** What a cell's `setData` takes. Cells without one are filled by the list's `renderHandler`, which names its rows' type. */
// biome-ignore lint/suspicious/noExplicitAny: any further arguments, any rows
export type RowOf<C> = C extends { setData(data: infer D, ...more: any[]): void } ? D : any;

/** Rows or a grid from an array. Only the cells in sight exist; they are filled anew as the list moves. */
export class List<C extends UIComponent = UIComponent, D = RowOf<C>> extends ScrollBox {
  /** Fills a cell; without it the cell's own `setData` does. */
  renderHandler: ((cell: C, index: number, data: D) => void) | null = null;
  protected lines: Lines = evenLines(0, 1);
  private selectHandler: ((index: number, data: D) => void) | null = null;
  private makeCell: (() => C) | null = null;
  private data: readonly D[] = [];
  private shown = new Map<number, C>();
  private spare: C[] = [];
  private cellSize: { width: number; height: number } | null = null;
  private columns = 1;
  private gapX = 0;
  private gapY = 0;
  private selected = -1;

  constructor() {
    super();
    // The list knows its size; it need not be asked from the cells.
    this.content.width = this.content.height = 0;
  }

  get array(): readonly D[] {
    return this.data;
  }
  set array(value: readonly D[]) {
    this.data = value ?? [];
    this.refresh();
  }

  /** Makes the cells; layouts and `itemRender` set it. */
  set cell(make: () => C) {
    for (const cell of [...this.shown.values(), ...this.spare]) cell.destroy();
    this.shown.clear();
    this.spare = [];
    this.cellSize = null;
    this.makeCell = make;
    this.refresh();
  }

  set itemRender(type: Class<C>) {
    this.cell = () => new type();
  }

  /** Cells side by side; one above the other in a list that scrolls sideways. */
  get repeatX() {
    return this.columns;
  }
  set repeatX(value: number) {
    this.columns = Math.max(value, 1);
    this.refresh();
  }

  get spaceX() {
    return this.gapX;
  }
  set spaceX(value: number) {
    this.gapX = value;
    this.refresh();
  }

  get spaceY() {
    return this.gapY;
  }
  set spaceY(value: number) {
    this.gapY = value;
    this.refresh();
  }

  /** Called when the player taps a cell beside its own buttons, also when it is selected already. */
  get onSelect() {
    return this.selectHandler;
  }
  set onSelect(handler: ((index: number, data: D) => void) | null) {
    this.selectHandler = handler;
    for (const [index, cell] of this.shown) this.listen(cell, index);
  }

  get selectedIndex() {
    return this.selected;
  }
  set selectedIndex(value: number) {
    const old = this.selected;
    this.selected = value;
    for (const index of new Set([old, value])) {
      const cell = this.shown.get(index);
      if (cell) this.fill(cell, index);
    }
  }

  get cells(): C[] {
    return [...this.shown.values()];
  }

  /** The cell of an index while it is in sight. */
  getCell(index: number) {
    return this.shown.get(index) ?? null;
  }

  scrollTo(index: number) {
    this.scroller.set(this.lines.start(Math.floor(index / this.columns)));
  }

  /** Draws all cells again. */
  refresh() {
    if (!this.makeCell) return;
    this.lines = this.makeLines(Math.ceil(this.data.length / this.columns));
    for (const [index, cell] of this.shown) if (index < this.data.length) this.fill(cell, index);
    if (!this.hasWidth || !this.hasHeight) super.resized();
    this.settle();
  }

  protected makeLines(count: number) {
    const { width, height } = this.cellArea();
    return evenLines(count, this.horizontal ? width + this.gapX : height + this.gapY);
  }

  get contentSize() {
    return this.lines.count ? this.lines.start(this.lines.count) - (this.horizontal ? this.gapX : this.gapY) : 0;
  }

  protected override contentWidth() {
    return this.horizontal ? this.contentSize : this.acrossSize(this.cellArea().width, this.gapX);
  }

  protected override contentHeight() {
    return this.horizontal ? this.acrossSize(this.cellArea().height, this.gapY) : this.contentSize;
  }

  private acrossSize(size: number, gap: number) {
    return Math.max(Math.min(this.columns, this.data.length) * (size + gap) - gap, 0);
  }

  /** All cells are as large as the first one. */
  private cellArea() {
    if (!this.cellSize && this.makeCell) {
      const cell = this.makeCell();
      this.cellSize = { width: cell.width * cell.scale.x, height: cell.height * cell.scale.y };
      this.spare.push(cell);
    }
    return this.cellSize ?? { width: 0, height: 0 };
  }

  protected override resized() {
    super.resized();
    if (this.makeCell) this.settle();
  }

  override scrolled(position: number) {
    super.scrolled(position);
    if (!this.makeCell) return;
    const { first, size } = linesInSight(this.lines, position, this.viewSize);
    this.show(first * this.columns, Math.min((first + size) * this.columns, this.data.length));
  }

  private show(from: number, to: number) {
    for (const [index, cell] of this.shown) {
      if (index >= from && index < to) continue;
      this.shown.delete(index);
      this.spare.push(cell);
    }
    for (let index = from; index < to; index++) {
      const known = this.shown.get(index);
      const cell = known ?? this.spare.pop() ?? this.makeCell!();
      if (!known) {
        this.shown.set(index, cell);
        if (cell.parent !== this.content) this.content.addChild(cell);
        this.fill(cell, index);
      }
      this.put(cell, index);
    }
    for (const cell of this.spare) cell.removeFromParent();
  }

  private put(cell: C, index: number) {
    const { width, height } = this.cellArea();
    const along = this.lines.start(Math.floor(index / this.columns));
    const across = (index % this.columns) * (this.horizontal ? height + this.gapY : width + this.gapX);
    cell.position.set(this.horizontal ? along : across, this.horizontal ? across : along);
  }

  protected fill(cell: C, index: number) {
    this.listen(cell, index);
    const data = this.data[index]!;
    if (this.renderHandler) this.renderHandler(cell, index, data);
    else (cell as { setData?(data: D, index: number): void }).setData?.(data, index);
  }

  private listen(cell: C, index: number) {
    cell.onTap = this.selectHandler && (() => this.choose(index));
  }

  private choose(index: number) {
    this.selectedIndex = index;
    this.selectHandler?.(index, this.data[index]!);
  }

  /** Cells may go by the height of the stage. */
  override stageResized() {
    const [cell] = this.shown.values();
    const before = cell?.height;
    super.stageResized();
    if (cell?.height === before) return;
    this.cellSize = null;
    this.refresh();
  }

  override destroy() {
    for (const cell of this.spare) cell.destroy();
    super.destroy();
  }
}
