/*
 * Puts the season into words: what is on and for how long, the styles of the drama, and bonuses in
 * per cent. The texts are worked out from the proxy and the server time at each call, so a
 * countdown moves only if the caller asks again.
 */
import { Language } from '@/data/Language';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { stylesOf } from './starRules';

export const leftUntil = (end: number) => TimerUtils.countDown(end - TimerUtils.serverTime);

/** How long the audition or the drama still lasts, or when the next one begins. */
export function seasonText() {
  const { re } = BuildingStarNewProxy;
  const { auditionEndTime, showEndTime, nextSeasonTime } = re.getBuildingNewStarMainVO()!;
  // The audition goes before the show; with neither on, the time runs to the next season.
  if (re.isAudition) return StringUtil.format(Language.x168, leftUntil(auditionEndTime));
  if (re.isShow) return Language.m249 + leftUntil(showEndTime);
  return StringUtil.format(Language.x169, leftUntil(nextSeasonTime));
}

/** The same in two words, for the city. */
export function playingText() {
  const { re } = BuildingStarNewProxy;
  return re.isAudition ? '海选中' : re.isShow ? '演出中' : '';
}

/**
 * Each style of the drama needs a row in the table, or reading its name throws.
 */
export const styleNames = () =>
  stylesOf(BuildingStarNewProxy.re.drama)
    .map(style => ClothingStyleRefMgr.it.getRef(style)!.name)
    .join(' · ');

/**
 * Takes the hundredths that partnerBonus gives: 390 becomes +3.9%.
 */
export const percentText = (hundredths: number) => `+${hundredths / 100}%`;
