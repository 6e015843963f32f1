/*
 * Joins a picture and a title, made only on first need, into one node that can be clicked. The
 * state lives in `ticked`, and the `selected` setter changes it together with the picture's skin.
 * A click goes through that setter and then reports to `onChange`; code that assigns `selected`
 * causes no such call.
 */
import { Box } from './Box';
import { Image } from './Image';
import { Label } from './Label';

const SPACE = 12;

/** A box to tick; its text reacts as well. */
export class CheckBox extends Box {
  onChange: ((selected: boolean) => void) | null = null;
  private box = new Image();
  private title: Label | null = null;
  private ticked = false;
  private skins = ['check-off', 'check-on'];

  constructor() {
    super();
    this.addChild(this.box);
    this.onClick(() => {
      this.selected = !this.ticked;
      this.onChange?.(this.ticked);
    });
    this.selected = false;
  }

  get selected() {
    return this.ticked;
  }
  set selected(value: boolean) {
    this.ticked = value;
    this.box.skin = this.skins[Number(value)]!;
  }

  /** The skins for off and on. */
  set skin(value: string[]) {
    this.skins = value;
    this.selected = this.ticked;
  }
  get skin() {
    return this.skins;
  }

  override get label() {
    return this.title?.text ?? '';
  }
  override set label(value: string) {
    this.text.text = value;
  }

  get style() {
    return this.title?.style ?? '';
  }
  set style(value: string) {
    this.text.style = value;
  }

  private get text() {
    if (!this.title) {
      this.title = new Label();
      // Measured once, when the text or style is first set: a box 30 wide puts the title at x 42.
      this.title.x = this.box.width + SPACE;
      this.title.height = this.box.height;
      this.addChild(this.title);
    }
    return this.title;
  }
}
