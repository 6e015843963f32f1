/*
 * Shows one owned card with its scenes, outside the album. Its argument is a cardRefId, and draw
 * reads the card from SoulmateProxy each time, so a new level shows without new arguments. A tap
 * on the picture opens the large preview.
 */
import { CmdCode } from '@gen/net';
import { SoulmateMeetCardInfoDialogUI } from '@gen/ui/soulmateMeet/SoulmateMeetCardInfoDialogUI';
import { eOpenRefId } from '@/data/constants';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateCardPreViewDialog } from './SoulmateCardPreViewDialog';

/** A card that the player owns, and its scenes, wherever he meets it outside the album. */
export class SoulmateMeetCardInfoDialog extends BaseMediator<SoulmateMeetCardInfoDialogUI, number> {
  static readonly NAME = 'SoulmateMeetCardInfoDialog';
  static readonly fnId = eOpenRefId.soulmateCard;

  init() {
    this.toMoment();
    this.setViewComponent(new SoulmateMeetCardInfoDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.SoulmateCardLevelUnlock,
      CmdCode.SoulmateCardLevelUp,
      CmdCode.SoulmateCardLevelReward,
    ];
  }

  /**
   * Holds only for a card that the player owns. For another one get returns undefined, and draw
   * would throw, so callers check ownership first.
   */
  private get card() {
    return SoulmateProxy.re.cards.get(this.getArgs())!;
  }

  override onInitUI() {
    const { viewCard, boxTap, boxSheet, btnClose } = this.ui;
    this.fitItemsTopHeight = [viewCard, boxTap, boxSheet, btnClose];
    // The preview finds this dialog beneath it and therefore hides the button that would lead back
    // here.
    boxTap.onClick(() => ViewMgr.it.push(SoulmateCardPreViewDialog, this.card));
  }

  override draw() {
    const { data } = this.card;
    this.ui.viewCard.setData(data.cardRefId, data.colorEggFlag, data.level);
    this.ui.boxSheet.show(this.card);
  }
}
