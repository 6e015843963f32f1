import { Box, Image, Label, Tween, wantsStillness } from '@/qj/engine';

const EDGE = 20;
const LINE = 32;
const LETTER = 25;
/** The tail reaches so far below the words. */
const TAIL = 18;
const POP_MS = 160;

/** What somebody says, in a bubble as large as his words. The tail points down to the left, or to the right. */
export class Speech extends Box {
  override mouseEnabled = false;
  pointsRight = false;
  /** Where the words are broken. */
  widest = 380;

  private readonly bubble = this.addChild(Object.assign(new Image(), { skin: 'bubble' }));
  private readonly words = this.addChild(
    Object.assign(new Label(), { style: 'body', align: 'center', valign: 'middle', wrap: true, lineHeight: LINE }),
  );

  constructor() {
    super();
    this.visible = false;
  }

  say(text: string) {
    if (this.visible && text === this.words.text) return;
    this.visible = !!text;
    const perLine = Math.floor((this.widest - 2 * EDGE) / LETTER);
    const lines = Math.ceil(text.length / perLine);
    const width = Math.ceil(text.length / lines) * LETTER + 2 * EDGE + LETTER / 2;
    const height = lines * LINE + EDGE;
    Object.assign(this, { width, height: height + TAIL });
    Object.assign(this.words, { text, x: EDGE - 6, y: 4, width: width - 2 * EDGE + 12, height: height - 6 });
    Object.assign(this.bubble, { width, height: height + TAIL, x: this.pointsRight ? 0 : width });
    this.bubble.scale.x = this.pointsRight ? 1 : -1;
    if (wantsStillness()) return;
    this.alpha = 0;
    Tween.to(this, { alpha: 1 }, POP_MS);
  }
}
