import { CmdCode, net } from '@gen/net';
import { SpokesmanNowRankDialogUI } from '@gen/ui/spokesman/SpokesmanNowRankDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SpokesmanProxy } from './SpokesmanProxy';
import { SpokesmanPunchDialog } from './SpokesmanPunchDialog';

/** Who may speak for the city next: those whose 势力 rises most this week. */
export class SpokesmanNowRankDialog extends BaseMediator<SpokesmanNowRankDialogUI> {
  static readonly NAME = 'SpokesmanNowRankDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanNowRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
  }

  override onInitUI() {
    this.ui.board.show(net.CmdRankType.spokesman, {
      caption: '本周涨',
      hint: '培养伙伴，势力涨得最多的人为全城代言',
      onSelect: row => this.select(row),
    });
  }

  /** The spokesman has a word to say to some. */
  private select(row: RankDataVO) {
    const playerId = row.getPlayerId();
    if (SpokesmanProxy.re.infoVO.isMine && playerId !== GlobalData.player.playerId) {
      return ViewMgr.it.push(SpokesmanPunchDialog, { playerId, nickname: row.getNickname() });
    }
    return FriendUtil.showPlayerDetailView(playerId);
  }
}
