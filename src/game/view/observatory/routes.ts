// 占星馆

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { joinLine } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ObservatoryProxy } from './ObservatoryProxy';

const EDITIONS = [
  Way.Observatory,
  ...[Way.Observatory1, Way.Observatory2, Way.Observatory3, Way.Observatory4, Way.Observatory5, Way.Observatory6],
  ...[Way.Observatory7, Way.Observatory8, Way.Observatory9, Way.Observatory10, Way.Observatory11, Way.Observatory12],
];
const { observatory } = net.CmdEnumActivityType;

// All thirteen ways lead to the same main view, which is imported only when the loader runs.
for (const way of EDITIONS)
  leadToActivity(way, observatory, async () => (await import('./ObservatoryMain')).ObservatoryMain);
leadToActivity(Way.ObservatoryGift, observatory, async () => (await import('./ObservatoryGift')).ObservatoryGift);

/** The way to somebody's table, as long as he sits there. */
joinLine('starFeast', async ([, , activityId = '', id]) => {
  // The parts of a chat line are text, while feasts are looked up by number.
  const feastId = Number(id);
  const { re } = ObservatoryProxy;
  // An activity that is not known here gives undefined, and the question whether its way is open
  // is then passed over.
  const way = DynamicActivityProxy.re.getActivityVOById(activityId)?.ref.way;
  // Whoever is not let in yet reads from when on he is.
  if (way && !GetWayMgr.it.isOpen(way)) return GetWayMgr.it.pushMediatorOfIdWithoutArgs(way);
  // The list has to arrive before getFeast() is asked, or a feast that began since the last fetch
  // would not be found. Where the activity is not running nothing is fetched, and only feasts
  // already held can turn up.
  if (DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) await re.sendFeastList(activityId);
  if (!re.getFeast(feastId)) return UIHelper.showTips('这桌已经散了');
  return openView(async () => (await import('./ObservatoryFeast')).ObservatoryFeast, { activityId, feastId });
});
