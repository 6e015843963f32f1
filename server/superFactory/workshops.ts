/*
 * Follows a workshop's crew from departure to what is left of its goods at the end. `setOut` fixes
 * the goods and the moments of the ambushes in advance; no timer runs, so `sufferRaids` has to be
 * called to settle those that are due before a harvest is worked out. Whether a workshop is free,
 * busy or ready is derived from its start and the player's clock. The list of raiders is what all
 * robberies share: it limits further ones and lessens the harvest.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { SuperFactoryProductRefMgr, SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { endOfTrip, isWorkshopOpen, lossOf, secondsOf } from '@/game/view/superFactory/factoryRules';
import { ofToday } from '../days';
import { onDuty } from '../duties';
import { recordOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { sufferAmbush } from './rivals';

const { canReceived, free, producing } = net.SuperFactoryState;

const workshop = {
  productId: 0,
  /** 0 while it is free; who worked there last, and on what, is remembered. */
  startTime: 0,
  level: 0,
  crew: [] as number[],
  /** What the trip brings if nobody takes anything. */
  goods: [] as net.ICmdItemVO[],
  raiders: [] as { playerId: number; name: string }[],
  /** When somebody of the town will lie in wait for these people. */
  raids: [] as number[],
};
export type Workshop = typeof workshop;

export const workshops = { workshops: recordOf(workshop), hurriedToday: ofToday({ times: 0 }) };

type Kept = typeof workshops;
declare module '../Player' {
  interface Player extends Kept {}
}

export const workshopOf = ({ workshops }: Player, refId: number) => {
  // Cloned, since the arrays of the template would otherwise be shared: a raider pushed into one
  // workshop would show up in the others.
  workshops[refId] ??= structuredClone(workshop);
  return workshops[refId];
};

export const endOf = ({ productId, startTime }: Workshop) => endOfTrip(productId, startTime);
/**
 * The end itself no longer counts as under way: from that moment on the goods are ready and the
 * crew is off duty, fetched or not.
 */
const isUnderWay = (one: Workshop, now: number) => one.startTime > 0 && now < endOf(one);
export const stateOf = (one: Workshop, now: number) =>
  !one.startTime ? free : isUnderWay(one, now) ? producing : canReceived;

onDuty(one => {
  const { workshops, now } = one;
  return Object.values(workshops).flatMap(shop => (isUnderWay(shop, now) ? shop.crew : []));
});

const most = () => GameUtil.getConstantRefNumber('plunderMost');

/** What one plunder takes; what is left in the end is all that none of them took. */
export const lootOf = (goods: readonly net.ICmdItemVO[]) =>
  goods.map(item => ({ ...item, count: lossOf(item.count) })).filter(({ count }) => count);
/**
 * Every raider costs a share of the full count, not of the rest: if `lossOf(100)` were 10, three
 * raiders would leave 70.
 */
export const harvestOf = ({ goods, raiders }: Workshop) =>
  goods.map(item => ({ ...item, count: item.count - raiders.length * lossOf(item.count) }));

/** What a trip brings to somebody who earns so much. */
export function goodsOf(productId: number, { makeMoneySpeed, level }: Pick<Player, 'makeMoneySpeed' | 'level'>) {
  const coins = Math.min(Math.floor(makeMoneySpeed * secondsOf(productId, level)), Number.MAX_SAFE_INTEGER);
  return [
    ...toItems([eCURRENCY_INITIAL_TYPE.DOLLAR, coins]),
    ...toItems([SuperFactoryProductRefMgr.it.getProduct(productId)!.reward]),
  ];
}

export function setOut(player: Player, shop: Workshop, productId: number, crew: number[]) {
  const { now, level } = player;
  Object.assign(shop, { productId, crew, level, startTime: now, goods: goodsOf(productId, player), raiders: [] });
  // Only right after the assignment above, as `endOf` reads the new product and start.
  const time = endOf(shop) - now;
  // From none up to `most()`, each equally likely: with 3, a draw of 0.8 gives floor(3.2) = 3.
  const raids = Math.floor(Math.random() * (most() + 1));
  shop.raids = Array.from({ length: raids }, () => Math.floor(now + Math.random() * time)).sort((a, b) => a - b);
}

export const canBeRobbed = (shop: Workshop, now: number) => isUnderWay(shop, now) && shop.raiders.length < most();

/** Somebody takes his share. */
export function rob(shop: Workshop, raider: Workshop['raiders'][number]) {
  shop.raiders.push(raider);
  return lootOf(shop.goods);
}

/** What people of the town have tried by now, in the order in which they came. */
export function sufferRaids(player: Player) {
  for (const shop of Object.values(player.workshops)) {
    // Cutting by number works because the times are sorted: of 10, 20 and 30, at 20 two are due
    // and 30 stays.
    const due = shop.raids.filter(time => time <= player.now);
    shop.raids = shop.raids.slice(due.length);
    for (const _ of due) if (shop.raiders.length < most()) sufferRaid(player, shop);
  }
}

function sufferRaid(player: Player, shop: Workshop) {
  const met = shop.raiders.map(({ playerId }) => playerId);
  const rival = sufferAmbush(player, shop.crew, met);
  if (!rival) return;
  const loot = rob(shop, { playerId: rival.playerId, name: rival.name });
  const resident = player.other(rival.playerId);
  // A rival who isn't found here gets nothing, but the owner's loss stands, as the raider is
  // already listed.
  if (resident) for (const { itemRefId, count } of loot) resident.grant(itemRefId, count);
}

export function describeWorkshop(player: Player, refId: number): net.ICmdSuperFactoryInfo {
  const shop = workshopOf(player, refId);
  const { startTime, crew, level, productId, raiders } = shop;
  return {
    ...{ refId, startTime, level, productId },
    talentRefId: crew,
    plunderedCount: raiders.length,
    state: stateOf(shop, player.now),
    plunderName: raiders.map(({ name }) => name),
  };
}

export const openWorkshops = ({ level }: Player) =>
  SuperFactoryRefMgr.it.getRefs().flatMap(({ refId }) => (isWorkshopOpen(refId, level) ? refId : []));
