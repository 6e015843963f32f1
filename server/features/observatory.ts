/*
 * Runs the stages, sign readings, sales and shared feasts of one activity type. Handlers look up
 * the activity, take the player's state from stateOf, check the request against it, and only then
 * change it and grant rewards. Readings fill state.buffs, and stage runs use those buffs up.
 * Stars, runs, readings and presents go through raise, and the measure registered here turns that
 * progress into how far a goal has come. Claims and the list of feasts also accept an activity
 * that is not running, while the other handlers need a running one.
 */
import { CmdCode, net } from '@gen/net';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import {
  AT_ONCE,
  dropOf,
  GOAL_TABLES,
  type GoalTable,
  judgeStage,
  type ObservatoryGoalRef,
  type ObservatoryRefs,
  type ObservatoryStageRef,
  type ObservatoryState,
  STARS,
} from '@/game/view/observatory/observatoryRules';
import { draw, pick } from '@/qj/util/chance';
import { type Activity, activityOf, isRunning, refuseToday, rowOf, runningOf } from '../activities';
import { claim, measure } from '../activities/rewards';
import { sell, sellForMoney } from '../activities/sales';
import { keeps, raise, seeProgress } from '../activities/state';
import { post } from '../chat/channels';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import { timesCell } from '../items';
import { canTake, configOf, describeFeast, layTable, openFeasts } from '../observatory/feasts';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { checkLook } from './dress';

const { observatory: OBSERVATORY } = net.CmdEnumActivityType;
const SIGNS_KEPT = 20;

const fresh: ObservatoryState = {
  stages: {},
  buffs: [],
  signs: [],
  night: ofToday({ readings: 0, presents: 0 }),
  feasts: [],
  hasHosted: false,
};
const stateOf = keeps(OBSERVATORY, fresh);

const isMale = ({ gender }: Player) => gender === net.CmdGenderEnum.MALE;

const running = (player: Player, activityId: string) => runningOf(player, OBSERVATORY, activityId);

measure(OBSERVATORY, (player, activity, goal) => {
  // A goal that leaves out male takes on the player's own gender and so counts for both. One meant
  // for the other gender stays at 0, whatever the progress.
  const { male = isMale(player) } = goal as ObservatoryGoalRef;
  return male === isMale(player) ? doneFor(seeProgress(player, activity), goal) : 0;
});

sellForMoney(net.CmdPayType.observatoryType, OBSERVATORY, 'observatoryGiftRef');

/** One run. A buff waits until it can be felt: the score counts only for who has dressed, a star for who lacks one. */
function run(player: Player, activity: Activity<ObservatoryRefs>, stage: ObservatoryStageRef, look: readonly number[]) {
  const state = stateOf(player, activity);
  const { cost } = configOf(activity);
  // Read before anything is stored, since both the result of an undressed run and the rise in
  // stars depend on the old best.
  const best = state.stages[stage.refId] ?? 0;
  // The look is judged here without buffs, so a buff is not spent on a look that reaches full
  // stars by itself. Buffs of kind drop are felt in undressed runs too.
  const felt = activity.tables.observatoryBuffRef.filter(
    ({ refId, kind }) =>
      state.buffs.includes(refId) && (kind === 'drop' || (look.length > 0 && judgeStage(look, stage, []).star < STARS)),
  );
  player.pay(cost);
  // Without a look nothing is judged: the run repeats the best star reached so far and has no
  // score.
  const { star, score } = look.length ? judgeStage(look, stage, felt) : { star: best, score: undefined };
  // Felt buffs are used up at once. In a quick batch of five, a waiting drop buff therefore
  // improves the first run only.
  state.buffs = state.buffs.filter(id => !felt.some(({ refId }) => refId === id));
  state.stages[stage.refId] = Math.max(best, star);
  // Only the improvement counts as progress: from a best of 1, a run with 3 stars raises it by 2,
  // and a later run with 2 stars by 0. The tally below takes the star of the run itself.
  raise(player, activity, 'stars', state.stages[stage.refId]! - best);
  raise(player, activity, 'runs', 1);
  tally(player, 'observatoryStars', star);
  return { star, score, reward: player.grant(dropOf(stage, star, felt)), buffRefId: felt.map(({ refId }) => refId) };
}

/**
 * One complete suit out of those configured is enough, but the player must hold every piece of it.
 */
const hasSuit = (player: Player, activity: Activity<ObservatoryRefs>) =>
  configOf(activity).suitIds.some(refId =>
    ClothingSuitRefMgr.it.getPieces({ refId }).every(piece => player.count(piece) > 0),
  );

export const observatory = feature(FOR_ALL, {
  ObservatoryStage(player, { activityId, refId, clothingRefId, count }) {
    const activity = running(player, activityId);
    const stage = rowOf<ObservatoryStageRef>(activity, 'observatoryStageRef', refId);
    const { stages } = stateOf(player, activity);
    const isQuick = !clothingRefId.length;
    // A quick run needs at least one star on this very stage. A dressed run needs one on the stage
    // numbered just below, so stage 4 asks for stage 3, and stage 1 is open from the start. A
    // stored 0 counts as not passed.
    if (isQuick ? !stages[refId] : refId > 1 && !stages[refId - 1]) refuse(ResultCode.starStageClosed);
    if (count < 1 || count > (isQuick ? AT_ONCE : 1)) refuse(ResultCode.badRequest);
    if (!isQuick) checkLook(player, clothingRefId);
    // The runs happen one after another on the same state, so each pays its own cost and sees the
    // stars and buffs left by the one before.
    return { activityId, refId, run: Array.from({ length: count }, () => run(player, activity, stage, clothingRefId)) };
  },

  ObservatoryDivine(player, { activityId }) {
    const activity = running(player, activityId);
    const { observatoryBuffRef: buffs, observatorySignRef: signs } = activity.tables;
    const { readings, readingReward } = configOf(activity);
    const state = stateOf(player, activity);
    if (state.night.readings >= readings) refuse(ResultCode.starsTired);
    state.night.readings++;
    raise(player, activity, 'readings', 1);
    const sign = pick(signs)!.refId;
    // Fills the chances up to 100, so they can be read as percentages: buffs of 20 and 30 leave 50
    // for no buff. The chances in the table must not add up to more than 100.
    const nothing = { refId: 0, chance: 100 - buffs.reduce((sum, { chance }) => sum + chance, 0) };
    const { refId: buff } = draw([...buffs, nothing], ({ chance }) => chance);
    const isKnown = state.buffs.includes(buff);
    // A refId of 0 means no buff was drawn. Each buff is stored once at most, which lets a run
    // remove it by its id.
    if (buff && !isKnown) state.buffs.push(buff);
    // Newest first, so the cut drops the oldest signs.
    state.signs = [{ sign, buff, at: player.now }, ...state.signs].slice(0, SIGNS_KEPT);
    // A buff that waits already is made good.
    const reward = player.grant(timesCell(readingReward, isKnown ? 2 : 1));
    return { activityId, signRefId: sign, buffRefId: buff, reward };
  },

  ObservatoryClaim(player, { activityId, table, refId }) {
    // The table name comes with the request, so it must be one of the goal tables before claim may
    // use it.
    if (!GOAL_TABLES.includes(table as GoalTable)) refuse(ResultCode.badRequest);
    return { activityId, reward: claim(player, activityOf(player, OBSERVATORY, activityId), table, refId) };
  },

  ObservatoryBuy(player, { activityId, refId, count, gift }) {
    const table = gift ? 'observatoryGiftRef' : 'observatoryShopRef';
    return { activityId, reward: sell(player, running(player, activityId), table, refId, count) };
  },

  ObservatoryFeastList(player, { activityId }) {
    const activity = activityOf(player, OBSERVATORY, activityId);
    const taken = stateOf.read(player, activity).feasts;
    // Once the activity has stopped running the list is empty instead of the request being
    // refused.
    const feasts = isRunning(player, activity) ? openFeasts(player, activity) : [];
    const feast = feasts.map(one => describeFeast(player, one, canTake(player, activity, one, taken)));
    return { activityId, feast };
  },

  ObservatoryFeastHost(player, { activityId }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    if (!hasSuit(player, activity)) refuse(ResultCode.starSuitShort);
    // This flag lies outside the nightly counters, so a player hosts once per activity and not
    // once per night.
    if (state.hasHosted) refuse(ResultCode.alreadyTaken);
    state.hasHosted = true;
    const feast = layTable(player, activity);
    // The words of a feast count from 1 and the rows from 0, so words 1 takes the first row.
    const { name } = activity.tables.observatoryFeastRef[feast.words - 1]!;
    post(player, net.ChatChannel.World, 'starFeast', player.nickname, name, activityId, feast.id);
    player.pushToAll(CmdCode.ObservatoryFeastBc, { activityId });
    return { feast: describeFeast(player, feast, false), reward: player.grant(configOf(activity).hostReward) };
  },

  ObservatoryFeastJoin(player, { activityId, feastId }) {
    const activity = running(player, activityId);
    const state = stateOf(player, activity);
    const { guestReward, guestLimit } = configOf(activity);
    const feast = openFeasts(player, activity).find(({ id }) => id === feastId) ?? refuse(ResultCode.starFeastOver);
    if (!canTake(player, activity, feast, state.feasts)) refuse(ResultCode.alreadyTaken);
    if (state.night.presents >= guestLimit)
      refuseToday(player, activity, ResultCode.starPresents, ResultCode.starLastPresent);
    state.night.presents++;
    // The id is remembered so that canTake can turn down a second visit to the same feast. The
    // nightly count of presents is a separate limit.
    state.feasts.push(feastId);
    raise(player, activity, 'presents', 1);
    feast.guests.push(player.playerId);
    player.pushToAll(CmdCode.ObservatoryFeastBc, { activityId });
    return { feast: describeFeast(player, feast, false), reward: player.grant(guestReward) };
  },
});
