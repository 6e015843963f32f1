import { CmdCode, net } from '@gen/net';
import { ManorRankViewUI } from '@gen/ui/manor/ManorRankViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { RankDataVO } from '@/game/view/rank/RankDataVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ManorMain } from './ManorMain';
import { ManorProxy } from './ManorProxy';

/** Whose manor is the most prosperous; a tap goes there. */
export class ManorRankView extends BaseMediator<ManorRankViewUI> {
  static readonly NAME: string = 'ManorRankView';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorRankViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { list } = this.ui;
    list.renderHandler = (cell, _, row) => cell.setData(row, Language.m209);
    list.onSelect = (_, row) => this.choose(row);
    this.draw();
    RankProxy.re.send2203(net.CmdRankType.homeProsperity);
  }

  protected choose(row: RankDataVO) {
    const playerId = row.getPlayerId();
    this.onBtnClose();
    ViewMgr.it.push(ManorMain, playerId === GlobalData.player.playerId ? undefined : playerId);
  }

  private draw() {
    const { list, boxEmpty, mine } = this.ui;
    const { playerId, nickname: playerName, playerPersonality, identityRefId, vipLevel } = GlobalData.player;
    const own = {
      playerId,
      playerName,
      playerPersonality,
      identityRefId,
      vipLevel,
      playerScore: ManorProxy.re.prosperity,
    };
    list.array = RankProxy.re.getRanks(net.CmdRankType.homeProsperity);
    boxEmpty.visible = !list.array.length;
    const place = RankProxy.re.myRankVO(net.CmdRankType.homeProsperity).getRank();
    mine.setData(
      new RankDataVO(Object.assign(new net.CmdRankDataInfo(), own), net.CmdRankType.homeProsperity, place),
      Language.m209,
    );
  }
}
