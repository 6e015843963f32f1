import { MainlineChapterRefMgr } from '@/data/ref/MainlineChapterRefMgr';
import { isRivalStage, type Place, stepKey, toldChapter } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { laterWords } from './laterChapters';

// What the server decides by, and the screens foretell.

interface Tiers {
  powerList: number[];
  costList: number[];
}

/** Whoever is stronger than he has to be walks more cheaply. */
export const forwardCost = ({ powerList, costList }: Tiers, power: number) =>
  Math.round(costList[powerList.filter(needed => power >= needed).length]!);

/** How many can be sent together. */
export const SENT_AT_MOST = 3;
const SURE = 100;
const GOOD_WILL = 40;
/** Those who know the same trade get on. */
export const SAME_TRADE = 10;

interface Sent {
  power: number;
  trade: number;
}

/** The chance of those who are sent, in per cent: half of what the stage asks for is enough. */
export function dispatchRate(sent: readonly Sent[], powerRequire: number) {
  if (!sent.length) return 0;
  const strength = sent.reduce((sum, { power }) => sum + power, 0) / (powerRequire / 2);
  const bonus = knowEachOther(sent) ? SAME_TRADE : 0;
  return Math.min(SURE, Math.floor(GOOD_WILL + strength * (SURE - GOOD_WILL)) + bonus);
}

export const knowEachOther = (sent: readonly Sent[]) => new Set(sent.map(({ trade }) => trade)).size < sent.length;

/** Rivals are a little weaker than what the stage asks for, so that luck decides seldom. */
const RIVAL_SHARE = 0.65;
/** Whoever has to wait grows careless by this share a day, down to the least: nobody stands in a chapter for long. */
const CARELESS = 0.12;
const LEAST = 0.4;
const TEAM = 5;
/** Luck may turn; after so many defeats in a row the partners want to be raised. */
export const TRIES = 3;
/** The people of the street, who like a contest; those before them become the player's friends. */
const STREET = 20;
/** Steps through the street's people, so that one meets everybody before somebody comes again. */
const AFTER_A_CHAPTER = 5;
const AFTER_A_STAGE = 3;
const AFTER_A_FRIEND = 7;

/** Those whom one meets by chance: the rivals of the story have their own chapters. */
export function passersBy() {
  const rivals = new Set(MainlineChapterRefMgr.it.getRefs().map(({ bossName }) => bossName));
  return TalentRefMgr.it
    .getAllRefs()
    .slice(STREET)
    .filter(({ name }) => !rivals.has(name));
}

/** Who waits at the end of a stage, and with whom, when the player has been in the chapter for so many days. */
export function rivalOf(place: Place, days = 0) {
  const street = passersBy();
  const nth = place.chapterId * AFTER_A_CHAPTER + place.level * AFTER_A_STAGE;
  const passerBy = street[nth % street.length]!;
  const chapter = MainlineChapterRefMgr.it.getChapterRefById(toldChapter(place.chapterId))!;
  const { powerRequire } = StepRefMgr.it.geStepRefsByRefId(stepKey(place))!;
  const isRival = isRivalStage(place);
  const figure = Number((isRival && chapter.bossIcon) || passerBy.refId);
  const friends = Array.from({ length: TEAM }, (_, i) => street[(nth + i * AFTER_A_FRIEND) % street.length]!.refId);
  return {
    nickname: isRival ? chapter.bossName : passerBy.name,
    figure,
    level: place.chapterId,
    power: Math.round(powerRequire * RIVAL_SHARE * Math.max(1 - CARELESS * days, LEAST)),
    talentRefIds: [...new Set([figure, ...friends])].slice(0, Math.min(place.chapterId + 1, TEAM)),
  };
}

/** What he says before the battle, and when he has lost it. */
export function wordsOf(place: Place) {
  if (!isRivalStage(place)) {
    const { skillLine } = TalentRefMgr.it.getTalentRefById(rivalOf(place).figure)!;
    return { before: skillLine, after: '服了。明天我带朋友来光顾。' };
  }
  const chapter = MainlineChapterRefMgr.it.getChapterRefById(place.chapterId);
  return chapter ? { before: chapter.bossBefore, after: chapter.bossAfter } : laterWords(place.chapterId);
}
