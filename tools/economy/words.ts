import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import { wordIdsOf } from '@server/collectWord/post';
import type { Player } from '@server/Player';
import { EXCHANGE } from '@/game/view/collectWord/collectWordRules';
import type { Hand } from './rounds.ts';

/** Looks in for the day's word, asks the guild for what is missing, and exchanges what is whole. */
export function collectWords(me: Player, { tries }: Hand) {
  for (const activity of activitiesOf(me, net.CmdEnumActivityType.CollectWord)) {
    const { activityId } = activity;
    tries('CollectWordPresent', { activityId });
    for (const itemId of wordIdsOf(activity))
      if (!me.count(itemId)) tries('CollectWordAsk', { activityId, targetId: 0, itemId, type: 0, guild: true });
    for (const { refId } of activity.tables[EXCHANGE] as { refId: number }[])
      while (tries('CollectWordExchange', { activityId, refId }));
  }
}
