/*
 * Stores the player's choice for activity notices and answers with it.
 */
import { FOR_ALL, feature } from '../feature';

export const notice = feature(FOR_ALL, {
  ActivityNoticeSwitch(player, { flag }) {
    player.activityNoticeSwitch = flag;
    return { flag };
  },
});
