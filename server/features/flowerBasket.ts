/*
 * Lets players look at each other's shops and give them baskets of flowers. A gift is checked in
 * full first, then counted on both sides, paid to both and recorded for both. The day's counts and
 * the kept records are fields of Player, and the requests here read them from there.
 */
import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { incomeOf } from '@/game/view/building/shopIncome';
import { BASKET_MINUTES, BASKETS_PER_DAY, BASKETS_PER_SHOP } from '@/game/view/industry/flowerBasket';
import { StringUtil } from '@/qj/util/StringUtil';
import { whisper } from '../chat/channels';
import { boughtShop, payCoins, paySeconds, shopIncome, shopParts } from '../city';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkSeclusion } from '../spokesman/punishments';
import { tally } from '../stats';
import { talentTeam } from '../talents';
import { describeShop } from './building';

const RECORDS_KEPT = 50;

const state = {
  /** Those given, and those that each shop received. They wither overnight. */
  baskets: ofToday({ given: 0, received: {} as Record<number, number> }),
  basketRecords: [] as net.ICmdIndustryFlowerRecordVO[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const shopsOf = (player: Player) => Object.keys(player.industries).map(Number);
/**
 * In the order of shops, with 0 for one that got none today.
 */
const flowersOf = (player: Player, shops: number[]) => shops.map(id => player.baskets.received[id] ?? 0);
const other = (player: Player, id: number) => player.other(id) ?? refuse(ResultCode.badRequest);

/**
 * from is the other party and not always the giver: the giver's own entry names the host, with
 * received false.
 */
function record(player: Player, from: Player, buildingRefId: number, received: boolean) {
  const { playerId, nickname: playerName } = from;
  const entry = { playerId, playerName, buildingRefId, time: player.now, received };
  player.basketRecords = [entry, ...player.basketRecords].slice(0, RECORDS_KEPT);
}

export const flowerBasket = feature(FOR_ALL, state, {
  IndustryOthers(player, { playerId }) {
    const host = other(player, playerId);
    // industry, flowers and income all follow this order, so the same position means the same shop
    // in each.
    const shops = shopsOf(host);
    const team = talentTeam(host);
    // For the ratios, keeper and skill are summed over all shops, while identity and council are
    // read from the first one, or are 0 if there is none.
    const parts = shops.map(refId => shopParts(host, refId, team));
    return {
      playerId,
      playerName: host.nickname,
      makeMoneySpeed: host.makeMoneySpeed,
      industry: shops.map(refId => describeShop(host, refId)),
      furnitureRefId: Object.values(host.furnitureSlots),
      flowers: flowersOf(host, shops),
      giftsLeft: BASKETS_PER_DAY - player.baskets.given,
      income: parts.map(incomeOf),
      ratios: [
        parts.reduce((sum, { keeper, skill }) => sum + keeper + skill, 0),
        parts[0]?.identity ?? 0,
        parts[0]?.council ?? 0,
      ],
    };
  },

  /** Brings the shop a rush of guests, and the giver some as well. */
  IndustryGiveFlower(player, { playerId, buildingRefId }) {
    const host = other(player, playerId);
    if (host === player) refuse(ResultCode.badRequest);
    checkSeclusion(player, host);
    // Called for its refusal when the host does not have this shop; the result is not needed.
    boughtShop(host, buildingRefId);
    const [own, theirs] = [player.baskets, host.baskets];
    if (own.given >= BASKETS_PER_DAY) refuse(ResultCode.noBasketsLeft);
    // The count this basket would make. It is compared with the limit first and stored only if
    // allowed.
    const flowers = (theirs.received[buildingRefId] ?? 0) + 1;
    if (flowers > BASKETS_PER_SHOP) refuse(ResultCode.basketsFull);
    own.given++;
    theirs.received[buildingRefId] = flowers;
    // The host is paid by the income of this very shop, the giver through paySeconds, which wants
    // seconds: 5 minutes are 300.
    payCoins(host, shopIncome(host, buildingRefId) * BASKET_MINUTES);
    record(host, player, buildingRefId, true);
    record(player, host, buildingRefId, false);
    whisper(host, StringUtil.format(Language.w67, player.nickname));
    tally(player, 'basketsGiven');
    const reward = paySeconds(player, BASKET_MINUTES * 60);
    return { buildingRefId, flowers, giftsLeft: BASKETS_PER_DAY - own.given, reward };
  },

  // Covers every building, even those the player has not bought, while a visit lists only the
  // host's shops.
  IndustryFlowerRecord: player => ({
    record: player.basketRecords,
    flowers: flowersOf(
      player,
      BuildingRefMgr.it.getAllRefs().map(({ refId }) => refId),
    ),
  }),
});
