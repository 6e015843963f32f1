/*
 * Checks lotteries from the bare rules up to the questions asked before paying. The first tests
 * and the last call pure functions; those between send real commands to a test server or replace
 * the helpers and counts that `askToDraw` relies on. Most start from one small pool and spread it
 * into variants, so the pool itself is never changed. `re` is shared, and a draw begun on it has
 * to be closed by `endDraw` or `tell` before its state reads as finished.
 */
import { CmdCode, net } from '@gen/net';
import { onPool } from '@server/features/wishtree';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { DrawProxy } from './DrawProxy';
import { askToDraw, costOf } from './drawOn';
import { drawPrize, hasAll, oddsOf, type Pool, priceOf } from './drawRules';
import { ownPrize } from './ownPrize';

// No window can open here, so whatever would open one gets an empty function instead.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const server = useTestServer();
const { newPlayer } = server;
AppFacade.it.registerProxy(ExpireTimerProxy);
AppFacade.it.registerProxy(ItemProxy);
/**
 * Not a constant, because a later test registers a fresh proxy in its place, as after a new login.
 */
let re = AppFacade.it.registerProxy(DrawProxy);
beforeAll(loadTablesFromDisk);

const [DRESS, SPARE, TICKET, DIAMONDS] = [310001, 208001, 200114, 100002];
/**
 * The rates add up to 100, so each is also the per cent of a draw that isn't promised. Only the
 * first prize reaches grade 4, so a promised draw can bring nothing else.
 */
const pool: Pool = {
  key: 'test',
  prizes: [
    { refId: 1, reward: `1_${DRESS}_1`, rate: 1, grade: 4, instead: `1_${SPARE}_7` },
    { refId: 2, reward: `1_${SPARE}_1`, rate: 24, grade: 2 },
    { refId: 3, reward: `1_${SPARE}_2`, rate: 75, grade: 1 },
  ],
  price: `1_${DIAMONDS}_120`,
  ticket: TICKET,
  freeHours: 24,
  sure: { grade: 4, within: 30 },
};

test('100000 draws come as the odds say, the promise included', () => {
  const counts = [0, 0, 0];
  let [misses, waited, longest] = [0, 0, 0];
  for (let i = 0; i < 100_000; i++) {
    const drawn = drawPrize(pool, misses);
    misses = drawn.misses;
    counts[drawn.prize.refId - 1]!++;
    waited = drawn.prize.grade >= 4 ? 0 : waited + 1;
    longest = Math.max(longest, waited);
  }
  // After 29 misses `drawsToSure` gives 30 - 29 = 1, and the next draw takes good prizes only.
  // With a chance of 1% a run of 29 is common, so in 100000 draws the limit is reached exactly.
  expect(longest).toBe(29);
  // `overall` is in per cent, so 100000 draws should bring `overall * 1000` of a prize. The dress
  // has 0.01 / (1 - 0.99 ** 30), about 3.84%: some 3840 are expected, and five times the root
  // allows about 310 either way.
  for (const [i, { overall }] of oddsOf(pool).entries())
    expect(Math.abs(counts[i]! - overall * 1000)).toBeLessThan(5 * Math.sqrt(overall * 1000));
  expect(oddsOf(pool).reduce((sum, { overall }) => sum + overall, 0)).toBeCloseTo(100);
});

test('tickets are taken first; without a price only they will do', () => {
  // Four tickets pay for four draws, and the other six cost 6 × 120 = 720 diamonds.
  expect(priceOf(pool, 10, 4)).toBe(`1_${TICKET}_4,1_${DIAMONDS}_720`);
  expect(priceOf(pool, 1, 4)).toBe(`1_${TICKET}_1`);
  // With an empty price nothing counts as missing, so the cell asks for all ten tickets although
  // four are held.
  expect(priceOf({ ...pool, price: '' }, 10, 4)).toBe(`1_${TICKET}_10`);
});

test('what one has already turns into something else; whoever left in the middle sees what came, once', async () => {
  const player = await newPlayer({ [TICKET]: 2 });
  // With one prize left the outcome is certain, whatever chance does.
  const dresses = { ...pool, prizes: pool.prizes.slice(0, 1) };
  onPool(1, { fnId: eOpenRefId.welfare, pool: () => dresses });
  const wish = (costType: net.WishTreeCostType) => player.client.send(CmdCode.WishTree, { refId: 1, costType });
  re.beginDraw(pool.key);
  expect((await wish(OnceSummon)).reward).toMatchObject([{ itemRefId: DRESS }]);
  expect(hasAll(dresses, player.count)).toBe(true);
  // The dress came with the first draw, so this one brings its `instead`: seven spares.
  expect((await wish(FreeSummon)).reward).toMatchObject([{ itemRefId: SPARE, count: 7 }]);
  // `freeHours` is 24, so a second free draw right after the first is refused.
  await expect(wish(FreeSummon)).rejects.toThrow();
  // Of two tickets the first draw took one; the free draw took none.
  expect([re.isFree(dresses), player.count(TICKET)]).toEqual([false, 1]);
  // The newest comes first, which is why `drawOn` reverses what it gets from `getDrawn`.
  const brought = [`1_${SPARE}_7`, `1_${DRESS}_1`];
  expect(re.missed.map(({ reward }) => reward)).toEqual(brought);
  // A new proxy remembers nothing, so the same list can only come from the server's answer to
  // `DrawInfo`.
  re = AppFacade.it.registerProxy(DrawProxy);
  re.getInitReqFns().fn(await player.client.send(CmdCode.DrawInfo));
  expect(re.missed.map(({ reward }) => reward)).toEqual(brought);
  re.endDraw();
  expect(re.missed).toEqual([]);
});

test('others read of great prizes; residents draw some, too', async () => {
  const lucky = await newPlayer({ [TICKET]: 1 });
  const dresses = { ...pool, key: 'news', prizes: pool.prizes.slice(0, 1) };
  onPool(1, { fnId: eOpenRefId.welfare, pool: () => dresses });
  await lucky.client.send(CmdCode.WishTree, { refId: 1, costType: OnceSummon });
  await newPlayer();
  // The entry names the winner, though another player has joined since.
  expect(await re.sendNews('news')).toMatchObject([{ playerName: lucky.saved.nickname, reward: `1_${DRESS}_1` }]);
  settle(server.server.world, 80);
  // No test draws under this key, so what is read here comes from the residents. Their draws are
  // random, hence no exact count.
  expect((await re.sendNews('wish1')).length).toBeGreaterThan(0);
});

test('nobody hears of a draw before its moment is over', async () => {
  const player = await newPlayer({ [TICKET]: 1 });
  const heard = vi.fn();
  EventCenter.ED.on(CmdCode.DrawBc, null, heard);
  re.beginDraw(pool.key);
  await player.client.send(CmdCode.WishTree, { refId: 1, costType: OnceSummon });
  // The answer has arrived, yet the news is still held back; `tell` lets it out, and `drawOn`
  // calls that in its `finally`.
  expect([re.isDrawing, heard.mock.calls.length]).toEqual([true, 0]);
  re.tell();
  expect([re.isDrawing, heard.mock.calls.length]).toEqual([false, 1]);
});

test('whoever has it all is told before he pays, once; diamonds stand for tickets after a question', async () => {
  // Both questions are answered with yes at once, so only the number of times they are asked
  // matters.
  const question = vi.spyOn(UIHelper, 'showConfirmView').mockImplementation((_, confirm) => void confirm?.() as never);
  const price = vi.spyOn(UIHelper, 'showBuyPackConfirmView').mockImplementation((_, __, confirm) => confirm() as never);
  // The dress is the only prize with an `instead`, so holding it is enough for `hasAll`.
  const held: Record<number, number> = { [DRESS]: 1, [TICKET]: 4, [DIAMONDS]: 5000 };
  vi.spyOn(ItemProxy.re, 'getCount').mockImplementation(id => held[id] ?? 0);
  const stage = { pool, code: CmdCode.WishTree, send: vi.fn() };
  const pay = vi.fn();
  // The pool's key is remembered after the first yes, so that question comes once; the price is
  // asked both times, as six tickets are missing each time.
  for (let i = 0; i < 2; i++) askToDraw(stage, TenSummon, undefined, pay);
  expect([question.mock.calls.length, price.mock.calls.length, pay.mock.calls.length]).toEqual([1, 2, 2]);
  expect(price.mock.calls[0]![1]).toBe(`1_${DIAMONDS}_720`);
  // 700 is less than the 720 needed, so the draw stops before any question and `pay` stays at two
  // calls.
  held[DIAMONDS] = 700;
  askToDraw(stage, TenSummon, undefined, pay);
  expect(pay).toHaveBeenCalledTimes(2);
});

test('diamonds make up for so many tickets a day: the button names them, and the player reads how many are left', () => {
  const tell = vi.spyOn(UIHelper, 'showTips').mockImplementation(() => undefined as never);
  vi.spyOn(ItemProxy.re, 'getCount').mockImplementation(id => (id === TICKET ? 3 : 5000));
  const ways = vi.spyOn(UIHelper, 'showItemGetWay').mockImplementation(() => undefined as never);
  const left = vi.spyOn(re, 'getTicketsLeft');
  const priceOfTen = () => costOf({ pool }, TenSummon).map(({ itemRefId, count }) => [itemRefId, count]);
  // Seven are missing and seven may still be bought: the limit itself is allowed, and 7 × 120 =
  // 840.
  left.mockReturnValue(7);
  expect(priceOfTen()).toEqual([
    [TICKET, 3],
    [DIAMONDS, 840],
  ]);
  // With fewer left than the seven missing, the price is dropped altogether rather than used for a
  // part, and the button asks for ten tickets.
  for (const count of [5, 0]) {
    left.mockReturnValue(count);
    expect(priceOfTen()).toEqual([[TICKET, 10]]);
    askToDraw({ pool, code: CmdCode.WishTree, send: vi.fn() }, TenSummon);
    expect(ways.mock.lastCall![0].itemRefId).toBe(TICKET);
  }
  expect(tell.mock.calls.map(([text]) => text)).toEqual([
    expect.stringContaining('不够，今天用钻石还能补5次'),
    expect.stringContaining('不够，今天用钻石补的够多了'),
  ]);
});

test('of her suit and his a man sees his own, and the one that came where he had the other', () => {
  const [hers, his, rest] = ['20_508041_1', '20_508075_1', `1_${DIAMONDS}_750`];
  GlobalData.player.gender = net.CmdGenderEnum.MALE;
  // With both suits in the cell a man gets the second. With one suit there is no second, so the
  // first item stands for the prize, even when it is hers.
  const seen = [`${hers},${his}`, `${his},${rest}`, `${hers},${rest}`].map(cell => ownPrize(cell).itemRefId);
  expect(seen).toEqual([508075, 508075, 508041]);
});
