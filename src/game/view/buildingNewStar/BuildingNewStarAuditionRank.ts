/*
 * Shows the ranking of the audition on two tabs, the present one and the one before. Choosing a
 * tab or receiving a new main message asks the server, and the answer is drawn if it still fits
 * the open tab. The tab's index is the only state: request, rows, reward button and clock derive
 * from it.
 */
import { CmdCode, type net } from '@gen/net';
import { BuildingNewStarAuditionRankUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionRankUI';
import { eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingNewStarRankRewardView } from './BuildingNewStarRankRewardView';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { RPStarPath } from './buildingNewStarCtrl';
import { leftUntil } from './seasonText';

const LAST = 1;

/** Who has which role, now and in the season before. */
export class BuildingNewStarAuditionRank extends BaseMediator<BuildingNewStarAuditionRankUI> {
  static readonly NAME = 'BuildingNewStarAuditionRank';

  init() {
    this.setViewComponent(new BuildingNewStarAuditionRankUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BuildingStarNewMain];
  }

  override handleNotification() {
    this.ask();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.boxEmpty.visible = false;
    ui.boxEmpty.lbEmpty.text = '无人上榜';
    ui.boxEmpty.lbEmptyHint.text = '还没有人上榜。第一个名字，写大一点。';
    ui.lbMyName.text = GlobalData.player.nickname;
    bindView(ui.btnReward, BuildingNewStarRankRewardView);
    RPMgr.setNode(ui.btnReward, RPStarPath.rank);
    ui.timer.loop(1000, () => this.drawTime());
    // The handler is in place before the index is set, so that the first choice of a tab can
    // already reach it.
    ui.tab.onSelect = () => this.ask();
    ui.tab.selectedIndex = 0;
  }

  private get isLast() {
    return this.ui.tab.selectedIndex === LAST;
  }

  /**
   * The tab is noted before the wait. If the player goes from the first tab to the second
   * meanwhile, false no longer equals true and the late reply is dropped, so it cannot cover the
   * rows of the other tab.
   */
  private async ask() {
    const { isLast } = this;
    const reply = await BuildingStarNewProxy.re.askRank(isLast);
    if (!this.isShut && isLast === this.isLast) this.show(reply);
  }

  private show({ rank, dramaRefId, myRank, myScore }: net.CmdBuildingStarNewRankRspMsg) {
    const { ui, isLast } = this;
    // A reply without a drama falls back on the current one for naming the roles, while the title
    // below stays empty.
    const drama = dramaRefId || BuildingStarNewProxy.re.drama.refId;
    ui.lbDrama.text = dramaRefId ? `《${DramaRefMgr.it.getDrama(drama)!.name}》` : '';
    // Set anew for each reply because it holds that reply's drama and tab, and before the array so
    // that the rows are drawn with it.
    ui.list.renderHandler = (cell, _, row: net.CmdBuildingStarNewRankVO) => cell.setData(row, drama, !isLast);
    ui.list.array = rank;
    ui.boxEmpty.visible = !rank.length;
    ui.lbMyRank.text = myRank > 0 ? `${myRank}` : Language.p174;
    ui.viewRole.setData(drama, myRank);
    ui.lbMyHeat.text = `${myScore}`;
    ui.btnReward.visible = !isLast;
    this.drawTime();
  }

  /**
   * Runs each second and also after each reply, so that a change of tab does not wait for the next
   * second.
   */
  private drawTime() {
    const { re } = BuildingStarNewProxy;
    const { auditionEndTime } = re.getBuildingNewStarMainVO()!;
    const isOn = re.isAudition && !this.isLast;
    this.ui.lbTime.text = isOn ? `海选剩余时间：${leftUntil(auditionEndTime)}` : Language.x170;
  }
}
