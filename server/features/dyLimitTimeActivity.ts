/*
 * Ties each plan of the limitReward kind to the race list that its type row names, and keeps
 * players informed of how they stand. The type row joins everything: its rank type picks the list,
 * its refId is the type a request sends, and its stat decides which rises matter. Replies and
 * pushed updates are both built by infoOf, so they have the same shape.
 */
import { CmdCode, net } from '@gen/net';
import { GIFTS, type LimitRewardRefs, MAKE_MONEY, POWER } from '@/game/view/dyLimitTimeActivity/dyLimitTimeRules';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import { type Activity, activitiesOf, activityOf, isRunning, type Plan, plansOf } from '../activities';
import { claimAll } from '../activities/rewards';
import { seeProgress } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onRace } from '../race/lists';
import { isResident } from '../residents';
import { countOf, onStat } from '../stats';

const { limitReward: kind } = net.CmdEnumActivityType;

/**
 * Reads the first row unchecked, so a plan of this kind needs at least one row in this table.
 */
const typeOf = ({ tables }: Plan<LimitRewardRefs>) => tables.limitRewardTypeRef[0]!;

const find = (player: Player, type: number) => activityOf(player, kind, activity => typeOf(activity).refId === type);

for (const plan of plansOf(kind)) {
  const { rankType, refId } = typeOf(plan);
  onRace(rankType, player => find(player, refId));
}

function infoOf(player: Player, activity: Activity<LimitRewardRefs>): net.ICmdLimitRewardInfoVO {
  const progress = seeProgress(player, activity);
  const { refId: typeRefId } = typeOf(activity);
  // Object keys are strings, so they become numbers again here; when no gift has been taken the
  // list is empty.
  const receivedGiftRefId = Object.keys(progress.taken[GIFTS] ?? {}).map(Number);
  return { typeRefId, progress: doneFor(progress, activity.tables.limitRewardGiftRef[0]!), receivedGiftRefId };
}

onStat((player, stat) => {
  if (isResident(player)) return;
  // One stat may feed several activities, and they all travel in a single message.
  const raised = activitiesOf(player, kind).filter(one => typeOf(one).stat === stat && isRunning(player, one));
  if (raised.length)
    player.push(CmdCode.LimitRewardActivityUpdateBc, { infos: raised.map(one => infoOf(player, one)) });
});

/** Races of two days, by several figures at once. */
export const dyLimitTimeActivity = feature(FOR_ALL, {
  LimitRewardActivityInfo: player => ({ infos: activitiesOf(player, kind).map(one => infoOf(player, one)) }),

  LimitRewardActivityReward(player, { refId, type }) {
    const activity = find(player, type);
    // Must be read before claimAll, because the reply names just the newly taken gifts: with [1,
    // 2] before and [1, 2, 3] after, it holds [3].
    const before = infoOf(player, activity).receivedGiftRefId!;
    const reward = claimAll(player, activity, [GIFTS], refId);
    return { refId: infoOf(player, activity).receivedGiftRefId!.filter(id => !before.includes(id)), reward };
  },

  DyLimitRewardActivityInfo: player => ({
    infos: [
      { typeRefId: POWER, extInfo: `${countOf(player, 'talentPower')}` },
      { typeRefId: MAKE_MONEY, extInfo: `${countOf(player, 'makeMoneySpeed')}` },
    ],
  }),
});
