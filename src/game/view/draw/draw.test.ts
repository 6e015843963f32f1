import { CmdCode, net } from '@gen/net';
import { onPool } from '@server/features/wishTree';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { DrawProxy } from './DrawProxy';
import { drawPrize, hasAll, oddsOf, type Pool, priceOf } from './drawRules';

const { FreeSummon, OnceSummon } = net.WishTreeCostType;
const { newPlayer } = useTestServer();
AppFacade.it.registerProxy(ExpireTimerProxy);
const re = AppFacade.it.registerProxy(DrawProxy);
beforeAll(loadTablesFromDisk);

const [DRESS, SPARE, TICKET, DIAMONDS] = [310001, 208001, 200114, 100002];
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
  expect(longest).toBe(29);
  for (const [i, { overall }] of oddsOf(pool).entries())
    expect(Math.abs(counts[i]! - overall * 1000)).toBeLessThan(5 * Math.sqrt(overall * 1000));
  expect(oddsOf(pool).reduce((sum, { overall }) => sum + overall, 0)).toBeCloseTo(100);
});

test('tickets are taken first; without a price only they will do', () => {
  expect(priceOf(pool, 10, 4)).toBe(`1_${TICKET}_4,1_${DIAMONDS}_720`);
  expect(priceOf(pool, 1, 4)).toBe(`1_${TICKET}_1`);
  expect(priceOf({ ...pool, price: '' }, 10, 4)).toBe(`1_${TICKET}_10`);
});

test('what one has already turns into something else; whoever left in the middle sees what came, once', async () => {
  const player = await newPlayer({ [TICKET]: 2 });
  const dresses = { ...pool, prizes: pool.prizes.slice(0, 1) };
  onPool(1, { fnId: eOpenRefId.welfare, pool: () => dresses });
  const wish = (costType: net.WishTreeCostType) => player.client.send(CmdCode.WishTree, { refId: 1, costType });
  re.beginDraw(pool.key);
  expect((await wish(OnceSummon)).reward).toMatchObject([{ itemRefId: DRESS }]);
  expect(hasAll(dresses, player.count)).toBe(true);
  expect((await wish(FreeSummon)).reward).toMatchObject([{ itemRefId: SPARE, count: 7 }]);
  await expect(wish(FreeSummon)).rejects.toThrow();
  expect([re.isFree(dresses), player.count(TICKET)]).toEqual([false, 1]);
  const brought = [`1_${SPARE}_7`, `1_${DRESS}_1`];
  expect(re.missed.map(({ reward }) => reward)).toEqual(brought);
  re.clear();
  re.getInitReqFns().fn(await player.client.send(CmdCode.DrawInfo));
  expect(re.missed.map(({ reward }) => reward)).toEqual(brought);
  re.endDraw();
  expect(re.missed).toEqual([]);
});
