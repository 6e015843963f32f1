/*
 * Plays each running observatory activity from gift to shop. Stage attempts change the state that
 * stars reads, and goals are claimed after them so that fresh progress counts. The shop comes
 * last, when the other steps have brought in what they can.
 */
import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import { statesOf } from '@server/activities/state';
import type { Player } from '@server/Player';
import {
  GOAL_TABLES,
  type ObservatoryRefs,
  type ObservatoryState,
  STARS,
} from '@/game/view/observatory/observatoryRules';
import type { Hand } from './rounds.ts';
import { lookFor } from './wardrobe.ts';

/** While it runs: fortunes first, then the hill in the best clothes for each stage, and all that this brings. */
export function gazeAtStars(me: Player, { ask, tries }: Hand) {
  for (const { activityId, tables } of activitiesOf(me, net.CmdEnumActivityType.observatory)) {
    const refs = tables as unknown as ObservatoryRefs;
    tries('ObservatoryBuy', { activityId, refId: 1, count: 1, gift: true });
    while (tries('ObservatoryDivine', { activityId }));
    // A function and not a value, so that each stage sees the state left by the one before. No
    // state yet counts as no stars.
    const stars = () => (statesOf(me)[activityId] as unknown as ObservatoryState | undefined)?.stages ?? {};
    for (const { refId, styles } of refs.observatoryStageRef)
      if ((stars()[refId] ?? 0) < STARS)
        tries('ObservatoryStage', { activityId, refId, clothingRefId: lookFor(me, styles), count: 1 });
    // The row count serves as the refId of the last stage, which needs refIds to run from 1
    // without gaps.
    const last = refs.observatoryStageRef.length;
    while (tries('ObservatoryStage', { activityId, refId: last, clothingRefId: [], count: 1 }));
    for (const table of GOAL_TABLES)
      for (const { refId } of refs[table]) tries('ObservatoryClaim', { activityId, table, refId });
    // The list is asked for only after tries has shown that the request goes through.
    if (tries('ObservatoryFeastList', { activityId }))
      for (const { feastId } of ask('ObservatoryFeastList', { activityId }).feast ?? [])
        tries('ObservatoryFeastJoin', { activityId, feastId });
    tries('ObservatoryFeastHost', { activityId });
    for (const { refId } of refs.observatoryShopRef)
      while (tries('ObservatoryBuy', { activityId, refId, count: 1, gift: false }));
  }
}
