/*
 * Shows the player's level of popularity, his fame and what the next level needs, and lets him
 * rise to it. The level comes from the proxy's main message and the fame from the item counts;
 * both are read through getters, so draw and promote work with present values. Promoting sends the
 * request, waits for the answer and then opens the dialog for the new level.
 */
import { CmdCode } from '@gen/net';
import { BuildingNewStarCoffeeTableMainViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarCoffeeTableMainViewUI';
import { eCURRENCY_INITIAL_TYPE, eSystemType } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingStarBecomeFamousMainView } from './BuildingStarBecomeFamousMainView';
import { BuildingStarCoffeeTablePromoteDialog } from './BuildingStarCoffeeTablePromoteDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarRankDialog } from './BuildingStarRankDialog';
import { BuildingStarRecordDialog } from './BuildingStarRecordDialog';
import { RPStarPath } from './buildingNewStarCtrl';

/** What the player has become on stage, and what is missing for more. */
export class BuildingNewStarCoffeeTableMainView extends BaseMediator<BuildingNewStarCoffeeTableMainViewUI> {
  static readonly NAME = 'BuildingNewStarCoffeeTableMainView';

  init() {
    this.setViewComponent(new BuildingNewStarCoffeeTableMainViewUI());
  }

  /**
   * There is no handler here: what follows on these messages is left to BaseMediator.
   */
  override listNotificationInterests() {
    return [CmdCode.BuildingStarNewLevelUp, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.stage.wear(DressProxy.re.shownLook);
    bindView(ui.boxRecords, BuildingStarRecordDialog);
    bindView(ui.boxFamous, BuildingStarBecomeFamousMainView);
    bindView(ui.boxRank, BuildingStarRankDialog);
    RPMgr.setNode(ui.boxFamous, RPStarPath.rewards);
    RPMgr.setNode(ui.btnPromote, RPStarPath.promotion);
    ui.btnPromote.onClick(event => this.promote(event));
  }

  private get level() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO()!.popularityLevel;
  }

  /**
   * No entry for the level above means that the top is reached; draw and promote both rely on
   * this.
   */
  private get next() {
    return BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(this.level + 1);
  }

  private get fame() {
    return ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.ZI_MING);
  }

  override draw() {
    const { ui, next, fame, level } = this;
    const own = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level);
    // At the top there is no next level, so the need of the present one is used to keep label and
    // bar filled. One of the two entries must exist, or this throws.
    const needed = (next ?? own)!.needCount;
    ui.viewTitle.setData();
    ui.viewTitle.visible = level > 0;
    ui.lbDesc.text = own?.desc ?? '戏台的门开着一条缝。先攒一点名气，再推开它。';
    ui.lbFame.text = `${fame}/${needed}`;
    // Fame can be more than needed: 150 of 100 would be 1.5 and is cut to a full bar, while the
    // label still reads 150/100.
    ui.bar.value = Math.min(fame / needed, 1);
    ui.lbNext.text = next ? `下一级：${next.name}` : '到顶了。上头就是屋梁，有点灰。';
    // Grey is only a look. The button still takes clicks, and promote then says what is missing.
    ui.btnPromote.skin = next && fame >= needed ? 'btn-yellow' : 'btn-grey';
  }

  private async promote({ target }: ClickEvent) {
    // Both are read before the request, so the checks use the level and fame at the moment of the
    // click.
    const { next, fame } = this;
    if (!next) return UIHelper.showTips('到顶了。上头就是屋梁，有点灰。');
    if (fame < next.needCount) return UIHelper.showTips('还差一点名气。去街上走走，也算。');
    BeMgr.it.bindCode(target, CmdCode.BuildingStarNewLevelUp);
    await BuildingStarNewProxy.re.sendLevelUp();
    // The getter is read after the wait, so the dialog receives the level the proxy holds by then
    // and not the one from before the click.
    ViewMgr.it.push(BuildingStarCoffeeTablePromoteDialog, this.level);
  }
}
