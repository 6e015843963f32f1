import { BuildingPopupViewUI } from '@gen/ui/building/BuildingPopupViewUI';
import { eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { openShop } from './openShop';

/** A shop can be bought from now on. */
export class BuildingPopupView extends BaseMediator<BuildingPopupViewUI, number> {
  static readonly NAME = 'BuildingPopupView';
  static readonly fnId = eOpenRefId.industry;

  /** He may have bought it on his way back to the city. */
  override isThere() {
    return !BuildingProxy.re.getIndustryInfoVO(this.getArgs())?.isBought;
  }

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingPopupViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { refId, name, imgBuilding } = BuildingRefMgr.it.getBuildingRefById(this.getArgs())!;
    ui.imgBuilding.skin = PathUtil.getBuildingIcon(imgBuilding);
    ui.lbName.text = name;
    ui.lbIncome.text = `店铺赚钱速度:${MathUtil.brief(BuildingUtil.getFirstIncome(refId))}/分`;
    UIHelper.bindClick(ui.btnGo, async ({ target }) => {
      await openShop(refId, target);
      // In the city between them other news would come up.
      this.onBtnClose();
    });
  }
}
