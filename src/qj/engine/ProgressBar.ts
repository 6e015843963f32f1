import { Image } from './Image';
import { Label } from './Label';

const INSET = 4;
/** A fill shorter than its round ends would look broken. */
const SHORTEST = 24;

/** A track that fills from the left. `value` runs from 0 to 1. */
export class ProgressBar extends Image {
  private fillImage = new Image();
  private title: Label | null = null;
  private part = 0;

  constructor() {
    super();
    this.skin = 'bar-back';
    this.fillImage.skin = 'bar-green';
    this.addChild(this.fillImage);
    this.draw();
  }

  get value() {
    return this.part;
  }
  set value(value: number) {
    this.part = Math.min(Math.max(value || 0, 0), 1);
    this.draw();
  }

  get fillSkin() {
    return this.fillImage.skin;
  }
  set fillSkin(value: string) {
    this.fillImage.skin = value;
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
      this.title.align = 'center';
      this.addChild(this.title);
      this.draw();
    }
    return this.title;
  }

  protected override resized() {
    super.resized();
    // The first size is set while the base class is still being made.
    if (this.fillImage) this.draw();
  }

  private draw() {
    const room = this.width - INSET * 2;
    const { fillImage, title } = this;
    fillImage.visible = this.part > 0;
    fillImage.x = fillImage.y = INSET;
    fillImage.width = Math.min(Math.max(room * this.part, SHORTEST), room);
    fillImage.height = this.height - INSET * 2;
    if (title) Object.assign(title, { width: this.width, height: this.height });
  }
}
