/*
 * Shows how much each ranked member has done, and the player's own place. askServer requests the
 * ranking, the proxy stores it, and draw reads it from there. The proxy also sends the same
 * notification when it takes out somebody who has left the guild.
 */
import { CmdCode } from '@gen/net';
import { GuildFeastRankUI } from '@gen/ui/guildFeast/GuildFeastRankUI';
import { GlobalData } from '@/data/GlobalData';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildFeastProxy } from './GuildFeastProxy';

/** Who has done how much for the feast. */
export class GuildFeastRank extends BaseMediator<GuildFeastRankUI> {
  static readonly NAME = 'GuildFeastRank';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastRankUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildFeastRank];
  }

  override onInitUI() {
    // Index 0 is shown as place 1.
    this.ui.list.renderHandler = (cell, index, rank) => cell.setData(rank, index + 1);
  }

  override askServer() {
    GuildFeastProxy.re.sendGuildFeastRankReq();
  }

  override draw() {
    const { list, boxEmpty, lbMine } = this.ui;
    const { ranks } = GuildFeastProxy.re;
    const place = ranks.findIndex(({ baseInfo }) => baseInfo!.playerId === GlobalData.player.playerId);
    list.array = ranks;
    boxEmpty.visible = !ranks.length;
    fitDialog(this.ui, list);
    // findIndex gives -1 for a player who is not ranked, while 0 is the first place, so the test
    // must be for less than zero.
    lbMine.text = place < 0 ? '我还没有出力' : `我出力${ranks[place]!.score}，排第${place + 1}`;
  }
}
