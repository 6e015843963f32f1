import { CmdCode, net } from '@gen/net';
import { ManorRankViewUI } from '@gen/ui/manor/ManorRankViewUI';
import { GlobalData } from '@/data/GlobalData';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ManorMain } from './ManorMain';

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
    this.ui.board.draw();
  }

  override onInitUI() {
    this.ui.board.show(net.CmdRankType.homeProsperity, {
      caption: '繁荣度',
      hint: '布置家具提升繁荣度，就能上榜啦',
      onSelect: row => this.choose(row),
    });
  }

  protected choose(row: RankDataVO) {
    const playerId = row.getPlayerId();
    this.onBtnClose();
    ViewMgr.it.push(ManorMain, playerId === GlobalData.player.playerId ? undefined : playerId);
  }
}
