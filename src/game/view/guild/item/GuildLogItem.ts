/*
 * Shows one log entry, its time as month, day, hour and minute, and its text just as it came.
 */
import type { net } from '@gen/net';
import { GuildLogItemUI } from '@gen/ui/guild/item/GuildLogItemUI';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A line of the guild's diary. */
export class GuildLogItem extends GuildLogItemUI {
  setData({ createTime, content }: net.CmdGuildLogInfo) {
    this.lbTime.text = TimerUtils.timeFormat(createTime, 'MM-dd hh:mm');
    this.lbText.text = content;
  }
}
