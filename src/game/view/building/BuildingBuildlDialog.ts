/*
 * Shows the price and unlock condition of one shop, and lets the player either go where the
 * condition can be met or buy. The table row comes from the first argument and the shop's state
 * from BuildingProxy, both looked up at each draw, so no copy is kept here. A purchase checks the
 * cost first, then asks the server through BuildingProxy, and at last swaps this dialog for
 * BuildingBuySucDialog.
 */
import { CmdCode } from '@gen/net';
import { BuildingBuildlDialogUI } from '@gen/ui/building/BuildingBuildlDialogUI';
import { CGuideUid, ColorConsts, eBUILDING_INDUSTRY_STATE, eOpenRefId } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingBuySucDialog } from './BuildingBuySucDialog';
import { BuildingProxy } from './BuildingProxy';

/** Offers a shop that the player does not have yet. */
export class BuildingBuildlDialog extends BaseMediator<
  BuildingBuildlDialogUI,
  [buildingRefId: number, source?: string]
> {
  static readonly NAME = 'BuildingBuildlDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingBuildlDialogUI());
  }

  override listNotificationInterests() {
    // Item changes can alter the held amount beside the price, and the unlock push swaps the go
    // button for the build button.
    return [CmdCode.ItemBc, CmdCode.IndustryInfoCanUnlockBc];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid18, () => this.ui.btnBuild);
  }

  private get ref() {
    return BuildingRefMgr.it.getBuildingRefById(this.getArgs()[0])!;
  }

  override onInitUI() {
    UIHelper.bindClick(this.ui.btnGo, event => this.go(event));
    UIHelper.bindClick(this.ui.btnBuild, event => this.buy(event));
  }

  override draw() {
    const { ui, ref } = this;
    // Only notUnlock counts as locked. Another state, or a shop that BuildingProxy does not hold,
    // leads to the build button.
    const isLocked = BuildingProxy.re.getIndustryInfoVO(ref.refId)?.state === eBUILDING_INDUSTRY_STATE.notUnlock;
    // The first item of the cost is the one shown, while buy hands the entire cost to its check.
    const [price] = ItemUtils.design2itemList(ref.cost);
    ui.imgBuilding.skin = PathUtil.getBuildingIcon(ref.imgBuilding);
    ui.lbDesc.text = ref.desc;
    this.setTitle(ref.name);
    ui.lbCondition.text = ref.taskDesc;
    ui.lbReached.text = isLocked ? '未达成' : '已达成';
    ui.lbCondition.color = ui.lbReached.color = isLocked ? ColorConsts.RED : ColorConsts.QUALITY_GREEN;
    ui.lbPrice.text = price!.heldOfCount;
    ui.lbPrice.color = price!.isEnough ? '' : ColorConsts.RED;
    ui.btnGo.visible = isLocked;
    ui.btnBuild.visible = !isLocked;
  }

  private go(event: ClickEvent) {
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.ref.targetLocation, event);
    ViewMgr.it.popByName(BuildingBuildlDialog.NAME);
  }

  private async buy(event: ClickEvent) {
    const { refId, cost } = this.ref;
    BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event, BuildingBuildlDialog.NAME)) return;
    BeMgr.it.bindCode(event.target, CmdCode.UnlockIndustry);
    // The success dialog reads the shop from BuildingProxy, which the reply updates, so it must
    // not be pushed earlier. A rejected request leaves this dialog open.
    await BuildingProxy.re.sendUnlockIndustry(refId);
    ViewMgr.it.popByName(BuildingBuildlDialog.NAME);
    ViewMgr.it.push(BuildingBuySucDialog, refId);
  }
}
