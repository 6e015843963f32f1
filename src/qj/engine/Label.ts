import { TextNode } from './TextNode';
import { type TextFormat, TextStyles } from './text/TextStyles';

const PAIR = /^(\p{Script=Han})(\p{Script=Han})$/u;

/** One text in one look. With a set width it shrinks to fit, and ends in "…" when that is not enough. */
export class Label extends TextNode {
  private content = '';
  private styleName = '';
  private own: Partial<TextFormat> = {};
  private format = TextStyles.get();

  get text() {
    return this.content;
  }
  set text(value: string) {
    const text = String(value ?? '');
    if (text === this.content) return;
    this.content = text;
    this.changed();
  }

  /** A name of TextStyles; several, separated by spaces, add up. */
  get style() {
    return this.styleName;
  }
  set style(value: string) {
    if (value === this.styleName) return;
    this.styleName = value;
    this.restyle({});
  }

  get font() {
    return this.format.font;
  }
  set font(font: string) {
    this.restyle({ font });
  }
  get fontSize() {
    return this.format.size;
  }
  set fontSize(size: number) {
    this.restyle({ size });
  }
  get color() {
    return this.format.color;
  }
  /** An empty one is that of the style. */
  set color(color: string) {
    this.restyle({ color: color || this.styled().color });
  }
  get stroke() {
    return this.format.stroke;
  }
  set stroke(stroke: number) {
    this.restyle({ stroke });
  }
  get strokeColor() {
    return this.format.strokeColor;
  }
  set strokeColor(strokeColor: string) {
    this.restyle({ strokeColor });
  }
  get lineHeight() {
    return this.format.lineHeight;
  }
  set lineHeight(lineHeight: number) {
    this.restyle({ lineHeight });
  }

  private restyle(own: Partial<TextFormat>) {
    this.own = { ...this.own, ...own };
    this.format = { ...this.styled(), ...this.own };
    this.changed();
  }

  private styled() {
    return TextStyles.get(...this.styleName.split(' '));
  }

  protected runs() {
    const text = this.format.spacesPairs ? this.content.replace(PAIR, '$1 $2') : this.content;
    return [{ ...this.format, text }];
  }
}
