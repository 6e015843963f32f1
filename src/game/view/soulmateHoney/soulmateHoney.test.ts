/*
 * Tries the rules of the dates against a test server: their order, cost and daily limit, the
 * clothes, the opening of chapters, the rewards and the ranking; a last test checks the tables.
 * Before each test there is a new player with 9 energy who knows soulmate 1, a newly registered
 * proxy with his chapters, and an empty list of tips, so a test reads only the tips it caused
 * itself.
 */
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { startLook } from '@/game/view/dress/dressRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPHoneyPath, soulmateHoneyCtrl } from './soulmateHoneyCtrl';

// Vitest lifts this above the imports, so modules that import `openView` get the empty mocks and
// open no windows.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { gm, newPlayer, clock } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(PlayerAppendInfoProxy);
/**
 * Not a constant: `beforeEach` puts a new proxy here for each test.
 */
let re = AppFacade.it.registerProxy(SoulmateProxy);
const { SOULMATE_HONEY_CLUB, MEET_FILM } = eCURRENCY_INITIAL_TYPE;
const [HE, CHAPTER, NEXT] = [1, 101, 102];
const [FIRST, SECOND, THIRD, FOURTH] = [1011, 1012, 1013, 1014];

beforeAll(loadTablesFromDisk);
const look = () => startLook(false);

/** Of what the first date has earned. */
function isBadgeOn(on: boolean) {
  soulmateHoneyCtrl.throttle();
  const path = RPHoneyPath.stage(SoulmateStageRefMgr.it.getStageRefById(FIRST)!);
  // The badge may change a little later, so the expectation is tried again until it holds or the
  // time is up.
  return vi.waitFor(() => expect(RPMgr.isShow(path)).toBe(on));
}

let player: Awaited<ReturnType<typeof newPlayer>>;
beforeEach(async () => {
  re = AppFacade.it.registerProxy(SoulmateProxy);
  player = await newPlayer({ [SOULMATE_HONEY_CLUB]: 9 });
  await gm('reach', eOpenRefId.mihui);
  await gm('soulmate', HE, 0);
  await re.dates.sendChapterList(HE);
  tips.length = 0;
});

test('dates are gone to in turn, cost strength, and are counted by the day', async () => {
  // Refused because the first date has not been passed; the quick repeat below is refused for the
  // same reason, with the same tip.
  await expect(re.dates.sendStageBattle(SECOND, look())).rejects.toThrow();
  await expect(re.dates.sendStageBattle(FIRST, [], true)).rejects.toThrow();
  const { battleInfo, starCount } = await re.dates.sendStageBattle(FIRST, look());
  expect(battleInfo!.star).toBe(starCount);
  // One date costs 1 of the 9; the refused ones cost nothing.
  expect(player.count(SOULMATE_HONEY_CLUB)).toBe(8);
  expect(player.count(MEET_FILM)).toBe(starCount);
  // A quick repeat judges no look, so there is no `battleInfo`, and the stars stay those of the
  // first time.
  expect(await re.dates.sendStageBattle(FIRST, [], true)).toMatchObject({
    quickBattle: true,
    battleInfo: null,
    starCount,
  });
  await re.dates.sendStageBattle(FIRST, [], true);
  // The dressed date counts towards the limit too: with two repeats that makes three, and the
  // fourth is refused.
  await expect(re.dates.sendStageBattle(FIRST, [], true)).rejects.toThrow();
  expect(tips).toEqual(['先赴完前一场约吧', '先赴完前一场约吧', '今日通关次数已经使用完']);

  clock.now += 24 * 3600_000;
  // A day later the list is fetched again: the count is back at 0, while the pass and the stars
  // remain.
  await re.dates.sendStageList(HE, CHAPTER);
  expect(re.dates.getStage(FIRST)).toMatchObject({ passed: true, dailyPassedCount: 0, starCount });
  // The day's clears are there again, so only the lack of energy can refuse this date.
  player.saved.hold(SOULMATE_HONEY_CLUB, 0);
  await expect(re.dates.sendStageBattle(FIRST, look())).rejects.toThrow();
  expect(tips.at(-1)).toBe('蜜会体力不足');
});

test('clothes that the player does not have impress nobody', async () => {
  // One piece of the starting look is exchanged for 501006, which this player doesn't have. The
  // whole date is refused, and all 9 energy remain.
  await expect(re.dates.sendStageBattle(FIRST, [...look().slice(1), 501006])).rejects.toThrow();
  expect(player.count(SOULMATE_HONEY_CLUB)).toBe(9);
});

test('a passed chapter and enough intimacy open the next; stars bring rewards once', async () => {
  for (const id of [FIRST, SECOND, THIRD, FOURTH]) await re.dates.sendStageBattle(id, look());
  expect(re.dates.getChapter(CHAPTER)).toMatchObject({ pass: true, chapterReward: false });
  // Passing all four dates is not enough; the next chapter comes only with the intimacy below.
  expect(re.dates.getChapter(NEXT)).toBeUndefined();
  await gm('soulmate', HE, 500);
  expect(re.dates.getChapter(NEXT)).toMatchObject({ starCount: 0, pass: false });

  await expect(re.dates.sendChapterReward(HE, CHAPTER)).rejects.toThrow();
  await expect(re.dates.sendStageReward(FIRST)).rejects.toThrow();
  expect(tips).toEqual(['花朵还没攒够', '花朵还没攒够']);
  // The stars are written straight into the server's saved state, so the test doesn't depend on
  // how the look is judged.
  const honey = (player.saved as unknown as { honey: { stages: Record<number, { star: number }> } }).honey;
  for (const id of [FIRST, SECOND, THIRD, FOURTH]) honey.stages[id]!.star = 3;
  // The proxy learns of the changed stars only by asking again, and the badge follows from it.
  await re.dates.sendStageList(HE, CHAPTER);
  await isBadgeOn(true);
  await re.dates.sendChapterReward(HE, CHAPTER);
  await re.dates.sendStageReward(FIRST);
  await isBadgeOn(false);
  // A second claim must fail although the flowers still suffice.
  await expect(re.dates.sendChapterReward(HE, CHAPTER)).rejects.toThrow();
  expect(re.cards.get(420101)?.soulmateName).toBe('沈砚');
});

test('the ranking adds up one date, or all with him', async () => {
  await re.dates.sendStageBattle(FIRST, look());
  const one = await re.dates.sendStageScoreRank(FIRST, false);
  await re.dates.sendStageBattle(SECOND, look());
  // With `true` the date only stands for its soulmate, and the scores of both dates are added up.
  const all = await re.dates.sendStageScoreRank(FIRST, true);
  expect(one.rank.some(({ playerId }) => playerId === player.id)).toBe(true);
  expect(all.myRank!.myScore).toBeGreaterThan(one.myRank!.myScore);
  // A date that the player has not gone to gives `null`, not a score of 0.
  expect((await re.dates.sendStageScoreRank(FOURTH, false)).myRank).toBeNull();
});

test('each of 96 dates knows what he says, and each chapter how it ends', () => {
  // Four soulmates with six chapters each make 24 ids, from 101 to 406; 96 dates are four for
  // each.
  const chapters = [1, 2, 3, 4].flatMap(he => [1, 2, 3, 4, 5, 6].map(number => he * 100 + number));
  const stages = chapters.flatMap(id => SoulmateStageRefMgr.it.getStagesOf(id));
  expect(stages).toHaveLength(96);
  for (const { words, invitation, styles } of stages) {
    // `wordsOf` picks the part at star − 1, so there must be three, one for each number of stars.
    expect([words.split('|').length, !!invitation, styles.split(',').length]).toEqual([3, true, 2]);
  }
  for (const id of chapters) {
    const { epilogue } = SoulmateChapterRefMgr.it.getChapterRefById(id)!;
    expect(DialogueRefMgr.it.getDialogueRefsByGroupId(epilogue)!.length).toBeGreaterThan(4);
  }
});
