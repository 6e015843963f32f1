/*
 * Shows the ranking by prosperity and opens the manor of the player whose row is tapped. `choose`
 * is the step that a subclass replaces to do something else with the row.
 */
import { CmdCode, net } from '@gen/net';
import { ManorRankViewUI } from '@gen/ui/manor/ManorRankViewUI';
import { GlobalData } from '@/data/GlobalData';
import { openView } from '@/game/view/common/openView';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Whose manor is the most prosperous; a tap goes there. */
export class ManorRankView extends BaseMediator<ManorRankViewUI> {
  /**
   * Typed as a plain string, since the literal type would not let a subclass have another name.
   */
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
    // The player's own row passes no host, so ManorMain opens as his own estate and not as a
    // visit.
    const host = playerId === GlobalData.player.playerId ? undefined : playerId;
    // Imported only on a tap, because ManorMain itself imports this view and a static import would
    // close the circle.
    openView(async () => (await import('./ManorMain')).ManorMain, host);
  }
}
