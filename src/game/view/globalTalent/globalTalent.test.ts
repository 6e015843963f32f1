/*
 * Plays the feature against a test server: visits and their boxes, bought visits, and a city that
 * rises. Each test starts with traveller, which registers the proxy, makes a player with known
 * amounts of postcards and diamonds and then opens the feature. The expected numbers below follow
 * from those amounts and from globalTalentRules.
 */
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { AppFacade } from '@/qj/facade/AppFacade';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { openBoxes } from './globalTalentCtrl';
import { VISIT_EXP } from './globalTalentRules';

/** Its screens. */
const openView = vi.hoisted(() => vi.fn());
// Vitest moves this call above the imports, so the spy has to come from vi.hoisted to exist by
// then.
vi.mock('@/game/view/common/openView', () => ({ openView }));

const { clock, gm, newPlayer } = useTestServer();
let re = AppFacade.it.registerProxy(GlobalTalentProxy);
const DAY = 24 * 3_600_000;
const PARTNER = 300019;
const MIRROR_MAKER = 300101;

beforeAll(loadTablesFromDisk);

/**
 * Gives re a new value, so tests must read it after this call and not keep an older one.
 */
async function traveller() {
  re = AppFacade.it.registerProxy(GlobalTalentProxy);
  const player = await newPlayer({ [Item.POSTCARD]: 50, [Item.DIAMONDS]: 1000 });
  await gm('reach', eOpenRefId.globalTalent);
  return player;
}

test('cities open with the level; friendship grows by visits and brings boxes', async () => {
  const player = await traveller();
  expect([re.getCity(1)?.level, re.getCity(4)]).toEqual([1, undefined]);
  expect(re.getTalentList()).toHaveLength(12);
  await re.sendGlobalTalentGift(PARTNER);
  expect(player.count(fragmentOf(PARTNER))).toBe(1);
  expect(openBoxes(PARTNER)).toEqual([]);
  await re.sendGlobalTalentGift(PARTNER);
  const { cityRefId } = GlobalTalentRefMgr.it.getGlobalTalentRefById(PARTNER)!;
  expect(re.getCity(cityRefId)!.exp).toBe(2 * VISIT_EXP);
  // One visit was not enough. Two add 2 × VISIT_INTIMACY = 20, which reaches level 2.
  expect(openBoxes(PARTNER).map(({ refId }) => refId)).toEqual([2]);
  await expect(re.sendLevelReward(PARTNER, 3)).rejects.toThrow();
  await re.sendLevelReward(PARTNER, 2);
  await expect(re.sendLevelReward(PARTNER, 2)).rejects.toThrow();
  expect(openBoxes(PARTNER)).toEqual([]);
  await expect(re.sendGlobalTalentGift(PARTNER)).rejects.toThrow();
  // One tip for each refusal, in order: level 3 is not reached, level 2 was taken already, and the
  // third visit has no count left.
  expect(tips).toEqual(['未达到领取条件', '已领取奖励', '拜访次数不足']);
  // The clock has to move before dealOClock, which then brings the visits of the new day.
  clock.now += DAY;
  await re.dealOClock();
  expect(re.getTalent(PARTNER)!.giftVO).toMatchObject({ giftCount: 2, buyGiftCount: 0 });
});

test('visits can be bought up to the limit', async () => {
  const player = await traveller();
  const before = player.count(Item.DIAMONDS);
  await re.sendGlobalTalentBuyGiftStrength(MIRROR_MAKER);
  await re.sendGlobalTalentBuyGiftStrength(MIRROR_MAKER);
  await expect(re.sendGlobalTalentBuyGiftStrength(MIRROR_MAKER)).rejects.toThrow();
  // Both purchases together; the refused third one costs nothing.
  expect(before - player.count(Item.DIAMONDS)).toBe(110);
  expect(re.getTalent(MIRROR_MAKER)!.giftVO).toMatchObject({ giftCount: 4, buyGiftCount: 2 });
});

test('a city that rises is told with all who live there', async () => {
  const player = await traveller();
  for (let walk = 0; walk < 7; walk++) await re.sendOpera(2);
  // Seven walks give 7 × WALK_EXP = 21. Level 1 takes 20 of them, so 1 is left over at level 2.
  expect(re.getCity(2)).toMatchObject({ level: 2, exp: 1 });
  expect(openView).toHaveBeenCalledOnce();
  // Nobody was visited here, so the 10 are the CITY_INTIMACY of the rise.
  expect(re.getTalent(MIRROR_MAKER)!.levelVO!.intimacy).toBe(10);
  // Each walk takes one postcard: 50 - 7 = 43.
  expect(player.count(Item.POSTCARD)).toBe(43);
});
