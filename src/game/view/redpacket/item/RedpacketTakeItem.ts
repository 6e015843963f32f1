/*
 * Fills one row for a share taken from a packet: the taker's head, name, amount and the time of
 * taking. The wording of the time follows its age by the server clock, and the caller decides
 * through `isBest` which row wears the crown.
 */
import type { net } from '@gen/net';
import { RedpacketTakeItemUI } from '@gen/ui/redpacket/item/RedpacketTakeItemUI';
import { GlobalData } from '@/data/GlobalData';
import { TimerUtils } from '@/qj/util/TimerUtils';

const MINUTE = 60_000;

function timeAgo(time: number) {
  const passed = TimerUtils.serverTime - time;
  // Also catches a negative age, when the server time known here lags behind the stamp.
  if (passed < 2000) return '刚刚';
  if (passed < MINUTE) return `${Math.floor(passed / 1000)}秒前`;
  // 90 000 ms give 1分钟前; from a full hour on the date takes over.
  if (passed < 60 * MINUTE) return `${Math.floor(passed / MINUTE)}分钟前`;
  return TimerUtils.timeFormat(time, 'MM-dd hh:mm');
}

/** What somebody has got out of a packet. */
export class RedpacketTakeItem extends RedpacketTakeItemUI {
  setData({ playerInfo, diamonds, time }: net.CmdRedPacketTakeVO, isBest: boolean) {
    const { playerId, playerName, playerPersonality } = playerInfo!;
    const isOwn = playerId === GlobalData.player.playerId;
    this.imgCard.skin = isBest || isOwn ? 'card-hot' : 'card';
    this.viewHead.setData(playerPersonality);
    this.lbName.text = playerName;
    this.lbTime.text = timeAgo(time);
    this.lbCount.text = `${diamonds}`;
    this.lbCount.color = isBest ? '#E4432F' : '#5A3220';
    this.boxBest.visible = this.imgCrown.visible = isBest;
  }
}
