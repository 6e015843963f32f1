import { CmdCode, net } from '@gen/net';
import { IndustryRankDialogUI } from '@gen/ui/industry/IndustryRankDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { openShop } from '@/game/view/building/openShop';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RankDataVO } from '@/game/view/rank/RankDataVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IndustryViewOthers } from './IndustryViewOthers';

const CAPTION = '装修值 ';
const HELP =
  '各家店铺按家具的装修值总和排名。买下的家具都算在内，不必全部摆出来。<br><br>点击榜上的掌柜，可以去他的店里逛逛。';

/** Who has furnished a shop best. */
export class IndustryRankDialog extends BaseMediator<IndustryRankDialogUI, number> {
  static readonly NAME = 'IndustryRankDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { listTab, list, btnTips } = this.ui;
    const shops = BuildingRefMgr.it.getAllRefs();
    UIHelper.bindClick(btnTips, () => UIHelper.showDescView('店铺排行', HELP));
    listTab.renderHandler = (cell, index) => {
      cell.setData(shops[index]!);
      cell.isSelect = index === listTab.selectedIndex;
    };
    listTab.onSelect = () => this.ask();
    listTab.array = [...shops];
    listTab.selectedIndex = shops.findIndex(({ refId }) => refId === this.getArgs());
    listTab.scrollTo(Math.max(listTab.selectedIndex - 1, 0));
    list.renderHandler = (cell, _, row) => cell.setData(row, CAPTION);
    list.onSelect = (_, row) => this.visit(row.getPlayerId());
    this.ask();
  }

  private visit(playerId: number) {
    if (playerId === GlobalData.player.playerId) openShop(this.ui.listTab.selectedIndex + 1);
    else ViewMgr.it.push(IndustryViewOthers, playerId);
  }

  private get type(): net.CmdRankType {
    return net.CmdRankType.buildingFurnitureValue1 + this.ui.listTab.selectedIndex;
  }

  private ask() {
    this.ui.list.scrollPosition = 0;
    this.draw();
    RankProxy.re.send2203(this.type);
  }

  private draw() {
    const { list, lbEmpty, mine } = this.ui;
    const { playerId, nickname: playerName, playerPersonality, identityRefId, vipLevel } = GlobalData.player;
    const own = RankProxy.re.myRankVO(this.type);
    const entry = { playerId, playerName, playerPersonality, identityRefId, vipLevel, playerScore: own.myScore() };
    list.array = RankProxy.re.getRanks(this.type);
    lbEmpty.visible = !list.array.length;
    mine.setData(new RankDataVO(Object.assign(new net.CmdRankDataInfo(), entry), this.type, own.getRank()), CAPTION);
  }
}
