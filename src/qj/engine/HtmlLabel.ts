/*
 * Turns a piece of HTML into styled runs, which the base class gets through `runs`. A new text or
 * style leads to `parse`, since the style goes into the runs when they are made. A tap is traced
 * back to the run under it, and that run's link goes to `onLink`.
 */
import { TextNode } from './TextNode';
import type { ClickEvent } from './Touch';
import type { Run } from './text/layoutText';
import { parseHtml } from './text/parseHtml';
import { TextStyles } from './text/TextStyles';

/** Text with coloured parts, line breaks and links, written in a little HTML. */
export class HtmlLabel extends TextNode {
  /** Called with the `href` of the link that was tapped. */
  onLink: ((href: string, event: ClickEvent) => void) | null = null;
  private html = '';
  private styleName = '';
  private parts: Run[] = [];

  constructor() {
    super();
    this.wrap = true;
  }

  get innerHTML() {
    return this.html;
  }
  set innerHTML(value: string) {
    const html = String(value ?? '');
    if (html === this.html) return;
    this.html = html;
    this.parse();
  }

  get style() {
    return this.styleName;
  }
  set style(value: string) {
    this.styleName = value;
    this.parse();
  }

  private parse() {
    this.parts = parseHtml(this.html, TextStyles.get(...this.styleName.split(' ')));
    if (this.parts.some(run => run.link)) {
      this.onClick(event => {
        const { x, y } = this.toLocal(event);
        const link = this.runAt(x, y)?.link;
        // A tap on plain text finds a run without a link, or no run, and is not reported.
        if (link) this.onLink?.(link, event);
      });
    }
    this.changed();
  }

  protected runs() {
    return this.parts;
  }
}
