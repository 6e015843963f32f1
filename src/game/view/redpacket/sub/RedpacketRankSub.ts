/*
 * Shows the ranking of those who handed out packets. The board is told once which ranking and
 * texts to use; after that, a RankInfo notification only makes it draw again.
 */
import { CmdCode, net } from '@gen/net';
import { RedpacketRankSubUI } from '@gen/ui/redpacket/sub/RedpacketRankSubUI';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** Who has handed out the most. */
export class RedpacketRankSub extends BaseSubMediator<RedpacketRankSubUI> {
  static readonly NAME = 'RedpacketRankSub';

  init() {
    this.setViewComponent(new RedpacketRankSubUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
  }

  override onInitUI() {
    this.ui.board.show(net.CmdRankType.redPacketRank, { caption: '发出钻石', hint: '发出第一个红包，名字就在这儿了' });
  }
}
