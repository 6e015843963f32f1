/*
 * Runs the season pass, whose level isn't stored but worked out from the amount of PASS_EXP the
 * player holds. Whatever grants that item, be it a task or bought levels, moves the level, and a
 * change is pushed to the client. Rewards of both sides are claimed through claimAll, and replies
 * read afterwards what has been taken.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ROAD_BOUGHT } from '@/game/view/dynamicActivity/activityRules';
import {
  type EasyPassRefs,
  LEVEL_COST,
  LEVEL_EXP,
  levelOf,
  PASS_EXP,
  PASS_ROAD,
  TOP_LEVEL,
} from '@/game/view/easyPass/easyPassRules';
import { type Activity, activityOf, isRunning, PLANS } from '../activities';
import { claimAll } from '../activities/rewards';
import { exchange, sellRoad } from '../activities/sales';
import { riseOf } from '../activities/state';
import { takenIn } from '../activities/taken';
import { onChange } from '../changes';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const { EasyPassActivity } = net.CmdEnumActivityType;
const { DIAMONDS } = eCURRENCY_INITIAL_TYPE;
/**
 * The order in PASS_ROAD matters: the base table comes first, the bought one second.
 */
const [BASE, ADVANCED] = PASS_ROAD;

/** The pass of this season. */
const find = (player: Player) => activityOf(player, EasyPassActivity);

// On payment the advanced rewards already within reach are claimed at once and pushed to the
// player.
sellRoad(net.CmdPayType.dynamicEasyPassAdvanced, EasyPassActivity, 'easyPassConfigRef', (player, activity) => {
  // The first level has a reward for everybody who buys.
  const reward = claimAll(player, activity, [ADVANCED!]);
  player.push(CmdCode.EasyPassBuyBc, { type: net.CmdEasyPassBuyType.EasyPassAdvancedType, reward });
});

const levelIn = (player: Player) => {
  const exp = player.count(PASS_EXP);
  return { level: levelOf(exp), exp };
};

onChange(
  player => player.count(PASS_EXP),
  player => player.push(CmdCode.EasyPassExpChangeBc, levelIn(player)),
);

const received = (player: Player, activity: Activity) => {
  // Reduces the taken rows of one table to their ids, which are what the client gets as levels.
  const levels = (table: keyof EasyPassRefs) => takenIn(player, activity, table).map(({ refId }) => refId);
  return { receivedBaseReward: levels(BASE!), receivedAdvancedReward: levels(ADVANCED!) };
};

const exchanged = (player: Player, activity: Activity) => ({
  exchangeInfos: takenIn(player, activity, 'easyPassExchangeRef').map(({ refId, times }) => ({
    refId: `${refId}`,
    exchangeCount: times,
  })),
});

export const easyPass = feature(FOR_ALL, {
  // The easyPassType in the reply is the position of this pass among the passes in PLANS, counted
  // from 0, so putting plans in another order changes what the client receives.
  EasyPassInfo(player) {
    const activity = find(player);
    return {
      ...levelIn(player),
      ...received(player, activity),
      ...exchanged(player, activity),
      buyAdvancedReward: riseOf(player, activity, ROAD_BOUGHT) > 0,
      easyPassType: PLANS.filter(({ type }) => type === EasyPassActivity).findIndex(({ key }) => key === activity.key),
    };
  },

  EasyPassTakeLevelReward(player, { level }) {
    const activity = find(player);
    // Claiming comes before received is read, so the reply already includes the new levels. Both
    // sides are passed in one call.
    const reward = claimAll(player, activity, PASS_ROAD, level);
    return { ...received(player, activity), reward };
  },

  EasyPassTakeTaskReward: (player, { refId }) => ({
    reward: claimAll(player, find(player), ['easyPassTaskRef'], refId),
  }),

  // The id travels as text and is turned into a number for the table; the reply returns it as it
  // came.
  EasyPassExchange(player, { refId, count }) {
    const activity = find(player);
    const reward = exchange(player, activity, 'easyPassExchangeRef', Number(refId), count);
    return { refId, reward, ...exchanged(player, activity) };
  },

  EasyPassBuyLevel(player, { count }) {
    const { level } = levelIn(player);
    if (!isRunning(player, find(player))) refuse(ResultCode.activityOver);
    // Zero and negative counts are refused before anything is paid. The top level may be reached
    // but not passed: two levels below it, a count of 2 goes through and 3 doesn't.
    if (count < 1 || level + count > TOP_LEVEL) refuse(ResultCode.badRequest);
    player.pay(DIAMONDS, LEVEL_COST * count);
    // Experience is added to what is there, so progress within the current level is kept.
    player.grant(PASS_EXP, LEVEL_EXP * count);
    return levelIn(player);
  },
});
