/*
 * Makes the pictures of badges: an image that takes no taps and hangs on the upper right corner of
 * its owner. Setting its look redraws it, which brings skin, offsets and caption into line
 * together.
 */
import { Image, Label } from '@/qj/engine';
import { ERPIconType, eRpSkinType, type RPIcon } from './badges';

const SKINS = { [eRpSkinType.newType]: 'tag-new', [eRpSkinType.upType]: 'up-point' };
/** How far the middle of a badge lies inside the corner of its owner. */
const INSET = 10;

class RPIconImage extends Image implements RPIcon {
  private look?: eRpSkinType;
  private word?: Label;

  constructor() {
    super();
    this.mouseEnabled = false;
    // The setter would ignore undefined here, as the look is undefined already, so the plain point
    // is drawn directly.
    this.dress();
  }

  get skinType() {
    return this.look;
  }
  set skinType(type: eRpSkinType | undefined) {
    if (type === this.look) return;
    this.look = type;
    this.dress();
  }

  private dress() {
    this.skin = this.look ? SKINS[this.look] : 'red-point';
    this.top = INSET - this.height / 2;
    // A new tag sticks out by half its height, not its width: at 60 by 30 right is -5 instead of
    // -20, and a longer tag grows inwards.
    this.right = INSET - (this.look === eRpSkinType.newType ? this.height : this.width) / 2;
    this.word?.destroy();
    this.word = undefined;
    if (this.look !== eRpSkinType.newType) return;
    this.word = new Label();
    Object.assign(this.word, { text: '新', style: 'caption', color: '#ffffff', centerX: 0, centerY: 0 });
    this.addChild(this.word);
  }
}

export class RPFactory {
  /** A badge that a screen places itself. */
  static createIcon(type = ERPIconType.Default): RPIcon {
    const icon = new RPIconImage();
    if (type === ERPIconType.NewIcon) icon.skinType = eRpSkinType.newType;
    return icon;
  }
}
