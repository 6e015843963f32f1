import { type Lines, List, type RowOf, Stage, type UIComponent } from '@/qj/engine';

/** Measuring rows moves what follows them; after this many rounds the picture is settled. */
const ROUNDS = 8;

/** A list whose rows are as high as what they hold: chats, help texts. A row is measured when it has been filled. */
export class ExtList<C extends UIComponent = UIComponent, D = RowOf<C>> extends List<C, D> {
  private sizes: number[] = [];
  private starts: number[] = [0];

  constructor() {
    super();
    // Texts in other letters may need more room.
    Stage.it.on('letters', this.refresh, this);
  }

  override destroy() {
    Stage.it.off('letters', this.refresh, this);
    super.destroy();
  }

  protected override makeLines(count: number): Lines {
    const guess = super.makeLines(1).start(1);
    this.sizes = Array.from({ length: count }, (_, line) => this.sizes?.[line] ?? guess);
    this.sum(0);
    return {
      count,
      start: line => this.starts[line]!,
      at: position => {
        let [line, end] = [0, count];
        while (end - line > 1) {
          const middle = (line + end) >> 1;
          if (this.starts[middle]! > position) end = middle;
          else line = middle;
        }
        return line;
      },
    };
  }

  private sum(from: number) {
    this.starts = this.starts?.slice(0, from + 1) ?? [];
    this.starts[0] = 0;
    for (let line = from; line < this.sizes.length; line++)
      this.starts[line + 1] = this.starts[line]! + this.sizes[line]!;
  }

  protected override fill(cell: C, index: number) {
    super.fill(cell, index);
    const size = this.horizontal ? cell.width + this.spaceX : cell.height + this.spaceY;
    if (size === this.sizes[index]) return;
    this.sizes[index] = size;
    this.sum(index);
  }

  /** Rows lower than expected leave room for more. */
  override scrolled(position: number) {
    let end: number;
    let round = 0;
    do {
      end = this.contentSize;
      super.scrolled(position);
    } while (this.contentSize !== end && ++round < ROUNDS);
  }

  override scrollTo(index: number) {
    for (let round = 0, end = -1; end !== this.contentSize && round < ROUNDS; round++) {
      end = this.contentSize;
      super.scrollTo(index);
    }
  }
}
