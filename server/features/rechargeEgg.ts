/*
 * Runs a machine of balls that is played with free daily draws and with draws earned by payments.
 * A drawn ball is first laid, then taken in a second request, and until then neither another draw
 * nor a change of the machine is possible. Progress is kept for each activity, with a part that
 * belongs to the day. When a run has closed, the daily hook draws what was earned, mails it and
 * marks the run as done. The badge and the shared log of winners follow along.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { drawPrize } from '@/game/view/draw/drawRules';
import { type EggProgress, type EggRefs, earnedDraws, eggPool, LOGGED } from '@/game/view/welfare/eggRules';
import { type Activity, activitiesOf, activityOf, refuseToday, runOf } from '../activities';
import { keeps, riseOf, statesOf } from '../activities/state';
import { onLogin } from '../changes';
import { ofToday, onDay } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';
import { isResident, onLife } from '../residents';
import { onStat } from '../stats';
import { sendEmail } from './email';
import { hasFunction } from './funcOpen';
import { showRedPoint } from './redPoint';

const { rechargeEgg: EGG } = net.CmdEnumActivityType;
const { DyRechargeEgg } = net.CmdRedPointType;
/** Of a hundred residents so many have a look at the hen each day. */
const VISITORS = 8;

/**
 * A laid of 0 means that no ball waits, so no ball may have the id 0. Rounds begin at 1, because
 * round 0 marks a run whose end was already announced. Draws that were paid for count in spent,
 * free ones in day.free.
 */
const fresh: EggProgress = { spent: 0, round: 1, laid: 0, day: ofToday({ gone: [], free: 0, changes: 0 }) };
const stateOf = keeps(EGG, fresh);
const log = shared('eggLog', { draws: [] as net.ICmdRechargeEggLog[] });

const running = (player: Player): Activity<EggRefs> | undefined => activitiesOf(player, EGG)[0];
const configOf = (activity: Activity<EggRefs>) => activity.tables.eggConfigRef[0]!;
const earned = (player: Player, activity: Activity<EggRefs>) =>
  earnedDraws(riseOf(player, activity, 'yuanPaid'), configOf(activity));
const ballOf = (activity: Activity<EggRefs>, id: number) =>
  activity.tables.eggBallRef.find(({ refId }) => refId === id)!;

/** What is left in a machine. */
const poolOf = (activity: Activity<EggRefs>, gone: readonly number[] = []) =>
  eggPool(activity.tables.eggBallRef.filter(({ refId }) => !gone.includes(refId)));
/**
 * Drawing and showing both go through poolOf with the balls gone today, so an index into one list
 * fits the other.
 */
const ballsIn = (activity: Activity<EggRefs>, { day }: EggProgress) =>
  poolOf(activity, day.gone).prizes.map(({ refId }) => refId);

function drawsLeft(player: Player, activity: Activity<EggRefs>) {
  const { day, spent } = stateOf.read(player, activity);
  // With 1 free draw a day already used, 5 earned and 2 spent, 1 - 1 + 5 - 2 leaves 3. Earned
  // draws are carried over to the next day, unused free ones are not.
  return configOf(activity).free - day.free + earned(player, activity) - spent;
}

/** The badge is lit while there is a ball to take or a draw to make. */
function look(player: Player) {
  const activity = running(player);
  const show = !!activity && (drawsLeft(player, activity) > 0 || stateOf.read(player, activity).laid > 0);
  showRedPoint(player, { type: DyRechargeEgg, show });
}
onLogin(look);

onStat((player, stat) => {
  // Gives false for another stat and undefined without a running activity; the next line ends both
  // cases.
  const activity = stat === 'yuanPaid' && running(player);
  if (!activity) return;
  // Sends the total earned so far, not what this payment added.
  player.push(CmdCode.RechargeEggRechargeBc, { rewardNum: earned(player, activity) });
  look(player);
});

/** What payments have earned is drawn for whoever has not come back for it. */
function settle(player: Player, activity: Activity<EggRefs>) {
  const state = stateOf(player, activity);
  // A ball that was drawn but not taken goes first into the mail.
  const balls: number[] = state.laid ? [state.laid] : [];
  // Each draw is made from a full machine, so the same ball can come twice. With ball 7 laid, 5
  // draws earned and 3 spent, three balls are mailed. Afterwards spent equals earned and laid is
  // 0, so another pass finds nothing. Free draws are not made up for.
  for (; state.spent < earned(player, activity); state.spent++) {
    balls.push(drawPrize(poolOf(activity), 0).prize.refId);
  }
  state.laid = 0;
  if (!balls.length || !hasFunction(player, eOpenRefId.rechargeEgg)) return;
  sendEmail(player, {
    title: '母鸡下班了',
    content: `扭蛋机搬走了。您还有${balls.length}颗没拿，替您拧开，装在这儿了。`,
    attachment: balls.map(id => ballOf(activity, id).reward).join(','),
  });
}

onDay('rechargeEgg', player => {
  if (isResident(player)) return;
  // Goes through the stored states and not through the running activities, since a run that has
  // closed is to be found here. States of other kinds are passed over.
  for (const id in statesOf(player)) {
    const activity = runOf(id, EGG);
    if (!activity || player.now < activity.closeTime) continue;
    // Has to be read before round is set to 0 below, or the end would never be announced. On later
    // days it is false and the message is not repeated.
    const isNews = stateOf.read(player, activity).round > 0;
    settle(player, activity);
    stateOf(player, activity).round = 0;
    if (isNews) player.push(CmdCode.RechargeEggEndBc, {});
  }
  // Runs even if nothing was settled: a new day can bring free draws, and a closed run must put
  // the badge out.
  look(player);
});

function tell(player: Player, ballId: number) {
  const entry = { playerName: player.nickname, ballId };
  const shown = log.of(player);
  // The newest entry stands first, and the oldest fall off beyond LOGGED.
  shown.draws = [entry, ...shown.draws].slice(0, LOGGED);
  return entry;
}

onLife((resident, draw) => {
  const activity = running(resident);
  // Draws a ball id straight from 1 to the number of rows, so the ids in the ball table must run
  // from 1 without gaps. Nothing is granted; the resident just appears in the log.
  if (activity && draw(1, 100) <= VISITORS) tell(resident, draw(1, activity.tables.eggBallRef.length));
});

function play(player: Player) {
  const activity = activityOf(player, EGG);
  return { activity, state: stateOf(player, activity) };
}

export const rechargeEgg = feature(FOR_ALL, {
  RechargeEggInfo(player) {
    const { activity, state } = play(player);
    // The client wants a number for the activity: the part after the last hyphen, so an id ending
    // in -12 becomes 12.
    return {
      activityId: Number(activity.activityId.split('-').at(-1)),
      lotteryRound: state.round,
      lotteryCount: drawsLeft(player, activity),
      curBallIds: ballsIn(activity, state),
      changeCount: configOf(activity).changes - state.day.changes,
      curBallId: state.laid,
      state: state.laid ? 1 : 0,
      rewardNum: earned(player, activity),
      lotteryLog: log.see(player, 0)?.draws ?? [],
    };
  },

  RechargeEggLottery(player) {
    const { activity, state } = play(player);
    // All refusals come before the first change of state, so a refused draw costs nothing.
    if (state.laid) refuse(ResultCode.eggWaits);
    const pool = poolOf(activity, state.day.gone);
    if (!pool.prizes.length) refuse(ResultCode.eggEmpty);
    if (drawsLeft(player, activity) <= 0) refuse(ResultCode.eggNoDraws);
    // Free draws are used up first, because they lapse with the day.
    if (state.day.free < configOf(activity).free) state.day.free++;
    else state.spent++;
    const { prize } = drawPrize(pool, 0);
    state.laid = prize.refId;
    state.day.gone.push(state.laid);
    // The pool was built before the ball was marked as gone, so this is its position in the list
    // that the client still shows.
    return { ballIndex: pool.prizes.indexOf(prize) };
  },

  RechargeEggTake(player) {
    const { activity, state } = play(player);
    if (!state.laid) refuse(ResultCode.alreadyTaken);
    // The grant and the log entry both need the id of the ball, so laid is cleared after them. The
    // ball left the machine when it was drawn, and the returned list is already without it.
    const reward = player.grant(ballOf(activity, state.laid).reward);
    player.pushToAll(CmdCode.RechargeEggLotteryBc, { log: tell(player, state.laid) });
    state.laid = 0;
    look(player);
    return { reward, curBallIds: ballsIn(activity, state) };
  },

  /** An empty machine is changed for nothing. */
  RechargeEggChange(player) {
    const { activity, state } = play(player);
    const { changes, changeCost } = configOf(activity);
    if (state.laid) refuse(ResultCode.eggWaits);
    // While balls are left, a change costs something and counts towards the daily limit. The limit
    // is checked before paying, and the change is counted after it.
    if (ballsIn(activity, state).length) {
      if (state.day.changes >= changes)
        refuseToday(player, activity, ResultCode.eggNoChanges, ResultCode.eggLastChange);
      player.pay(changeCost);
      state.day.changes++;
    }
    // Fills the machine again. Draws already used today stay used.
    state.day.gone = [];
    state.round++;
    return { curBallIds: ballsIn(activity, state) };
  },
});
