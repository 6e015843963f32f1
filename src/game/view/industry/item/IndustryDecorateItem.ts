/*
 * Fills one catalogue cell from a furniture row and handles its taps. Ownership, use and level
 * decide which control shows, and the rules for that come from furnitureShop. A tap on the cell
 * previews the piece or opens its details, depending on whether it is already selected. Buying and
 * placing go through IndustryProxy, and the cell shows the result only when setData runs again.
 */
import type { BuildingFurnitureRef } from '@gen/refs';
import { IndustryDecorateItemUI } from '@gen/ui/industry/IndustryDecorateItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { buyFurniture, canBuy, hasPredecessor, isInUse, isLevelReached, priceOf } from '../furnitureShop';
import { IndustryFurnitureInfo } from '../IndustryFurnitureInfo';
import { IndustryProxy } from '../IndustryProxy';

/** A piece of furniture in the catalogue. */
export class IndustryDecorateItem extends IndustryDecorateItemUI {
  setData(row: BuildingFurnitureRef) {
    const isBought = IndustryProxy.re.isFurnitureUnlock(row.refId);
    const isReady = isLevelReached(row);
    const price = priceOf(row);
    this.imgQuality.skin = PathUtil.getItemQualityBg(row.order);
    PathUtil.getFurnitureIcon(row.icon, this.imgIcon);
    this.lbName.text = row.name;
    this.lbAttr.text = StringUtil.format(Language.m15, MathUtil.brief(row.attr));
    // The lock marks every piece not yet bought, including those that can be bought now.
    this.imgLock.visible = !isBought;
    // Just one of four things shows: the used mark, the use button, the buy button or the required
    // level. A bought piece in its slot has the mark; an unbought one above the player's level has
    // only the level text.
    this.imgUsed.visible = isBought && isInUse(row);
    this.btnUse.visible = isBought && !isInUse(row);
    // A missing predecessor doesn't hide the button; the tap then tells the player why he can't
    // buy yet.
    this.btnBuy.visible = !isBought && isReady;
    this.imgCost.skin = price.getItemIcon();
    this.lbCost.text = MathUtil.brief(price.count);
    this.lbLevel.visible = !isBought && !isReady;
    this.lbLevel.text = StringUtil.format(Language.m24, row.playerLevel);
    // The badge is stricter than the button: it also needs the predecessor and enough money.
    RPMgr.setIcon(canBuy(row), this.imgQuality);
    UIHelper.bindClick(this.btnUse, () => IndustryProxy.re.sendBuildingFurnitureSet(row.slotId, row.refId));
    UIHelper.bindClick(this.btnBuy, ({ target }) => this.buy(row, target));
    this.onClick(() => this.look(row));
  }

  setSelected(selected: boolean) {
    // The frame is also the cell's memory of being selected, which look reads on the next tap.
    this.imgSelect.visible = selected;
  }

  /** The first tap shows it in the room, the second tells all about it. */
  private look(row: BuildingFurnitureRef) {
    // The preview only sends the id. The cell doesn't select itself; until setSelected(true) is
    // called, another tap previews again.
    if (this.imgSelect.visible) ViewMgr.it.push(IndustryFurnitureInfo, row);
    else AppFacade.it.sendNotification(NotifyName.IndustryFurniturePreview, row.refId);
  }

  private buy(row: BuildingFurnitureRef, target: UIComponent) {
    // The predecessor comes before the price, so nobody is told to find money for a piece he
    // couldn't buy anyway. The level needs no test here, as the button is hidden until it is
    // reached.
    if (!hasPredecessor(row)) return UIHelper.showTips(Language.m32);
    if (ItemUtils.checkAndShowConsumeEnough(row.cost)) buyFurniture(row, target);
  }
}
