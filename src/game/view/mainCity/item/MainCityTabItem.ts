import { Button, Image, Label } from '@/qj/engine';

/** The middle of the picture, and its size, selected and not. */
const ON = { y: 61, size: 76 };
const OFF = { y: 74, size: 64 };
const LABEL_Y = 108;
const LABEL_HEIGHT = 38;

/** A picture with a name in the bar at the bottom of the city. */
export class MainCityTabItem extends Button {
  readonly iconImage = new Image();
  private readonly nameLabel = new Label();

  constructor(icon: string, text: string) {
    super();
    this.selectedSkin = 'nav-on';
    this.iconImage.skin = icon;
    Object.assign(this.nameLabel, { text, align: 'center', y: LABEL_Y, height: LABEL_HEIGHT });
    this.addChild(this.iconImage, this.nameLabel);
    this.arrange();
  }

  override get selected() {
    return super.selected;
  }
  override set selected(value: boolean) {
    super.selected = value;
    this.arrange();
  }

  protected override resized() {
    super.resized();
    this.arrange();
  }

  private arrange() {
    // Called once before the parts are there.
    if (!this.nameLabel) return;
    const { y, size } = this.selected ? ON : OFF;
    Object.assign(this.iconImage, { x: (this.width - size) / 2, y: y - size / 2, width: size, height: size });
    this.nameLabel.width = this.width;
    this.nameLabel.style = this.selected ? 'btnSmall btn-red' : 'tabOff';
    this.nameLabel.fontSize = 26;
  }
}
