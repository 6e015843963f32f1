/*
 * Sets a shop's level and income before an extension beside those after it, with the renown
 * gained. The new level comes from BuildingProxy and the old one from the arguments, so the proxy
 * must be up to date before this dialog is pushed.
 */
import { BuildingExtensionSucDialogUI } from '@gen/ui/building/BuildingExtensionSucDialogUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { turnRays } from './turnRays';

/** A shop has grown, by a level or by many at once. */
export class BuildingExtensionSucDialog extends BaseMediator<
  BuildingExtensionSucDialogUI,
  [buildingRefId: number, renown: number, oldLevel: number]
> {
  static readonly NAME = 'BuildingExtensionSucDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingExtensionSucDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [refId, renown, level] = this.getArgs();
    const shop = BuildingProxy.re.getIndustryInfoVO(refId)!;
    turnRays(ui.imgRays);
    ui.onClick(() => this.onBtnClose());
    ui.imgBuilding.skin = PathUtil.getBuildingIcon(BuildingUtil.getLook(shop));
    ui.lbOldLevel.text = `${level}级`;
    ui.lbNewLevel.text = `${shop.level}级`;
    // Only the level is set back. The old income is thus worked out with the present workers,
    // talents and ratios, and the difference shows the levels' effect alone.
    ui.lbOldIncome.text = MathUtil.brief(BuildingUtil.getShopIncome(shop, { level }));
    ui.lbNewIncome.text = `${MathUtil.brief(BuildingUtil.getShopIncome(shop))}/分`;
    ui.labPrestige.text = `声望 +${MathUtil.brief(renown)}`;
  }
}
