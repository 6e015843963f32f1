/*
 * Shows the suit targets as a list, with the selected suit worn by a figure above its name and
 * stars. The order comes from sortedTargets(), which is asked again whenever task messages arrive,
 * so claimed targets move down while the view is open. load() fetches the pictures of the first
 * suit before the view is built, and onInitUI() then shows that first entry.
 */
import { CmdCode } from '@gen/net';
import type { ClothesTargetRef } from '@gen/refs';
import { ClothesTargetViewUI } from '@gen/ui/clothesTarget/ClothesTargetViewUI';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hasTarget, sortedTargets } from './clothesTargets';

/** Suits to collect for rewards, and how each one looks. */
export class ClothesTargetView extends BaseMediator<ClothesTargetViewUI> {
  static readonly NAME = 'ClothesTargetView';
  static readonly fnId = eOpenRefId.clothesTarget;
  override isBuiltAhead = true;

  init() {
    this.setViewComponent(new ClothesTargetViewUI());
  }

  override async load() {
    // Needs at least one target; an empty table would fail here.
    const suit = { refId: sortedTargets()[0]!.suitRefId };
    this._pictures = await modelPictures(ClothingSuitRefMgr.it.getPieces(suit));
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.TaskInfoVobc, CmdCode.TaskInfoList];
  }

  override handleNotification() {
    // Only the list is renewed; the figure keeps the suit that was shown last.
    this.ui.list.array = sortedTargets();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.list.onSelect = (_, target) => this.show(target);
    ui.list.array = sortedTargets();
    this.show(ui.list.array[0]!);
  }

  private show({ suitRefId }: ClothesTargetRef) {
    const { ui } = this;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)!;
    ui.garden.suit = suit;
    ui.garden.wear(ClothingSuitRefMgr.it.getPieces(suit), true);
    ui.lbSuit.text = suit.name;
    DressUtil.setStarByCount(ui.imgStar, suit.star);
    // Set anew for each suit, so the button opens the one on show.
    ui.btnSuit.onClick(() => DressUtil.openSuit(suitRefId));
  }

  /** Who has collected everything finds no icon in the city any more. */
  override onClose() {
    // Only when every target is finished do the city's icons have to be drawn again.
    if (!hasTarget()) this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
