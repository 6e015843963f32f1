/*
 * Runs the climbing activity, in which a player passes one keeper after another by the strength of
 * his team. His power is measured once, on arrival, and the keepers' strength is worked out from
 * it. A pass raises the count of ledges, which picks the next keeper and is kept apart from the
 * day's count. The chests are claimed through the shared activity rewards.
 */
import { net } from '@gen/net';
import { freshClimb, keeperPower, LEDGES_PASSED, PASSED_A_DAY } from '@/game/view/climbing/climbingRules';
import { type Activity, activityOf, refuseToday, runningOf } from '../activities';
import { claimAll } from '../activities/rewards';
import { keeps, raise, riseOf } from '../activities/state';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { talentTeam } from '../talents';
import { hasFunction } from './funcOpen';

const { Climbing } = net.CmdEnumActivityType;

const stateOf = keeps(Climbing, { ...freshClimb, climbed: ofToday(freshClimb.climbed) });

/** Measures whoever comes for the first time: by the strongest team that he ever had, whomever he brings along. */
function arrive(player: Player, activity: Activity) {
  const state = stateOf(player, activity);
  // Measures only while power is still 0, so a team that grows later does not make the keepers
  // stronger.
  state.power ||= Math.max(talentTeam(player).power, player.historyMaxPower);
  return state;
}

export const climbing = feature(FOR_ALL, {
  ClimbingInfo(player, { activityId }) {
    const activity = activityOf(player, Climbing, activityId);
    // The mountain is known before anybody may climb it.
    return { activityId, power: hasFunction(player, activity.fnId!) ? arrive(player, activity).power : 0 };
  },

  ClimbingPass(player, { activityId }) {
    const activity = runningOf(player, Climbing, activityId);
    const { power, climbed } = arrive(player, activity);
    const { climbingStageRef } = activity.tables;
    // The ledges passed so far select the keeper; beyond the last row there is none, and the
    // request is refused.
    const keeper = climbingStageRef[riseOf(player, activity, LEDGES_PASSED)] ?? refuse(ResultCode.badRequest);
    if (climbed.today >= PASSED_A_DAY) refuseToday(player, activity, ResultCode.climbedEnough, ResultCode.climbedLast);
    if (talentTeam(player).power < keeperPower(power, keeper)) refuse(ResultCode.keeperStronger);
    // Both counts change only after the keeper is beaten, so a lost try costs nothing.
    climbed.today++;
    raise(player, activity, LEDGES_PASSED, 1);
    return { activityId, reward: player.grant(keeper.reward) };
  },

  ClimbingChest(player, { activityId }) {
    return { activityId, reward: claimAll(player, activityOf(player, Climbing, activityId), ['climbingChestRef']) };
  },
});
