/*
 * Plays trips, robberies and raids through the client's proxy against a test server, and looks
 * into the server's saved records or changes them to set a scene. owner makes a player with people
 * to send, load gives a trip a known number of coins, and pass moves the time. owner also replaces
 * re with a newly registered proxy, so a test that uses re has to call it first.
 */
import { CmdCode, net } from '@gen/net';
import { squadOf } from '@server/battle/teams';
import { endOf, type Workshop } from '@server/superFactory/workshops';
import { tips, useTestServer } from '@server/testing';
import { neighboursOf } from '@server/towns';
import { beforeAll, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CREW, lossOf, lossPercent } from './factoryRules';
import { SuperFactoryProxy } from './SuperFactoryProxy';

const { canReceived, free, producing } = net.SuperFactoryState;
const { canPlunder, finish, success } = net.SuperFactoryPlunderState;
const HOUR = 3600_000;
const DAY = 24 * HOUR;
const LAMP = 3;
const { clock, newPlayer } = useTestServer();
AppFacade.it.registerProxy(ItemProxy);
AppFacade.it.registerProxy(TalentProxy);
let re = AppFacade.it.registerProxy(SuperFactoryProxy);

beforeAll(loadTablesFromDisk);

async function owner(client = NetClient.it) {
  const player = await newPlayer({}, client);
  const { gm } = player;
  await gm('level', 113);
  await gm('item', Item.DIAMONDS, 1000);
  // The talents have to be fetched before their ids can be read below.
  await TalentProxy.re.sendTalentList();
  re = AppFacade.it.registerProxy(SuperFactoryProxy);
  await re.sendInfo();
  const saved = player.saved;
  const people = TalentProxy.re.getTalentRefIds();
  // crew and others share nobody: with five to a crew they are the talents 0 to 4 and 5 to 9.
  return Object.assign(player, { gm, owner: saved, crew: people.slice(0, CREW), others: people.slice(CREW, 2 * CREW) });
}
const coinsOf = (reward: readonly net.ICmdItemVO[]) =>
  reward.filter(({ itemRefId }) => itemRefId === Item.DOLLAR).reduce((sum, { count }) => sum + count!, 0);
/** A new player has no shops yet, so what his trips bring is given here. */
const load = (shop: Workshop) => {
  // The second item of the load serves as the pattern, and the whole load becomes this one pile,
  // so coins can be counted exactly.
  shop.goods = [{ ...shop.goods[1]!, itemRefId: Item.DOLLAR, count: 98765 }];
  return 98765;
};
/**
 * Both clocks have to move: the server judges by its own, and the proxy tells the end of a trip by
 * serverTime without a new request.
 */
const pass = (ms: number) => {
  clock.now += ms;
  TimerUtils.serverTime = clock.now;
};

test('five partners go on a trip, are busy everywhere else, and bring what was told', async () => {
  const player = await owner();
  expect(re.workshops.map(({ state }) => state)).toEqual([free, free]);
  // Four people are too few, and the third workshop is not among the two that this player has.
  await expect(re.sendStart(1, player.crew.slice(1), LAMP)).rejects.toThrow();
  await expect(re.sendStart(3, player.crew, LAMP)).rejects.toThrow();
  await re.sendStart(1, player.crew, LAMP);
  // Without raids nothing is taken on the way, so the reward can be compared with the goods as
  // they stand now.
  player.owner.workshops[1]!.raids = [];
  TimerUtils.serverTime = clock.now;
  expect([dutyOf(player.crew[0]!), dutyOf(player.others[0]!)]).toEqual(['采购中', undefined]);
  // Neither can a crew on a trip start in another workshop, nor can a busy workshop take other
  // people.
  await expect(re.sendStart(2, player.crew, LAMP)).rejects.toThrow();
  await expect(re.sendStart(1, player.others, LAMP)).rejects.toThrow();
  await expect(re.sendComplete(1)).rejects.toThrow();
  // Goods with a count of 0 are left out, as the reward does not list them.
  const goods = player.owner.workshops[1]!.goods.filter(({ count }) => count).map(({ itemRefId, count }) => [
    itemRefId,
    count,
  ]);
  pass(6 * HOUR);
  // The crew is free for other duties as soon as the time is over, even before the goods are
  // collected.
  expect([re.getState(re.getWorkshop(1)!), dutyOf(player.crew[0]!)]).toEqual([canReceived, undefined]);
  const { reward, info } = await re.sendComplete(1);
  expect(reward.map(({ itemRefId, count }) => [itemRefId, count])).toEqual(goods);
  // After the harvest the product and the crew stay on record, though the workshop is free.
  expect([info.state, info.productId, info.talentRefId]).toEqual([free, LAMP, player.crew]);
  await expect(re.sendComplete(1)).rejects.toThrow();
  expect(tips).toContain('需要派遣5个伙伴才能出发采购');
});

test('haste is paid by the hour, three times a day, and not when they are home already', async () => {
  const player = await owner();
  await re.sendStart(1, player.crew, LAMP);
  pass(3.5 * HOUR);
  await re.sendComplete(1, true);
  // At most 2.5 hours are left of the trip, and three are charged: 3 × 15 = 45 of the 1000
  // diamonds.
  expect(player.count(Item.DIAMONDS)).toBe(1000 - 3 * 15);
  await re.sendStart(1, player.crew, LAMP);
  pass(6 * HOUR);
  await re.sendComplete(1, true);
  // The trip is over already, so the same request for haste costs nothing more.
  expect(player.count(Item.DIAMONDS)).toBe(1000 - 3 * 15);
  const hurry = async () => {
    await re.sendStart(1, player.crew, LAMP);
    await re.sendComplete(1, true);
  };
  // It is another day by now.
  await re.sendInfo();
  // The count starts at 3 again, although haste was used before; each paid return then takes one.
  const left = [re.hurriesLeft];
  for (let i = 0; i < 3; i++) {
    await hurry();
    left.push(re.hurriesLeft);
  }
  expect(left).toEqual([3, 2, 1, 0]);
  await expect(hurry()).rejects.toThrow();
  // hurry sends two requests; the tip shows that the haste was refused, not the start.
  expect(tips.at(-1)).toBe('今天催得够多了，让他们好好走完这趟');
});

test('who is away for three days is robbed a little, and finds the rest to the coin', async () => {
  const player = await owner();
  await re.sendStart(1, player.crew, LAMP);
  const shop = player.owner.workshops[1]!;
  // The last of these moments comes after 98 minutes, well within the three days, yet no more than
  // three robberies are to count.
  const raids = Array.from({ length: 99 }, (_, i) => clock.now + i * 60_000);
  shop.raids = raids;
  const whole = load(shop);
  pass(3 * DAY);
  // As strong as most of those who could lie in wait for them.
  const match = neighboursOf(player.saved)
    .map(({ power }) => power)
    .sort((a, b) => a - b)[100]!;
  // The crew's power is reckoned anew after every 10 levels, until it reaches the 101st weakest
  // neighbour; there have to be more than 100 of them.
  while (squadOf(player.saved, player.crew).player.power < match)
    for (const id of player.crew) player.owner.talents[id]!.level += 10;
  await re.sendInfo();
  const { plunderedCount, plunderName } = re.getWorkshop(1)!;
  expect(plunderedCount).toBe(3);
  expect(new Set(plunderName).size).toBe(plunderedCount);
  const { reward } = await re.sendComplete(1);
  // Every robber takes his share of the whole load, not of what the one before him left.
  expect(coinsOf(reward)).toBe(whole - plunderedCount * lossOf(whole));
});

test('plunder and harvest at the same moment add up', async () => {
  // The victim has a client of its own and sends bare commands, because the proxies serve the
  // raider on the shared client.
  const victim = await newPlayer({}, new NetClient());
  await victim.gm('level', 110);
  const talentRefId = Object.keys(victim.saved.talents).map(Number).slice(0, CREW);
  await victim.client.send(CmdCode.SuperFactoryStart, { refId: 1, talentRefId, productId: LAMP });
  const shop = victim.saved.workshops[1]!;
  shop.raids = [];
  const whole = load(shop);
  const raider = await owner();
  const robber = raider.saved;
  const { productId, startTime } = shop;
  const target = { ownerId: victim.id, refId: 1, productId, startTime, isDone: false };
  // Both targets are the same shop, so one can be robbed while the other shows what becomes of an
  // untouched cart. The road is not due for a day, so the server keeps them.
  Object.assign(robber.plunderRoad, { targets: [target, { ...target }], renewAt: clock.now + DAY });
  // Five additions are allowed, and the sixth is refused.
  for (let i = 0; i < 5; i++) await re.sendAddAtk();
  await expect(re.sendAddAtk()).rejects.toThrow();
  await re.sendPlunderList();
  expect(re.targets.map(({ state }) => state)).toEqual([canPlunder, canPlunder]);
  const coins = raider.count(Item.DOLLAR);
  let taken = 0;
  const told = vi.fn();
  victim.client.on(CmdCode.SuperFactoryBc, victim, ({ info }) => told(info[0]!.plunderName));
  // A fight may be lost, so two crews try up to twice each, and the first victory ends the loop.
  for (const people of [raider.crew, raider.crew, raider.others, raider.others]) {
    const { result, reward } = await re.sendPlunder(0, people);
    taken = coinsOf(reward);
    if (result.isVictory) break;
  }
  expect([taken, re.targets[0]!.state]).toEqual([lossOf(whole), success]);
  expect(raider.count(Item.DOLLAR) - coins).toBeGreaterThanOrEqual(taken);
  expect(shop.raiders.map(one => one.playerId)).toEqual([raider.owner.playerId]);
  // The time moves exactly to the end of the trip, and at that very moment the second target can
  // no longer be plundered.
  pass(endOf(shop) - clock.now);
  await re.sendPlunderList();
  expect(re.targets[1]!.state).toBe(finish);
  const reply = await victim.client.send(CmdCode.SuperFactoryComplete, { refId: 1, fastComplete: false });
  // The victim was told once, and the list of names held the robber alone.
  expect(told.mock.calls).toEqual([[[robber.nickname]]]);
  // What the victim gets and what the raider took make up the whole load, so no coin is lost or
  // made by rounding.
  expect(coinsOf(reply.reward) + taken).toBe(whole);
});

test('on the road there are always four carts; partners get tired and rested', async () => {
  const player = await owner();
  await re.sendPlunderList();
  expect(re.targets.map(({ state }) => state)).toEqual(Array(4).fill(canPlunder));
  expect(re.targets.every(({ name, power, reward }) => name && power && reward.length)).toBe(true);
  const [id] = player.crew as [number];
  await expect(re.sendPlunder(0, player.crew.slice(1))).rejects.toThrow();
  // The cart is looked up at each call, because one that has been robbed can no longer be chosen.
  const send = async () =>
    re.sendPlunder(
      re.targets.findIndex(({ state }) => state === canPlunder),
      player.crew,
    );
  await send();
  await send();
  // Two raids use up a partner's strength, so the same crew is refused a third time.
  expect(re.getPlunderCount(id)!.surplusCount).toBe(0);
  await expect(send()).rejects.toThrow();
  await re.sendPlunderBuyCount(id);
  // The rest cost 10 of the 1000 diamonds and brought both raids back; somebody with full strength
  // cannot buy another.
  expect([re.getPlunderCount(id)!.surplusCount, player.count(Item.DIAMONDS)]).toEqual([2, 990]);
  await expect(re.sendPlunderBuyCount(id)).rejects.toThrow();
  await re.sendStart(1, player.crew, LAMP);
  await expect(re.sendPlunder(0, player.crew)).rejects.toThrow();
  // With false the road can be renewed once; directly after that only true gets through.
  await re.sendPlunderRefresh(false);
  await expect(re.sendPlunderRefresh(false)).rejects.toThrow();
  await re.sendPlunderRefresh(true);
  // Four hours give strength back to a partner for whom nothing was paid, while the crew's trip is
  // still under way.
  pass(4 * HOUR);
  await re.sendPlunderList();
  expect(re.getPlunderCount(player.crew[1]!)!.surplusCount).toBe(2);
  expect(re.getState(re.getWorkshop(1)!)).toBe(producing);
});

test('who looks for long lies in wait for those he sees, not for others who have come by since', async () => {
  const player = await owner();
  await re.sendPlunderList();
  const { plunderRoad } = player.saved;
  // A copy is kept, so changes to the saved targets cannot reach what is expected below.
  const seen = structuredClone(plunderRoad.targets);
  // The road is due for renewal from now on, but a raid by index must still meet the cart the
  // player was shown.
  plunderRoad.renewAt = clock.now;
  const { result } = await NetClient.it.send(CmdCode.SuperFactoryPlunder, { index: 0, talentRefId: player.crew });
  expect(plunderRoad.targets).toEqual([{ ...seen[0], isDone: result.isVictory }, ...seen.slice(1)]);
  // Asking for the list is what renews the road and sets the next time.
  await re.sendPlunderList();
  expect(plunderRoad.renewAt).toBeGreaterThan(clock.now);
});

test('losses are told in whole per cent, rounded down', () => {
  const share = vi.spyOn(GameUtil, 'getConstantRefNumber');
  // The constant counts ten-thousandths: 250 is 2.5 per cent and is told as 2, and 99 is told as
  // 0.
  const percents = [99, 199, 250, 800].map(value => {
    share.mockReturnValue(value);
    return lossPercent();
  });
  // The real reader is put back before the check, so a failure here leaves no mock behind.
  share.mockRestore();
  expect(percents).toEqual([0, 1, 2, 8]);
});
