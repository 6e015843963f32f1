/*
 * Checks recruiting from the rules up to the proxy, against a test server with a clock that the
 * tests move by hand. The first two tests work on the rules and the draw function alone; the
 * others send commands through one proxy that they all share, each with a fresh player. Refusals
 * are checked twice over: the promise must reject, and the tip that the player reads must be the
 * right one.
 */
import { net } from '@gen/net';
import { drawTalent } from '@server/features/talentRecruit';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { orderOf, readDrawn } from './drawn';
import { candidates, overallRatesOf, ratesOf, recruitRef, WISHES } from './recruitRules';
import { TalentRecruitProxy } from './TalentRecruitProxy';

const { TypeTicket, TypePoint } = TalentRecruitProxy;
const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { clock, newPlayer } = useTestServer();
const re = AppFacade.it.registerProxy(TalentRecruitProxy);
AppFacade.it.registerProxy(ItemProxy);

beforeAll(loadTablesFromDisk);

/**
 * The proxy outlives the single test, so it is brought up to date only after the new player has
 * his items and level.
 */
async function visitor(items: Record<number, number> = {}, level = 8) {
  const player = await newPlayer(items);
  await player.gm('level', level);
  await re.dealOClock();
  return player;
}

test.each([TypeTicket, TypePoint])('100000 draws of kind %i come as the screen says', type => {
  const WISHED = 300016;
  // One object serves all the draws, because the promise depends on misses that carry over from
  // draw to draw.
  const recruiting = { freeTime: 0, misses: [0, 0], wishIds: [WISHED] };
  const { sureOrder, sureWithin } = recruitRef(type);
  const counts = new Map<number, number>();
  let [waited, longest] = [0, 0];
  for (let i = 0; i < 100_000; i++) {
    const refId = drawTalent({ level: 60, talents: {}, recruiting }, type);
    counts.set(refId, (counts.get(refId) ?? 0) + 1);
    // Counts draws in a row below the promised grade; a hit sets it back to 0.
    waited = TalentRefMgr.it.getTalentRefById(refId)!.order >= sureOrder ? 0 : waited + 1;
    longest = Math.max(longest, waited);
  }
  // If the promise is kept within 10 draws, at most 9 misses can come in a row. Equality also
  // demands that this worst case really turns up in the run.
  expect(longest).toBe(sureWithin - 1);
  const people = TalentRefMgr.it.getAllRefs();
  for (const [i, rate] of overallRatesOf(type).entries()) {
    const grade = people.filter(({ order }) => order === i + 1);
    // Rates are per cent, so 100000 draws should bring rate * 1000 of a grade. At 5 per cent that
    // is 5000, and the count may be off by 5 * √5000 + 5, about 359.
    const drawn = grade.reduce((sum, { refId }) => sum + (counts.get(refId) ?? 0), 0);
    // Five times what chance alone would do.
    expect(Math.abs(drawn - rate * 1000)).toBeLessThan(5 * Math.sqrt(rate * 1000) + 5);
  }
  expect(ratesOf(type).reduce((sum, rate) => sum + rate)).toBeCloseTo(100);
  expect(overallRatesOf(type).reduce((sum, rate) => sum + rate)).toBeCloseTo(100);
});

test('neighbours come one after the other; a partner who is here already comes again', () => {
  const LAST = 300060;
  const ids = (level: number, known: number[] = []) => candidates(level, known).map(({ refId }) => refId);
  expect(ids(1).length).toBeGreaterThan(WISHES);
  // Level 160 is the exact threshold of the last one: missing at 159, there at 160, and there at
  // level 1 if already known.
  expect(ids(159)).not.toContain(LAST);
  expect(ids(1, [LAST])).toContain(LAST);
  expect(ids(160)).toHaveLength(TalentRefMgr.it.getAllRefs().length);
});

test('a beginner has his first star after the free draw and ten tickets', async () => {
  const player = await visitor({ [Item.ZhaoMuQuan]: 10 }, 3);
  expect([re.hasFreeLottery(), re.hasTenTicket(), re.getDrawsToSure(TypeTicket)]).toEqual([true, true, 10]);
  const first = await re.sendTalentRecruit(TypeTicket, FreeSummon);
  const { reward } = await re.sendTalentRecruit(TypeTicket, TenSummon);
  const drawn = [...first.reward, ...reward].map(readDrawn);
  expect(drawn).toHaveLength(11);
  // Eleven draws are more than the ten within which the promise falls due, so this holds whatever
  // chance does.
  expect(Math.max(...drawn.map(orderOf))).toBeGreaterThanOrEqual(4);
  expect(player.count(Item.ZhaoMuQuan)).toBe(0);
  // The free draw has been used and the tickets are at 0, so both kinds fail, each with its own
  // tip in this order.
  await expect(re.sendTalentRecruit(TypeTicket, FreeSummon)).rejects.toThrow();
  await expect(re.sendTalentRecruit(TypeTicket, OnceSummon)).rejects.toThrow();
  expect(tips).toEqual(['免费招募还没准备好', '道具不足']);
  // Eight hours, the same span as FREE_EVERY_MS, bring the next free draw.
  clock.now += 8 * 3_600_000;
  expect((await re.sendTalentRecruit(TypeTicket, FreeSummon)).reward).toHaveLength(1);
});

test('diamonds make up for tickets, nothing for points', async () => {
  const player = await visitor({ [Item.ZhaoMuQuan]: 4, [Item.DIAMONDS]: 1000, [Item.FriendNum]: 250 });
  const before = player.count(Item.DIAMONDS);
  await re.sendTalentRecruit(TypeTicket, TenSummon);
  // Four tickets are used up and the six missing ones cost 120 diamonds each, 720 in all.
  expect([player.count(Item.ZhaoMuQuan), before - player.count(Item.DIAMONDS)]).toEqual([0, 720]);
  await re.sendTalentRecruit(TypePoint, OnceSummon);
  await expect(re.sendTalentRecruit(TypePoint, TenSummon)).rejects.toThrow();
  // One draw took 100 of 250 points; the refused ten draws must leave the other 150 alone.
  expect(player.count(Item.FriendNum)).toBe(150);
});

test('from the second day on diamonds make up for ten tickets a day', async () => {
  const player = await visitor({ [Item.DIAMONDS]: 9000 });
  for (let i = 0; i < 2; i++) await re.sendTalentRecruit(TypeTicket, TenSummon);
  clock.now += 24 * 3_600_000;
  await re.sendTalentRecruit(TypeTicket, TenSummon);
  await expect(re.sendTalentRecruit(TypeTicket, OnceSummon)).rejects.toThrow();
  // Twenty tickets on the first day and ten on the second make 30 * 120 = 3600 diamonds, so 5400
  // of 9000 remain. Plenty of diamonds are left, which shows that the refusal comes from the daily
  // limit.
  expect([re.ticketsLeft, player.count(Item.DIAMONDS), tips.at(-1)]).toEqual([0, 5400, '今天用钻石补的够多了']);
});

test('two wishes; who came today stays until tomorrow', async () => {
  const player = await visitor();
  await re.sendWish(300015, true);
  expect(re.isSetAllWishList()).toBe(false);
  await re.sendWish(300016, true);
  expect(re.isSetAllWishList()).toBe(true);
  // sendWish is called directly, without the checks that addWish makes on the screen, so the
  // refusal has to come from further down.
  await expect(re.sendWish(300019, true)).rejects.toThrow();
  // The saved type does not declare this field, hence the cast. Writing into it stands in for a
  // lucky draw of 300015.
  const { recruitedToday } = player.saved as typeof player.saved & { recruitedToday: { recruitedIds: number[] } };
  recruitedToday.recruitedIds.push(300015);
  await expect(re.sendWish(300015, false)).rejects.toThrow();
  expect(tips).toEqual(['已经有两名心愿伙伴啦', '已招募的心愿伙伴当日无法移除']);
  clock.now += 24 * 3_600_000;
  await re.sendWish(300015, false);
  expect(re.wishIds).toEqual([300016]);
});
