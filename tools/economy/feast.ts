/*
 * Plays through one running feast in order: choices, fights, searches, goal rewards and finally
 * the shop. Requests go through tries, and a falsy result is what ends each open-ended loop. The
 * goal and shop rows come from tables parsed out of the activity's extJsons.
 */
import { net } from '@gen/net';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { CREW, type FeastRefs, GOAL_TABLES, placesOf, SEARCHES } from '@/game/view/feast/feastRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

/** Says his word at each table, lends a hand with the trouble, looks for spice, and spends his petals. */
export function dine(me: Player, { ask, tries }: Hand) {
  const all = ask('GetDynamicActivityInfo').dynamicActivityInfo!;
  const info = all.find(({ activityType }) => activityType === net.CmdEnumActivityType.feastActivity);
  if (!info) return;
  const { activityId } = info;
  const refs = JSON.parse(info.extJsons) as FeastRefs;
  while (tries('FeastChoose', { activityId, choice: 2 }));
  while (tries('FeastFight', { activityId, talentRefId: strongestOf(me).slice(0, CREW) }));
  for (let i = 0; i < SEARCHES; i++) {
    const [place] = placesOf({ startTime: Number(info.startTime) }, me.now, i);
    // Plunder belongs to a search that succeeded, so a refused search sends nothing more for this
    // turn.
    if (tries('FeastSearch', { activityId, placeRefId: place!.refId })) tries('FeastPlunder', { activityId });
  }
  for (const table of GOAL_TABLES)
    for (const { refId } of refs[table]) tries('FeastClaim', { activityId, table, refId });
  tries('RaceTakePlaces', { activityId });
  // Without petals no shop request is sent at all.
  if (!me.count(eCURRENCY_INITIAL_TYPE.FeastFlower)) return;
  for (const { refId } of refs.feastShopRef) while (tries('FeastBuy', { activityId, refId, count: 1 }));
}
