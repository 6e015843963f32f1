/*
 * Shows the picture, name and income of a shop just bought, and closes on a tap on the view. All
 * of it is read once in onInitUI, so BuildingProxy must already hold the shop as it is after the
 * purchase.
 */
import { BuildingBuySucDialogUI } from '@gen/ui/building/BuildingBuySucDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { turnRays } from './turnRays';

/** A shop was bought. */
export class BuildingBuySucDialog extends BaseMediator<BuildingBuySucDialogUI, number> {
  static readonly NAME = 'BuildingBuySucDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingBuySucDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    // The argument is the shop's refId, and without an entry for it the lines below would throw.
    const shop = BuildingProxy.re.getIndustryInfoVO(this.getArgs())!;
    turnRays(ui.imgRays);
    ui.onClick(() => this.onBtnClose());
    ui.imgBuilding.skin = PathUtil.getBuildingIcon(shop.ref.imgBuilding);
    ui.lbName.text = shop.ref.name;
    ui.labUpperNum.text = `店铺赚钱速度:${MathUtil.brief(BuildingUtil.getShopIncome(shop))}/分`;
  }
}
