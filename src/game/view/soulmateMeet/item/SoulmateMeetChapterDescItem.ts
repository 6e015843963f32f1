/*
 * Draws one scene of a card and passes taps on to the scene rules. `setData` keeps the card and
 * the scene in fields, which the click handlers from the constructor read later, so a cell that
 * gets new data acts on the new scene. Locked, unlocked but unread, and read each look different.
 */
import type { SoulmateCardLevelRef } from '@gen/refs';
import { SoulmateMeetChapterDescItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetChapterDescItemUI';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { StringUtil } from '@/qj/util/StringUtil';
import { isLocked, isRead, openScene, takeSceneReward } from '../cardScenes';
import type { SoulmateCardVO } from '../SoulmateCards';

const BACK = 'ui/noCompress/scale9/scale9_soulmateMeet_img_window_02_';
/** What a scene adds, of what the card gives by itself. */
const GAIN = 50;

/** A scene of a card: still closed, ready to be read, or known. */
export class SoulmateMeetChapterDescItem extends SoulmateMeetChapterDescItemUI {
  static readonly $varName = 'SoulmateMeetChapterDescItem';

  private _vo?: SoulmateCardVO;
  private _soulmateCardLevelRef?: SoulmateCardLevelRef;
  private isOpen = false;

  constructor() {
    super();
    this.onClick(event => {
      // A tap before the first `setData` finds empty fields and is ignored.
      if (this._vo && this._soulmateCardLevelRef) openScene(this._vo, this._soulmateCardLevelRef, event);
    });
    this.btnReward.onClick(() => takeSceneReward(this._vo!.data.cardRefId, this._soulmateCardLevelRef!.level));
  }

  setData(card: SoulmateCardVO, scene: SoulmateCardLevelRef) {
    const { level, name, desc, cost } = scene;
    const locked = isLocked(card, scene);
    this._vo = card;
    this._soulmateCardLevelRef = scene;
    // Open means read, not merely paid for: the description stays hidden until the scene has been
    // finished.
    this.isOpen = isRead(card, scene);
    this.gray = locked;
    this.imgBg.skin = `${BACK}${this.isOpen ? 2 : 3}.png`;
    this.lbDesc.text = this.isOpen ? desc : '';
    this.lbUnlock.visible = !this.isOpen;

    const isNext = level === card.data.level + 1;
    this.lbLevel.text = `${level}幕`;
    this.lbName.text = name;
    // The next scene tells its gain, 50 times its level, so 150 for scene 3. One further ahead
    // names the scene to read before it: scene 3 asks for scene 2.
    this.lbUnlock.text = isNext ? StringUtil.format(Language.p878, level, GAIN * level) : `读完第${level - 1}幕再来`;
    this.imgLock.visible = locked;
    const [price] = locked ? ItemUtils.design2itemList(cost) : [];
    this.imgCost.skin = price?.getItemIcon() ?? '';
    this.lbCost.text = price ? `${price.count}` : '';
    this.btnReward.visible = this.isOpen && !card.data.rewardedLevel.includes(level);
    // Depends on the visibility set just above: the text may reach to the reward button if that is
    // shown, otherwise to the read mark, less a gap of 12.
    this.lbDesc.maxWidth = (this.btnReward.visible ? this.btnReward.x : this.imgRead.x) - this.lbDesc.x - 12;
    this.imgRead.visible = !locked && !this.btnReward.visible;
  }
}
