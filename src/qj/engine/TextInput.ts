import { Image } from './Image';
import { closeKeyboard, isComposing, openKeyboard } from './keyboard';
import { Label } from './Label';
import { Stage } from './Stage';
import { familiesOf, TextStyles } from './text/TextStyles';
import type { UIComponent } from './UIComponent';

/**
 * A field to write in. While it has the keyboard, a real input element lies over the stage, so that every input
 * method works; else its text is drawn like any other.
 */
export class TextInput extends Image {
  type: 'text' | 'password' | 'number' = 'text';
  maxChars = 0;
  padding = 28;
  multiline = false;
  promptColor = '#B08A68';
  style = '';
  /** What Enter taps when the player has written, such as the search beside the field. */
  button: UIComponent | null = null;
  /** What the phone's keyboard calls that. */
  buttonHint: 'search' | 'send' = 'search';
  /** While the player writes. */
  onInput: ((text: string) => void) | null = null;
  /** When the player has finished. */
  onChange: ((text: string) => void) | null = null;
  private shown = new Label();
  private content = '';
  private hint = '';
  private element: HTMLInputElement | HTMLTextAreaElement | null = null;

  constructor() {
    super();
    this.addChild(this.shown);
    // A keyboard comes only while the finger is heard.
    this.isFree = true;
    this.onClick(() => this.focus());
  }

  get text() {
    return this.content;
  }
  set text(value: string) {
    this.content = value;
    if (this.element) this.element.value = value;
    this.write();
  }

  /** Shown while the field is empty. */
  get prompt() {
    return this.hint;
  }
  set prompt(value: string) {
    this.hint = value;
    this.write();
  }

  protected override adopted() {
    super.adopted();
    this.write();
  }

  protected override resized() {
    super.resized();
    if (this.shown) this.write();
  }

  private write() {
    const { shown, content, padding } = this;
    shown.style = this.style;
    shown.color = content ? TextStyles.get(this.style).color : this.promptColor;
    shown.text = content ? (this.type === 'password' ? '●'.repeat(content.length) : content) : this.hint;
    shown.wrap = this.multiline;
    const top = this.multiline ? padding / 2 : 0;
    Object.assign(shown, { x: padding, y: top, width: this.width - padding * 2, height: this.height - top * 2 });
  }

  /** Opens the keyboard. Phones allow it only in answer to a touch. */
  focus() {
    if (this.element) return;
    const element = document.createElement(this.multiline ? 'textarea' : 'input');
    this.element = element;
    if (element instanceof HTMLInputElement) element.type = this.type === 'password' ? 'password' : 'text';
    if (this.type === 'number') element.inputMode = 'numeric';
    if (this.maxChars) element.maxLength = this.maxChars;
    element.enterKeyHint = this.button ? this.buttonHint : 'done';
    element.value = this.content;
    element.placeholder = this.hint;
    element.addEventListener('input', () => {
      this.content = element.value;
      this.onInput?.(this.content);
    });
    element.onkeydown = event => {
      if (event.key === 'Enter' && !this.multiline && !isComposing(event)) this.enter();
    };
    element.onblur = () => this.blur();
    this.cover();
    Stage.it.on('resize', this.cover, this);
    this.shown.visible = false;
    openKeyboard(Stage.it.canvas.parentElement!, element);
  }

  private enter() {
    this.blur();
    if (this.button) Stage.it.touch.tapOn(this.button);
  }

  blur() {
    const { element } = this;
    if (!element) return;
    this.element = null;
    Stage.it.off('resize', this.cover, this);
    closeKeyboard(element);
    if (this.destroyed) return;
    this.shown.visible = true;
    this.write();
    this.onChange?.(this.content);
  }

  /** Lays the element exactly over the drawn text. */
  private cover() {
    const { pageScale, canvas } = Stage.it;
    const { size, color, font, lineHeight } = TextStyles.get(this.style);
    const corner = this.toGlobal({ x: 0, y: 0 });
    const far = this.toGlobal({ x: this.width, y: this.height });
    const scale = ((far.x - corner.x) / this.width) * pageScale;
    const padding = this.padding * scale;
    Object.assign(this.element!.style, {
      position: 'absolute',
      left: `${canvas.offsetLeft + corner.x * pageScale}px`,
      top: `${canvas.offsetTop + corner.y * pageScale}px`,
      width: `${(far.x - corner.x) * pageScale}px`,
      height: `${(far.y - corner.y) * pageScale}px`,
      boxSizing: 'border-box',
      padding: this.multiline ? `${padding / 2}px ${padding}px` : `0 ${padding}px`,
      border: 'none',
      outline: 'none',
      background: 'transparent',
      resize: 'none',
      color,
      font: `bold ${size * scale}px ${familiesOf(font)}`,
      // The height of a normal line would cut the tails of letters.
      lineHeight: `${this.multiline ? (lineHeight || size * 1.3) * scale : (far.y - corner.y) * pageScale}px`,
    });
  }

  override destroy() {
    super.destroy();
    // Nobody is left who would take what was written.
    this.blur();
  }
}
