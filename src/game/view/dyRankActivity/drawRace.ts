/*
 * Fills the card of a race in the list and claims the reward for the player's place. drawRace
 * gathers rank, score, reward and state from the proxies and hands them to drawRaceCard, together
 * with the two actions of the card. takeReward is one of these, and the detail dialog uses it too.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { celebrate } from '@/game/view/item/showReward';
import { drawRaceCard, type RaceNodes } from '@/game/view/race/drawRaceCard';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { DyRankActivityNewVO } from './DyRankActivityNewVO';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import { raceScore } from './raceScore';

/** A race of this city in its list. */
export function drawRace(nodes: RaceNodes, race: DyRankActivityNewVO, toEarn: { skin: string; label: string }) {
  const { activityId, activityRef, info, rankType } = race;
  const mine = RankProxy.re.myRankVO(rankType);
  const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
  const reward = DyRankActivityProxy.re.getActivityRankRewardInfo(activityId);
  // The reward shown depends on the phase. While the race is going it is the first row, as a lure;
  // afterwards it is the row of the player's own place, or again the first if that place has none.
  // Someone at rank 3 sees the first row during the race and the row for rank 3 after it.
  drawRaceCard(nodes, info, {
    rank: `${Language.p599}:${mine.getRankDesc()}`,
    value: raceScore(rankType, activityRef.title, mine.myScore(), MathUtil.activityBrief),
    reward: (!isGoing && race.rewardOf(mine.getRank())) || race.rewards[0]!,
    isWon: !!reward?.canReceivedReward,
    isTaken: !!reward?.alreadyReceived,
    toEarn,
    go: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(activityRef.way, event),
    take: event => takeReward(race, event),
    badge: dyRankActivityCtrl.getRPPathListItem(activityId),
  });
}

/**
 * Only activityId is needed, so both a race and the plain activity info of the detail dialog fit.
 */
export async function takeReward({ activityId }: Pick<DyRankActivityNewVO, 'activityId'>, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.DyRankActivityTakeReward);
  celebrate((await DyRankActivityProxy.re.sendTakeReward(activityId)).reward);
}
