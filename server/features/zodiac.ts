/*
 * Raises the stars of a guard one level at a time for a price and passes their attributes on to
 * the team. The levels are the only thing stored; what may be lit, the prices and the attributes
 * are worked out from them by the shared rules.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ZodiacPointRefMgr } from '@/data/ref/ZodiacRefMgr';
import { canBeLit, levelOf, starCost, TOP_STAR, zodiacAttrs } from '@/game/view/zodiac/zodiacRules';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { onTeamAttrs } from '../talents';

const state = {
  /** The levels of the stars that are lit, by guard and star. */
  zodiacStars: {} as Record<number, Record<number, number>>,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

onTeamAttrs(Language.kk12, player => zodiacAttrs(player.zodiacStars));

export const zodiac = feature({ fnId: eOpenRefId.Zodiac, looks: ['ZodiacInfo'] }, state, {
  // Object keys come back as strings, hence the conversion to numbers.
  ZodiacInfo: ({ zodiacStars }) => ({
    list: Object.entries(zodiacStars).map(([refId, stars]) => ({
      refId: Number(refId),
      points: Object.entries(stars).map(([pointRefId, level]) => ({ pointRefId: Number(pointRefId), level })),
    })),
  }),

  ZodiacPointLevelUp(player, { refId, pointRefId }) {
    const { zodiacStars: stars } = player;
    if (!ZodiacPointRefMgr.it.getPoint(refId, pointRefId)) refuse(ResultCode.badRequest);
    if (!canBeLit(stars, refId, pointRefId)) refuse(ResultCode.starWaits);
    const level = levelOf(stars, refId, pointRefId);
    if (level >= TOP_STAR) refuse(ResultCode.starFull);
    // The price goes by the level before the raise: from level 2, starCost gets 2 and 3 is stored.
    player.pay(eCURRENCY_INITIAL_TYPE.FLARESTAR, starCost(refId, pointRefId, level));
    // Spreading a missing record gives an empty one, so a guard's first star needs no special
    // case.
    stars[refId] = { ...stars[refId], [pointRefId]: level + 1 };
    return { refId, pointRefId, level: level + 1 };
  },
});
