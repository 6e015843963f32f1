import { Image } from './Image';
import { Label } from './Label';
import { TextStyles } from './text/TextStyles';

const PADDING = 14;

/** A skin with a text. It may have a second look for when it is selected. */
export class Button extends Image {
  /** The text style of a button that names none; the game sets it by the button's height. */
  static styleFor: (height: number) => string = () => '';
  /** What a grey button wears; the game names one look for all of them. */
  static graySkin = (skin: string) => skin;

  /** The look while selected, where it differs. */
  selectedStyle = '';
  private title: Label | null = null;
  private titleY = -4;
  private styleName = '';
  private plainSkin = '';
  private chosenSkin = '';
  private chosen = false;

  constructor() {
    super();
    this.pressedScale = 0.94;
    this.mouseEnabled = true;
  }

  override get skin() {
    return super.skin;
  }
  override set skin(value: string) {
    this.plainSkin = value;
    this.dress();
  }

  get selectedSkin() {
    return this.chosenSkin;
  }
  set selectedSkin(value: string) {
    this.chosenSkin = value;
    this.dress();
  }

  get selected() {
    return this.chosen;
  }
  set selected(value: boolean) {
    this.chosen = value;
    this.dress();
  }

  override get label() {
    return this.title?.text ?? '';
  }
  override set label(value: string) {
    if (!this.title) {
      this.title = new Label();
      this.title.align = 'center';
      this.addChild(this.title);
      this.dress();
      this.fitTitle();
    }
    this.title.text = value;
  }

  /** The label's text style. */
  get style() {
    return this.styleName;
  }
  set style(value: string) {
    this.styleName = value;
    this.dress();
  }

  /** How far below the middle the text stands. Buttons end in a darker lip, so theirs stands above it. */
  get labelY() {
    return this.titleY;
  }
  set labelY(value: number) {
    this.titleY = value;
    if (this.title) this.title.y = value;
  }

  /** Its own colours, until it takes another skin or style. */
  set labelColors(color: string) {
    if (this.title) this.title.color = color;
  }
  set labelStrokeColor(color: string) {
    if (this.title) this.title.strokeColor = color;
  }

  private dress() {
    const skin = (this.chosen && this.chosenSkin) || this.plainSkin;
    super.skin = this.isGray ? Button.graySkin(skin) : skin;
    if (!this.title) return;
    const style = (this.chosen && this.selectedStyle) || this.styleName || Button.styleFor(this.height);
    this.title.style = TextStyles.has(this.skin) ? `${style} ${this.skin}` : style;
  }

  protected override grayChanged() {
    super.grayChanged();
    this.dress();
  }

  protected override resized() {
    super.resized();
    if (!this.title) return;
    this.fitTitle();
    this.dress();
  }

  private fitTitle() {
    Object.assign(this.title!, { x: PADDING, y: this.titleY, width: this.width - PADDING * 2, height: this.height });
  }
}
