/*
 * Shows one piece of furniture in a dialog, with its price and a buy button while it is not owned.
 * The row comes in as the window's argument, and the shop helpers and IndustryProxy tell whether
 * it is bought, in use or within reach. A purchase passes level, predecessor and money in turn
 * before buyFurniture takes over.
 */
import type { BuildingFurnitureRef } from '@gen/refs';
import { IndustryFurnitureInfoUI } from '@gen/ui/industry/IndustryFurnitureInfoUI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { buyFurniture, hasPredecessor, isInUse, isLevelReached, priceOf } from './furnitureShop';
import { IndustryProxy } from './IndustryProxy';

/** All about a piece of furniture. */
export class IndustryFurnitureInfo extends BaseMediator<IndustryFurnitureInfoUI, BuildingFurnitureRef> {
  static readonly NAME = 'IndustryFurnitureInfo';

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryFurnitureInfoUI());
  }

  override onInitUI() {
    const { ui } = this;
    const row = this.getArgs();
    const isBought = IndustryProxy.re.isFurnitureUnlock(row.refId);
    const price = priceOf(row);
    ui.imgQuality.skin = PathUtil.getItemQualityBg(row.order);
    // resUrl may hold several names parted by commas; the first is used, so "a,b" gives "a".
    ui.imgFurniture.skin = PathUtil.getFurniture(row.resUrl.split(',')[0]!);
    ui.lbName.text = row.name;
    ui.lbName.color = GameUtil.getOrderColor(row.order);
    ui.lbAttr.text = StringUtil.format(Language.m25, MathUtil.brief(row.attr));
    ui.lbDesc.text = row.desc;
    ui.lbLevel.text = this.levelText;
    // Coloured only while unbought; for an owned piece the label's colour is left as it is.
    if (!isBought) ui.lbLevel.color = isLevelReached(row) ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
    ui.imgUsed.visible = isBought && isInUse(row);
    ui.btnBuy.visible = !isBought;
    ui.imgCost.skin = price.getItemIcon();
    ui.lbCost.text = MathUtil.brief(price.count);
    UIHelper.bindClick(ui.btnBuy, ({ target }) => this.buy(row, target));
  }

  private get levelText() {
    return StringUtil.format(Language.m24, this.getArgs().playerLevel);
  }

  private buy(row: BuildingFurnitureRef, target: UIComponent) {
    // The level is tested first and the predecessor second, so a player who lacks both sees the
    // level text. Either way the dialog stays open.
    if (!isLevelReached(row)) return UIHelper.showTips(this.levelText);
    if (!hasPredecessor(row)) return UIHelper.showTips(Language.m32);
    // When the cost is not covered the dialog closes at once; when it is, closing is left to the
    // callback given to buyFurniture.
    if (ItemUtils.checkAndShowConsumeEnough(row.cost, IndustryFurnitureInfo.NAME))
      buyFurniture(row, target, () => this.onBtnClose());
    else this.onBtnClose();
  }
}
