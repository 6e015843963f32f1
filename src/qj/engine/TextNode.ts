import { Painted } from './Quads';
import { Brush } from './text/Brush';
import { Glyphs } from './text/Glyphs';
import { breakLines, fitText, type Line, type Run, textHeight, textWidth } from './text/layoutText';

/** Everything that shows text. */
export abstract class TextNode extends Painted {
  private lines: Line[] | null = null;
  private generation = 0;
  private painted = false;
  private textAlign: 'left' | 'center' | 'right' = 'left';
  private verticalAlign: 'top' | 'middle' | 'bottom' | undefined;
  private wraps = false;
  private widest = 0;

  protected abstract runs(): Run[];

  get align() {
    return this.textAlign;
  }
  set align(value: 'left' | 'center' | 'right') {
    this.textAlign = value;
    this.changed();
  }

  /** In a box higher than the text: one line stands in the middle, wrapped text starts at the top. */
  get valign() {
    return this.verticalAlign ?? (this.wraps ? 'top' : 'middle');
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this.verticalAlign = value;
    this.changed();
  }

  get wrap() {
    return this.wraps;
  }
  set wrap(value: boolean) {
    this.wraps = value;
    this.changed();
  }

  /** How far a text without a set width may grow before it shrinks. */
  get maxWidth() {
    return this.widest;
  }
  set maxWidth(value: number) {
    this.widest = value;
    this.changed();
  }

  /** Text or look changed. */
  protected changed() {
    this.lines = null;
    this.painted = false;
    this.repaint(false);
    if (!this.hasWidth || !this.hasHeight) super.resized();
  }

  protected override resized() {
    this.lines = null;
    this.painted = false;
    this.repaint(false);
    super.resized();
  }

  protected override grayChanged() {
    this.painted = false;
    this.repaint(false);
  }

  protected override contentWidth() {
    return Math.ceil(textWidth(this.layout()));
  }

  protected override contentHeight() {
    return textHeight(this.layout());
  }

  private layout() {
    if (this.lines && this.generation === Glyphs.generation) return this.lines;
    this.generation = Glyphs.generation;
    this.painted = false;
    const runs = this.runs();
    const width = this.hasWidth ? this.width : this.widest;
    this.lines = width
      ? fitText(runs, width, this.hasHeight ? this.height : Infinity, this.wraps, Glyphs.measure)
      : breakLines(runs, Infinity, Glyphs.measure);
    return this.lines;
  }

  /** Whether the text was too long for its place, however small it was written. */
  get isCut() {
    const runs = this.runs();
    const last = this.layout().at(-1)?.chars.at(-1)?.char;
    return last === '…' && !runs.at(-1)!.text.endsWith('…');
  }

  /** The run at a point of the node. */
  protected runAt(x: number, y: number) {
    let top = this.topOf(this.layout());
    for (const line of this.layout()) {
      const from = this.startOf(line);
      if (y >= top && y < top + line.height) {
        return line.chars.find(char => x >= from + char.x && x < from + char.x + char.advance)?.run;
      }
      top += line.height;
    }
    return undefined;
  }

  private topOf(lines: Line[]) {
    const free = this.height - textHeight(lines);
    return this.valign === 'top' ? 0 : this.valign === 'middle' ? free / 2 : free;
  }

  private startOf(line: Line) {
    const free = this.width - line.width;
    return this.textAlign === 'left' ? 0 : this.textAlign === 'center' ? free / 2 : free;
  }

  /** Turns the text into rectangles, if it changed since it was last drawn. */
  override prepare() {
    const lines = this.layout();
    if (this.painted) return;
    this.painted = true;
    const brush = new Brush(this, this.isGray);
    let top = this.topOf(lines);
    for (const line of lines) {
      brush.line(line, this.startOf(line), top);
      top += line.height;
    }
    this.regroup = brush.finish() || this.regroup;
  }
}
