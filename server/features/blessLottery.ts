/*
 * Gives a player one stick a day for each question and pays out the blessing behind it as he
 * plays. A draw stores the stick's id and the number of payments left in `blessings`. When a
 * statistic rises, the onStat listener looks through those sticks, pays the ones whose blessing
 * names that statistic, and pushes the new state to the client.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { BlessRefMgr, BlessStickRefMgr } from '@/data/ref/BlessRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { pick } from '@/qj/util/chance';
import { ofToday } from '../days';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onStat, type Stats } from '../stats';
import { hasFunction } from './funcOpen';

const QUESTIONS = [1, 2, 3];

/** What cannot be done any more today, or not at all as things are. */
const IS_OVER: Partial<Record<keyof Stats, (player: Player) => boolean>> = {
  worships: ({ today }) => !!today.done.worships,
  // A player without a guild has nothing to build for, so such a stick could not pay.
  guildBuilds: ({ guildId }) => !guildId,
  workersHired({ industries, level }) {
    const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!;
    // Counts the best staff a shop has had, not the present one, because after a reset
    // workersHired rises only beyond that mark. Without shops the list is empty and this is true
    // as well.
    return Object.values(industries).every(({ best }) => best.workers >= maxWorkerNum);
  },
};

/** What was drawn today, by the question. */
const state = { blessings: ofToday({ sticks: {} as Record<number, { stickRefId: number; left: number }> }) };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const blessOf = (stickRefId: number) =>
  BlessRefMgr.it.getBlessRefById(BlessStickRefMgr.it.getStickRefById(stickRefId)!.blessRefId)!;
const describe = ({ blessings }: Player, question: number) => ({ question, ...blessings.sticks[question]! });

onStat((player, stat, _, rise) => {
  const { sticks } = player.blessings;
  for (const question of QUESTIONS) {
    const stick = sticks[question];
    // Skips a question without a stick and a stick that is used up.
    if (!stick?.left) continue;
    const bless = blessOf(stick.stickRefId);
    if (bless.stat !== stat) continue;
    // One rise can exceed what is left: a rise of 10 with 3 left pays three times and leaves 0.
    const times = Math.min(rise, stick.left);
    stick.left -= times;
    const reward = player.grant(timesCell(bless.reward, times));
    player.push(CmdCode.BlessLotteryBc, { stick: describe(player, question), reward });
  }
});

export const blessLottery = feature({ fnId: eOpenRefId.blessLottery, looks: ['BlessLotteryInfo'] }, state, {
  BlessLotteryInfo: player => ({
    stick: QUESTIONS.filter(question => player.blessings.sticks[question]).map(question => describe(player, question)),
  }),

  /** No stick favours what the player can't do yet or any more, and none favours the same thing twice a day. */
  BlessLotteryDraw(player, { question }) {
    const { sticks } = player.blessings;
    if (!QUESTIONS.includes(question)) refuse(ResultCode.badRequest);
    if (sticks[question]) refuse(ResultCode.stickDrawn);
    // The rows are compared by identity further down, so the same blessing must come as the same
    // object. Two different sticks can lead to one blessing.
    const known = Object.values(sticks).map(({ stickRefId }) => blessOf(stickRefId));
    const fitting = BlessStickRefMgr.it.getSticksFor(question).filter(({ refId }) => {
      const bless = blessOf(refId);
      return hasFunction(player, bless.fnId) && !known.includes(bless) && !IS_OVER[bless.stat as keyof Stats]?.(player);
    });
    const { refId: stickRefId } = pick(fitting)!;
    sticks[question] = { stickRefId, left: blessOf(stickRefId).times };
    return { stick: describe(player, question) };
  },
});
