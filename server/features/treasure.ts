/*
 * Lets a player draw prizes in the treasure activity, paid for as costType says, and keeps a log
 * of the notable finds. A draw goes through drawFrom, is tallied, and its notable prizes pass
 * through note into the player's log and on to whoever else has the view open. That presence is
 * the isHere flag, set by TreasureEnter and cleared by TreasureExit. Residents write into logs of
 * the same kind through onLife, so finds turn up without a draw. Drawing and buying tickets ask
 * for a running activity through runningOf, while the view and the claims go through activityOf.
 */
import { CmdCode, net } from '@gen/net';
import { cellFor } from '@/game/view/item/owned';
import { LOGGED, NOTABLE, TREASURES, type TreasureRefs, treasurePool } from '@/game/view/treasure/treasureRules';
import { pick } from '@/qj/util/chance';
import { type Activity, activitiesOf, activityOf, isRunning, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { keeps, seeProgress } from '../activities/state';
import { takenIn } from '../activities/taken';
import { FOR_ALL, feature } from '../feature';
import { toItems } from '../items';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { tally } from '../stats';
import { buyTickets, drawFrom, freeTimeOf } from './draw';

const { Treasure } = net.CmdEnumActivityType;
/** Of a hundred residents so many find something worth telling each day. */
const LUCKY = 8;

/**
 * Both flags belong to one player and one activity: animates is switched by TreasureAnimateButton,
 * isHere decides who gets the broadcast of a find.
 */
const stateOf = keeps(Treasure, { animates: true, isHere: false });
/**
 * The activityId tells which activity the finds belong to, so that readers can pass over those of
 * another one.
 */
const log = shared('treasureLog', { activityId: '', finds: [] as { playerName: string; reward: string }[] });

const find = (player: Player) => activityOf(player, Treasure);
const findRunning = (player: Player) => runningOf(player, Treasure);

const poolOf = (activity: Activity<TreasureRefs>) => {
  const { treasureConfigRef, treasureRef } = activity.tables;
  return treasurePool(activity, treasureConfigRef[0]!, treasureRef);
};

/** Notes what somebody has found. */
function note(player: Player, { activityId }: Activity, rewards: string[]) {
  const record = log.of(player);
  const finds = rewards.map(reward => ({ playerName: player.nickname, reward }));
  // Finds of another activity are dropped here, so the log begins anew with the first find in a
  // new one.
  const older = record.activityId === activityId ? record.finds : [];
  // The newest stand first, so the cut at LOGGED loses the oldest. The caller gets back just the
  // new finds, uncut, which is what the others are told.
  Object.assign(record, { activityId, finds: [...finds, ...older].slice(0, LOGGED) });
  return finds;
}

type Finds = ReturnType<typeof note>;
/**
 * A reward is kept as text and becomes an item on the way out; the first item stands for the whole
 * reward.
 */
const describe = (finds: Finds) =>
  finds.map(({ playerName, reward }) => ({ playerName, reward: toItems([reward])[0]! }));

onLife((resident, draw) => {
  const activity = activitiesOf(resident, Treasure)[0];
  // A draw of 1 to 8 goes on and 9 to 100 ends here, which makes the eight in a hundred.
  if (!activity || !isRunning(resident, activity) || draw(1, 100) > LUCKY) return;
  // The activity's table needs at least one prize of grade NOTABLE or higher, or there is nothing
  // to pick.
  const { reward } = pick(activity.tables.treasureRef.filter(({ grade }) => grade >= NOTABLE))!;
  note(resident, activity, [reward]);
});

/** What lies on the fields for him: something else where he has the prize already. */
const fieldsFor = (player: Player, activity: Activity<TreasureRefs>) =>
  activity.tables.treasureRef.map(prize => {
    // The choice depends on what the player holds at this moment, so the fields have to be worked
    // out afresh after a draw.
    const cell = cellFor(prize, id => player.count(id));
    return { index: prize.refId, count: toItems([cell])[0]!.count! };
  });

export const treasure = feature(FOR_ALL, {
  TreasureInfo(player) {
    const activity = find(player);
    const { today } = seeProgress(player, activity);
    // There may be no record yet, and one from another activity counts as empty below.
    const record = log.see(player, 0);
    return {
      nextFreeTime: freeTimeOf(player, activity.activityId),
      showInfo: describe(record?.activityId === activity.activityId ? record.finds : []),
      countDaily: today[TREASURES] ?? 0,
      rewardList: takenIn(player, activity, 'treasureDailyRef').map(({ refId }) => refId),
      animateOpen: stateOf.read(player, activity).animates,
      indexInfo: fieldsFor(player, activity),
    };
  },

  Treasure(player, { costType }) {
    const activity = findRunning(player);
    const { prizes, drawn, reward } = drawFrom(player, poolOf(activity), costType);
    tally(player, TREASURES, prizes.length);
    // Among equal grades the first one drawn wins: grades 2, 5, 5 give the second prize. At least
    // one prize is needed, since reduce has no starting value.
    const best = prizes.reduce((one, other) => (other.grade > one.grade ? other : one));
    // The two lists run side by side: drawn[i] is what came of prizes[i], so the grade is looked
    // up by position.
    const notable = drawn.filter((_, i) => prizes[i]!.grade >= NOTABLE).map(one => one.reward!);
    if (notable.length) {
      const showInfo = describe(note(player, activity, notable));
      // The one who drew is left out, as he has his result in the answer.
      for (const other of player.everybody)
        if (other.playerId !== player.playerId && stateOf.read(other, activity).isHere)
          other.push(CmdCode.TreasureShowBc, { showInfo });
    }
    // Worked out after drawFrom, so that the fields follow what he holds now.
    return { index: best.refId, reward, indexInfo: fieldsFor(player, activity) };
  },

  TreasureBuy(player, { count }) {
    if (count < 1) refuse(ResultCode.badRequest);
    buyTickets(player, poolOf(findRunning(player)), count);
  },

  TreasureDailyReward: (player, { refId }) => ({
    refId,
    reward: claim(player, find(player), 'treasureDailyRef', refId),
  }),

  TreasureTakeTaskReward: (player, { refId }) => ({ reward: claim(player, find(player), 'treasureTaskRef', refId) }),

  TreasureAnimateButton(player, { open }) {
    stateOf(player, find(player)).animates = open;
    return { open };
  },

  TreasureEnter(player) {
    stateOf(player, find(player)).isHere = true;
  },

  TreasureExit(player) {
    // Looks the activity up without find, so that leaving does nothing where the activity is gone.
    const activity = activitiesOf(player, Treasure)[0];
    if (activity) stateOf(player, activity).isHere = false;
  },
});
