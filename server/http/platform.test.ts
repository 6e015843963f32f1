import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { deliveries, placeOrder } from '../features/platform';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;

const city = useTestServer();

async function call(service: string, fields: Record<string, string | number>) {
  const body = new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));
  return (await fetch(`${city.url.replace('ws', 'http')}/service/${service}`, { method: 'POST', body })).json();
}

const sessionOf = ({ id, saved }: Awaited<ReturnType<typeof city.newPlayer>>) => ({
  serverId: 1,
  playerId: id,
  sessionId: saved.sessionId,
});

test('an order is delivered once, and only to the one who placed it', async () => {
  const me = await city.newPlayer();
  const other = sessionOf(await city.newPlayer({}, new NetClient()));
  deliveries.set(net.CmdPayType.Diamond, player => player.grant(DIAMONDS, 60));
  let gameOrderId = '';
  city.server.world.change(me.saved, () => {
    gameOrderId = placeOrder(me.saved, { payType: net.CmdPayType.Diamond, productId: 1, price: 6, param: '' });
  });
  const mine = sessionOf(me);
  const answers = [];
  for (const who of [other, { ...mine, sessionId: '' }, mine, mine])
    answers.push(await call('pay', { ...who, gameOrderId }));
  expect(answers.map(({ fault }) => !fault)).toEqual([false, false, true, false]);
  expect(me.count(DIAMONDS)).toBe(60);
});

test('an ad counts when it ran to its end', async () => {
  const me = await city.newPlayer();
  const mine = sessionOf(me);
  const watch = async (seconds: number) => {
    await call('adBegin', mine);
    city.clock.now += seconds * 1000;
    return !(await call('adEnd', mine)).fault;
  };
  expect([await watch(3), await watch(8), !(await call('adEnd', mine)).fault]).toEqual([false, true, false]);
  await NetClient.it.send(CmdCode.AdWatch);
  NetClient.it.send(CmdCode.AdWatch);
  await NetClient.it.send(CmdCode.HeartBeat);
  expect(tips).toHaveLength(1);
});
