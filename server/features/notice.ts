import { feature } from '../feature';

export const notice = feature({
  ActivityNoticeSwitch(player, { flag }) {
    player.activityNoticeSwitch = flag;
    return { flag };
  },
});
