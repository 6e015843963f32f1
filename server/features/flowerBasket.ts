import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { BASKET_MINUTES, BASKETS_PER_DAY, BASKETS_PER_SHOP } from '@/game/view/industry/flowerBasket';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { boughtShop, type Citizen, paySeconds, shopIncome } from '../city';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { describeShop } from './building';

const RECORDS_KEPT = 50;

const state = {
  /** Baskets given, and received by each shop, on that day. */
  baskets: { day: 0, given: 0, received: {} as Record<number, number> },
  basketRecords: [] as net.ICmdIndustryFlowerRecordVO[],
};

type Gardener = Citizen & typeof state;

/** The baskets of today; yesterday's have withered. */
function basketsOf(player: Gardener) {
  const day = TimerUtils.zeroPoint(player.now);
  if (player.baskets.day !== day) player.baskets = { day, given: 0, received: {} };
  return player.baskets;
}

const shopsOf = (player: Citizen) => Object.keys(player.industries).map(Number);
const flowersOf = (player: Gardener, shops: number[]) => shops.map(id => basketsOf(player).received[id] ?? 0);
const other = (player: Player, id: number) => (player.other(id) ?? refuse(ResultCode.badRequest)) as Gardener;

function record(player: Gardener, from: Player, buildingRefId: number, received: boolean) {
  const { playerId, nickname: playerName } = from;
  const entry = { playerId, playerName, buildingRefId, time: player.now, received };
  player.basketRecords = [entry, ...player.basketRecords].slice(0, RECORDS_KEPT);
}

export const flowerBasket = feature(state, {
  IndustryOthers(player, { playerId }) {
    const host = other(player, playerId);
    const shops = shopsOf(host);
    return {
      playerId,
      playerName: host.nickname,
      makeMoneySpeed: host.makeMoneySpeed,
      industry: shops.map(refId => describeShop(host, refId)),
      furnitureRefId: Object.values(host.furnitureSlots),
      flowers: flowersOf(host, shops),
      giftsLeft: BASKETS_PER_DAY - basketsOf(player as Gardener).given,
    };
  },

  /** Brings the shop a rush of guests, and the giver some as well. */
  IndustryGiveFlower(one, { playerId, buildingRefId }) {
    const player = one as Gardener;
    const host = other(player, playerId);
    if (host === player) refuse(ResultCode.badRequest);
    boughtShop(host, buildingRefId);
    const [own, theirs] = [basketsOf(player), basketsOf(host)];
    if (own.given >= BASKETS_PER_DAY) refuse(ResultCode.noBasketsLeft);
    const flowers = (theirs.received[buildingRefId] ?? 0) + 1;
    if (flowers > BASKETS_PER_SHOP) refuse(ResultCode.basketsFull);
    own.given++;
    theirs.received[buildingRefId] = flowers;
    host.grant(eCURRENCY_INITIAL_TYPE.DOLLAR, shopIncome(host, buildingRefId) * BASKET_MINUTES);
    record(host, player, buildingRefId, true);
    record(player, host, buildingRefId, false);
    tally(player, 'basketsGiven');
    const reward = paySeconds(player, BASKET_MINUTES * 60);
    return { buildingRefId, flowers, giftsLeft: BASKETS_PER_DAY - own.given, reward };
  },

  IndustryFlowerRecord: player => ({
    record: player.basketRecords,
    flowers: flowersOf(
      player as Gardener,
      BuildingRefMgr.it.getAllRefs().map(({ refId }) => refId),
    ),
  }),
});
