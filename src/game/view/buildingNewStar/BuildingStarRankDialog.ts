/*
 * Shows three rankings on one board, chosen by tab, and dresses the model of whoever leads the
 * chosen one. A tab makes the board show its ranking, and a RankInfo notification redraws the
 * board. The leader is read from what RankProxy holds at that moment, so he is drawn again on both
 * occasions.
 */
import { CmdCode, net } from '@gen/net';
import { BuildingStarRankDialogUI } from '@gen/ui/buildingNewStar/BuildingStarRankDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

const { popularity, buildingStarFinishCount, buildingStarScore } = net.CmdRankType;
const LISTS = [
  { type: popularity, caption: '名气', hint: '登台、晋升，名字就上榜' },
  { type: buildingStarFinishCount, caption: '演过', hint: '每演一部新戏，就多一张戏单' },
  { type: buildingStarScore, caption: '最高分', hint: '把四幕都演好，分数就上来了' },
];

/** The stars of the city: the first one stands on the stage. */
export class BuildingStarRankDialog extends BaseMediator<BuildingStarRankDialogUI> {
  static readonly NAME = 'RankDialog';
  static readonly fnId = eOpenRefId.rank;

  /**
   * Id of the player whose clothes were last asked for, 0 before the first. It spares a second
   * request for the same leader and tells a late reply that another has taken his place.
   */
  private leader = 0;

  init() {
    this.setViewComponent(new BuildingStarRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
    this.drawLeader();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.tab.onSelect = index => {
      const { type, ...look } = LISTS[index]!;
      ui.board.show(type, look);
      ui.board.boxEmpty.lbEmpty.text = '暂无排行哦';
      this.drawLeader();
    };
    ui.tab.selectedIndex = 0;
  }

  private async drawLeader() {
    const { ui } = this;
    const [first] = RankProxy.re.getRanks(LISTS[ui.tab.selectedIndex]!.type);
    const playerId = first?.getPlayerId() ?? 0;
    ui.boxFirst.visible = !!first;
    ui.lbFirst.text = first?.getNickname() ?? '';
    if (!first || playerId === this.leader) return;
    this.leader = playerId;
    const clothes = await DressProxy.re.requestPlayerClothing(playerId);
    // While the clothes were on their way the window may have been shut or another leader drawn,
    // and then the reply is dropped.
    if (!this.isShut && playerId === this.leader) DressHelper.putModelWithClothes(ui.boxFirst, clothes);
  }
}
