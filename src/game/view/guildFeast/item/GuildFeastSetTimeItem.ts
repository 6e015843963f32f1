import { GuildFeastSetTimeItemUI } from '@gen/ui/guildFeast/GuildFeastSetTimeItemUI';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A time at which the feast may begin. */
export class GuildFeastSetTimeItem extends GuildFeastSetTimeItemUI {
  setData(time: number, isChosen = false) {
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.lbTime.text = TimerUtils.timeFormat(time, 'hh:mm');
  }
}
