/*
 * Raises stars in order of their level, the lowest first, asking at most once for each star in a
 * call. Levels come from one reply at the start and aren't read again between the upgrades.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ZodiacPointRefMgr, ZodiacRefMgr } from '@/data/ref/ZodiacRefMgr';
import { levelOf, type StarLevels } from '@/game/view/zodiac/zodiacRules';
import type { Hand } from './rounds.ts';

/** Lights the next star as soon as he can; when all shine, he makes them brighter one by one. */
export function lightStars(me: Player, { ask, tries }: Hand) {
  if (!me.count(eCURRENCY_INITIAL_TYPE.FLARESTAR)) return;
  const levels: StarLevels = Object.fromEntries(
    ask('ZodiacInfo').list!.map(({ refId, points }) => [
      refId,
      Object.fromEntries(points!.map(({ pointRefId, level }) => [pointRefId, level])),
    ]),
  );
  const stars = ZodiacRefMgr.it.getRefs().flatMap(({ refId }) => ZodiacPointRefMgr.it.getPoints(refId));
  // Equal levels keep their table order: 0, 2, 0 and 1 are tried as first, third, fourth, second.
  const byLevel = stars
    .map(({ zodiacId, pointId }) => ({
      refId: zodiacId,
      pointRefId: pointId,
      level: levelOf(levels, zodiacId, pointId),
    }))
    .sort((a, b) => a.level - b.level);
  // The first refusal ends the pass, so later stars don't get ahead of the one whose turn it is.
  for (const { refId, pointRefId } of byLevel) if (!tries('ZodiacPointLevelUp', { refId, pointRefId })) return;
}
