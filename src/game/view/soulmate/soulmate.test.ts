/*
 * Runs the client's proxy against a test server and checks both what is refused and what state is
 * left afterwards. Each test but the last begins with friendOf, which puts a fresh proxy into the
 * shared `re` and brings a new player. From there gm commands set the scene, and days pass by
 * moving the clock instead of waiting. The last test needs nothing but the tables.
 */
import { net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { AppFacade } from '@/qj/facade/AppFacade';
import { linesUpTo, nextLines } from './letterLines';
import { SoulmateProxy } from './SoulmateProxy';
import { soulmateAttrs, soulmateIncomeRatio } from './soulmateRules';

/**
 * Hoisted, because vi.mock is moved above the imports and its factory needs this function by then.
 */
const openView = vi.hoisted(() => vi.fn());
// Both ways of opening share one mock, so no dialog is loaded and calls are counted together.
vi.mock('@/game/view/common/openView', () => ({ openView, openInCity: openView }));

const city = useTestServer();
const { gm } = city;
const { clock, newPlayer, restart } = city;
/**
 * Not a constant: friendOf replaces it, and helpers such as intimacyWith read it at the time of
 * the call.
 */
let re = AppFacade.it.registerProxy(SoulmateProxy);
const DAY = 24 * 3_600_000;
const [PEN, SOCKS] = [210011, 210021];
const [SHEN_YAN, GU_NANFENG] = [1, 2];

beforeAll(loadTablesFromDisk);

/** What takes its time has happened. */
async function aMinuteLater() {
  await gm('clock', 60);
  // Runs what has fallen due by the new time, such as the writing of a letter.
  city.server.world.runErrands();
}

/** Somebody who has that man for a soulmate. */
async function friendOf(soulmate: number, items: Record<number, number> = {}) {
  // Registered before the player is made, so nothing of the last test's soulmates is left in it.
  re = AppFacade.it.registerProxy(SoulmateProxy);
  const player = await newPlayer(items);
  await gm('reach', eOpenRefId.soulmate);
  await gm('soulmate', soulmate, 0);
  return player;
}

const intimacyWith = (soulmate: number) => re.getInfo(soulmate)!.intimacy!;

test('only a soulmate becomes the favourite, and the last chosen is it', async () => {
  await friendOf(GU_NANFENG);
  // All four are listed, and info is there for the befriended one alone.
  expect(re.getSoulmateInfos().map(({ info }) => !!info)).toEqual([false, true, false, false]);
  await expect(re.sendChooseFavorite(SHEN_YAN)).rejects.toThrow();
  await re.sendChooseFavorite(GU_NANFENG);
  await gm('soulmate', SHEN_YAN, 0);
  await re.sendChooseFavorite(SHEN_YAN);
  // The one tip comes from the first attempt, made before Shen Yan was a soulmate; the later
  // choices add none.
  expect([re.favoriteRefId, tips]).toEqual([SHEN_YAN, ['还未解锁该知己']]);
});

test('whoever shows him around keeps to the rules of the chat', async () => {
  await friendOf(SHEN_YAN);
  await gm('reach', eOpenRefId.chat);
  const show = (channel: net.ChatChannel) => re.sendShare(SHEN_YAN, channel, true);
  await expect(show(net.ChatChannel.Guild)).rejects.toThrow();
  // Five in a row pass and the sixth is refused; ten seconds later there is room again.
  for (let i = 0; i < 5; i++) await show(net.ChatChannel.World);
  await expect(show(net.ChatChannel.World)).rejects.toThrow();
  clock.now += 10_000;
  await show(net.ChatChannel.World);
});

test('a greeting a day and gifts bring two closer; levels on the way reward at once', async () => {
  const player = await friendOf(SHEN_YAN, { [PEN]: 3, [SOCKS]: 1 });
  await re.sendDailyTouch(SHEN_YAN);
  expect(intimacyWith(SHEN_YAN)).toMatchObject({ intimacy: 30, level: 2, oldLevel: 1 });
  await expect(re.sendDailyTouch(SHEN_YAN)).rejects.toThrow();
  // Taken after the greeting, so what level 2 may have brought is not counted below.
  const happiness = player.count(Item.THE_KEY_OF_MIND);
  // Three pens bring 80 each; with 20 for the socks and 30 from the greeting that makes 290.
  expect((await re.sendGift(SHEN_YAN, PEN, 3)).intimacyReward).toBe(240);
  expect((await re.sendGift(SHEN_YAN, SOCKS, 1)).intimacyReward).toBe(20);
  expect(intimacyWith(SHEN_YAN)).toMatchObject({ intimacy: 290, level: 4 });
  const { it } = SoulmateIntimacyLevelRefMgr;
  // The third part of the reward string is the amount, and levels 3 and 4 are those that the gifts
  // passed.
  const earned = [3, 4].map(level => Number(it.getSoulmateIntimacyLevelRefById(level)!.reward.split('_')[2]));
  expect(player.count(Item.THE_KEY_OF_MIND) - happiness).toBe(earned[0]! + earned[1]!);
  // The three pens are gone, so even 1 is refused, like the counts that are not positive.
  for (const count of [-1, 0, 1]) await expect(re.sendGift(SHEN_YAN, PEN, count)).rejects.toThrow();
  await expect(re.sendGift(SHEN_YAN, Item.DIAMONDS, 1)).rejects.toThrow();
  clock.now += DAY;
  // Brings the proxy into the new day, where he can be greeted again.
  await re.dealOClock();
  expect(re.getInfo(SHEN_YAN)!.dailyTouch).toBe(false);
});

test('all who came closer on the way are celebrated one after another, once the player is back', async () => {
  await friendOf(SHEN_YAN);
  await gm('soulmate', GU_NANFENG, 0);
  // The mock is shared by the file, and risings in earlier tests may have called it.
  openView.mockClear();
  await re.whileAway(async () => {
    for (const soulmate of [SHEN_YAN, GU_NANFENG]) await re.sendDailyTouch(soulmate);
    expect(openView).not.toHaveBeenCalled();
  });
  // One dialog is opened, for the first to rise; the second waits until takeRise asks for him,
  // after which nothing is left.
  expect(openView.mock.calls.map(([, push]) => push.soulmateRefId)).toEqual([SHEN_YAN]);
  expect([re.takeRise()?.soulmateRefId, re.takeRise()]).toEqual([GU_NANFENG, undefined]);
});

test('whoever goes out meets his soulmates, as often as he has the energy, and no scene twice before the others', async () => {
  const player = await friendOf(SHEN_YAN);
  // With false he goes out once, with true until the energy is spent.
  const [first] = (await re.sendRandomDialog(false)).randomDialog;
  const { randomDialog } = await re.sendRandomDialog(true);
  const scenes = [first!, ...randomDialog].map(({ dialogGroupId }) => dialogGroupId);
  expect(randomDialog).toHaveLength(4);
  // One meeting and then four make five, at 10 each: 50 intimacy, with no energy left.
  expect([player.count(Item.PHYSICAL), intimacyWith(SHEN_YAN).intimacy]).toEqual([0, 50]);
  expect(new Set(scenes).size).toBeGreaterThan(1);
  await expect(re.sendRandomDialog(true)).rejects.toThrow();
});

test('skills open with intimacy, cost 心悦值, and raise the shops that they name', async () => {
  const player = await friendOf(SHEN_YAN);
  // Refused at an intimacy of 0; the same call passes once 120 has been given.
  await expect(re.sendSkillLevelUp(SHEN_YAN, 11)).rejects.toThrow();
  await gm('soulmate', SHEN_YAN, 120);
  const held = player.count(Item.THE_KEY_OF_MIND);
  await re.sendSkillLevelUp(SHEN_YAN, 11);
  expect([re.getInfo(SHEN_YAN)!.skill, held - player.count(Item.THE_KEY_OF_MIND)]).toMatchObject([[{ level: 2 }], 3]);
  const [bookshop, restaurant] = [5, 1].map(shop => re.getIncomeRatio(shop));
  // The skill names shop 5, so shop 1 gains nothing from it.
  expect([bookshop, restaurant]).toEqual([100, 0]);
  // Asks the rule directly, without the server.
  expect(soulmateIncomeRatio([{ skillRefId: 15, level: 3 }], 1)).toBe(60);
});

test('he wears only what he has, and talents are stronger by it', async () => {
  await friendOf(SHEN_YAN);
  const [own, vest] = SoulmateClothingRefMgr.it.getClothesOf(SHEN_YAN);
  const [others] = SoulmateClothingRefMgr.it.getClothesOf(GU_NANFENG);
  // Refused for two reasons: the vest is his but not owned yet, and the other belongs to somebody
  // else.
  for (const { refId } of [vest!, others!]) await expect(re.sendChangeClothing(SHEN_YAN, refId)).rejects.toThrow();
  await gm('item', vest!.refId, 1);
  await re.sendChangeClothing(SHEN_YAN, vest!.refId);
  // Both are reckoned at level 3, so the difference comes from the clothes alone.
  const [worn, before] = [vest!, own!].map(({ refId }) => soulmateAttrs([{ level: 3, clothingRefId: refId }]).attrs);
  expect(worn![1]!.attrNum).toBeGreaterThan(before![1]!.attrNum);
  expect(worn![1]!.tenThousand).toBe(40);
});

test('a letter is read line by line, answered once, and goes on where it was left, after a restart too', async () => {
  const player = await friendOf(SHEN_YAN);
  await gm('soulmate', SHEN_YAN, 900);
  // The intimacy is enough, but the letter takes time to be written.
  expect(re.letters.of(SHEN_YAN)).toEqual([]);
  await aMinuteLater();
  // The letter reaches the proxy by message, so the test waits until it is there.
  await vi.waitFor(() => expect(re.letters.of(SHEN_YAN)).toHaveLength(1));
  const { letterRefId } = re.letters.of(SHEN_YAN)[0]!;
  await re.letters.sendInfo(letterRefId);
  const next = () => nextLines(letterRefId, re.letters.reading!.progressDialogRefId);
  const read = (line: number, isChoice = false) => re.letters.sendRead(SHEN_YAN, letterRefId, line, isChoice);

  const [opening] = next().lines;
  // Any line but the next one is refused, here and again after the answer.
  await expect(read(opening! + 1)).rejects.toThrow();
  await read(opening!);
  while (!next().isChoice) await read(next().lines[0]!);
  // Takes the second answer, so that a reader who falls back to the first would be noticed.
  const [, second] = next().lines;
  await read(second!, true);
  await expect(read(next().lines[0]! + 1)).rejects.toThrow();

  // Worked out before the restart from known values, then compared with what the server still
  // knows after it.
  const written = linesUpTo(letterRefId, second!, [second!]);
  await restart();
  // Tried again until the connection is back.
  await vi.waitFor(() => re.letters.sendInfo(letterRefId));
  const { progressDialogRefId, chooseDialogRefId } = re.letters.reading!;
  expect(linesUpTo(letterRefId, progressDialogRefId, chooseDialogRefId)).toEqual(written);
  expect(written.filter(({ isOwn }) => isOwn)).toHaveLength(1);

  let reward: unknown[] = [];
  const held = player.count(Item.THE_KEY_OF_MIND);
  // Each reading overwrites reward, so after the loop it holds what the last line brought.
  while (!re.letters.reading!.completed) ({ reward } = await read(next().lines[0]!));
  expect(reward).toHaveLength(2);
  expect(player.count(Item.THE_KEY_OF_MIND)).toBeGreaterThan(held);
  await expect(read(second!, true)).rejects.toThrow();

  // The second one is due as well, but he writes one a day.
  await aMinuteLater();
  expect(re.letters.of(SHEN_YAN)).toHaveLength(1);
  await gm('days', 1);
  // The new day must reach the proxy before the second letter is looked for.
  await re.dealOClock();
  expect(re.letters.of(SHEN_YAN)).toHaveLength(2);

  // Read on a later day, it is answered at once.
  await gm('soulmate', SHEN_YAN, 1000);
  await gm('days', 1);
  // The newest letter stands first, so index 0 is now the one not yet read.
  const late = re.letters.of(SHEN_YAN)[0]!.letterRefId;
  await re.letters.sendInfo(late);
  // It brings a vest; who has one gets something else.
  const [, vest] = SoulmateClothingRefMgr.it.getClothesOf(SHEN_YAN);
  await gm('item', vest!.refId, 1);
  const diamonds = player.count(Item.DIAMONDS);
  while (!re.letters.reading!.completed) {
    const { lines, isChoice } = nextLines(late, re.letters.reading!.progressDialogRefId);
    await re.letters.sendRead(SHEN_YAN, late, lines[0]!, isChoice);
  }
  // There is still one vest, and 600 diamonds came in place of a second.
  expect([player.count(vest!.refId), player.count(Item.DIAMONDS) - diamonds]).toEqual([1, 600]);
  await aMinuteLater();
  await vi.waitFor(() => expect(re.letters.of(SHEN_YAN)).toHaveLength(3));
});

test('every letter can be read to its end, whatever is answered', () => {
  for (const soulmate of [1, 2, 3, 4]) {
    for (const { refId } of SoulmateLetterRefMgr.it.getLettersOf(soulmate)) {
      for (const answer of [0, 1]) {
        let [at, steps] = [0, 0];
        // Outside a choice there is one line, so answer 1 falls back to lines[0]. The walk ends
        // when nothing follows; a letter that ran in a circle would keep the test from ending.
        for (let { lines } = nextLines(refId, at); lines.length; { lines } = nextLines(refId, at), steps++)
          at = lines[answer] ?? lines[0]!;
        expect(steps).toBeGreaterThan(2);
      }
    }
  }
});
