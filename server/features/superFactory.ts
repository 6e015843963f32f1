/*
 * Sends crews of talents out from a player's workshops and collects what they bring home.
 * SuperFactoryStart needs a free workshop; SuperFactoryComplete needs one whose crew is back, or a
 * hurry that is paid for, and then clears the trip. Both go through enter, which settles raids
 * before the state or the harvest is read. Refusals end a command early, so each handler puts its
 * checks first.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { SuperFactoryProductRefMgr, SuperFactoryRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CREW, hasteCost } from '@/game/view/superFactory/factoryRules';
import { onChange } from '../changes';
import { checkFree } from '../duties';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import {
  describeWorkshop,
  endOf,
  harvestOf,
  openWorkshops,
  setOut,
  stateOf,
  sufferRaids,
  workshopOf,
  workshops,
} from '../superFactory/workshops';
import { checkLevel } from './funcOpen';

const { canReceived, free, producing } = net.SuperFactoryState;

/** One of his workshops, after all that has happened to it. */
function enter(player: Player, refId: number) {
  // An unknown workshop is refused here, and the level is checked before raids are settled.
  const { level } = SuperFactoryRefMgr.it.getWorkshop(refId) ?? refuse(ResultCode.badRequest);
  checkLevel(player, level);
  sufferRaids(player);
  return workshopOf(player, refId);
}

/**
 * An allowance of 3 with 1 hurry used today leaves 2.
 */
const hurriesLeft = ({ hurriedToday }: Player) =>
  GameUtil.getConstantRefNumber('factoryHurriesADay') - hurriedToday.times;

const describeAll = (player: Player) => ({
  info: openWorkshops(player).map(refId => describeWorkshop(player, refId)),
  hurriesLeft: hurriesLeft(player),
});

/** Whoever is robbed reads it at once. */
onChange(
  ({ workshops }) => Object.values(workshops).flatMap(({ raiders }) => raiders).length,
  (player, raiders, before) => {
    // A push goes out just when the count has grown. Clearing a workshop empties its raiders, so a
    // fall from 3 to 0 sends nothing.
    if (raiders > before) player.push(CmdCode.SuperFactoryBc, describeAll(player));
  },
);

export const superFactory = feature({ fnId: eOpenRefId.supper, looks: ['SuperFactoryInfo'] }, workshops, {
  SuperFactoryInfo(player) {
    sufferRaids(player);
    return describeAll(player);
  },

  SuperFactoryStart(player, { refId, talentRefId: crew, productId }) {
    const shop = enter(player, refId);
    if (stateOf(shop, player.now) !== free) refuse(ResultCode.tripRuns);
    const product = SuperFactoryProductRefMgr.it.getProduct(productId) ?? refuse(ResultCode.badRequest);
    checkLevel(player, product.level);
    if (crew.length !== CREW) refuse(ResultCode.tripCrew);
    checkFree(player, crew);
    setOut(player, shop, productId, crew);
    return { info: describeWorkshop(player, refId) };
  },

  SuperFactoryComplete(player, { refId, fastComplete }) {
    const shop = enter(player, refId);
    const state = stateOf(shop, player.now);
    // Who hurries when they have just come home pays nothing.
    if (state === producing && fastComplete) {
      if (!hurriesLeft(player)) refuse(ResultCode.tripHurried);
      player.hurriedToday.times++;
      // The price follows the time that is still missing, from now until the end of the trip.
      player.pay(hasteCost(endOf(shop) - player.now));
    } else if (state !== canReceived) refuse(ResultCode.tripNotBack);
    // The harvest has to be granted before the next line empties goods and raiders, as harvestOf
    // works from the shop.
    const reward = harvestOf(shop).flatMap(({ itemRefId, count }) => player.grant(itemRefId!, count!));
    Object.assign(shop, { startTime: 0, goods: [], raiders: [], raids: [] });
    return { info: describeWorkshop(player, refId), reward, hurriesLeft: hurriesLeft(player) };
  },
});
