/*
 * Lets players call at each other's homes, like them, leave rubbish and clear it away. A request
 * first finds its host, then passes the limits of guest and host, and then changes the records of
 * both before the reward is paid. The daily counts lie in homeDay of each player, the lasting ones
 * in home. Checks stand in the handlers and in prank and help, whereas call, like and litter just
 * record and rely on their caller for the limits.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { HomeGarbageRefMgr } from '@/data/ref/HomeGarbageRefMgr';
import {
  BE_LIKED_A_DAY,
  BE_PRANKED_A_DAY,
  GARBAGE_AT_MOST,
  HELPS_A_DAY,
  HomeOperation,
  LIKES_A_DAY,
  PETS_OUT,
  PRANK_REST_MS,
  PRANKS_A_DAY,
} from '@/game/view/home/homeRules';
import { petsInGarden } from '@/game/view/pet/petRules';
import { pick } from '@/qj/util/chance';
import { whisper } from '../chat/channels';
import { paySeconds } from '../city';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { inShort } from '../people';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { sayTo } from '../residents';
import { tally } from '../stats';
import { readWords } from '../words';
import { shownOutfit } from './dress';
import { farmlandOf } from './farm';
import { hasFunction } from './funcOpen';
import { countsOf, describeHome } from './home';
import { petsOf } from './pet';
import { favoriteOf } from './soulmate';
import { shownVehicle } from './vehicle';

const { HOME_LEVEL_UP_COST } = eCURRENCY_INITIAL_TYPE;
/** Seconds of income for whoever does something for a home, or against it. */
const PAY = 20;
const REMEMBERED = 30;

const THANKS = readWords<'kind' | 'temper' | 'text'>('homes').filter(({ kind }) => kind === 'thanks');

// Ranks by the likes of all time, not by those counted in homeDay.
onRank(net.CmdRankType.homeLike, player => player.home.likes);

/**
 * The way into somebody else's home. An unknown player, the player himself and a home that is not
 * open yet are refused, so what comes back is another player with an open home.
 */
function hostOf(player: Player, targetId: number) {
  const host = player.other(targetId);
  if (!host || host === player) refuse(ResultCode.badRequest);
  if (!hasFunction(host, eOpenRefId.leaf)) refuse(ResultCode.homeClosed);
  return host;
}

/** Both remember that somebody was there. */
export function call(guest: Player, host: Player, time = guest.now) {
  // Puts the newest call in front and drops an older one by the same player, so nobody stands in
  // the list twice. If B returns to the list A, B, C it becomes B, A, C. Beyond REMEMBERED entries
  // the oldest falls out.
  const add = (visits: Player['home']['visited'], { playerId }: Player) =>
    [{ playerId, time }, ...visits.filter(visit => visit.playerId !== playerId)].slice(0, REMEMBERED);
  guest.home.visited = add(guest.home.visited, host);
  host.home.visitors = add(host.home.visitors, guest);
}

/**
 * Checks nothing: the caller has to test the limits and whether this home was liked before. The
 * guest keeps the host's id rather than a number, because HomeLikeOther and meLike look for that
 * id.
 */
export function like(guest: Player, host: Player) {
  guest.homeDay.liked.push(host.playerId);
  host.homeDay.beLiked++;
  host.home.likes++;
}

/** Each piece has a moment of its own, by which it is known. */
export function litter(guest: Player, host: Player, time = guest.now) {
  const { garbage } = host.home;
  // Keeps the moments strictly rising, since help finds a piece by its addTime alone. If the last
  // piece has 1000 and another comes at 1000 too, it gets 1001. Looking at the last piece is
  // enough because new ones go to the end and clearing keeps the order.
  const addTime = Math.max(time, (garbage.at(-1)?.addTime ?? 0) + 1);
  garbage.push({ addTime, playerId: guest.playerId });
  const { left, found } = HomeGarbageRefMgr.it.getRefAt(addTime);
  whisper(guest, left.replace('{name}', host.nickname), true);
  whisper(host, found.replace('{name}', guest.nickname));
}

/**
 * All refusals come before the first count is raised, so a prank that is turned down costs neither
 * side anything. The guest's limit for the day is tested before his rest, so nobody is told to
 * wait for a prank he no longer has.
 */
function prank(player: Player, host: Player) {
  const { home, homeDay } = player;
  const rest = home.lastPrankTime + PRANK_REST_MS - player.now;
  if (homeDay.pranks >= PRANKS_A_DAY) refuse(ResultCode.homePranksGone);
  // The remaining wait is rounded up to whole seconds: 1500 ms are shown as 2, and the last
  // moments as 1 rather than 0.
  if (rest > 0) refuse(ResultCode.homePrankSoon, `${Math.ceil(rest / 1000)}`);
  if (host.homeDay.bePranked >= BE_PRANKED_A_DAY) refuse(ResultCode.homePranksFull);
  if (host.home.garbage.length >= GARBAGE_AT_MOST) refuse(ResultCode.homeGarbageFull);
  homeDay.pranks++;
  host.homeDay.bePranked++;
  home.lastPrankTime = player.now;
  litter(player, host);
  tally(player, 'pranks');
  tally(host, 'pranksSuffered');
  return { reward: paySeconds(player, PAY), success: true };
}

/** At home everybody cleans as much as he likes. Who comes too late has lost nothing. */
function help(player: Player, host: Player, garbageId: number) {
  const { garbage } = host.home;
  // Without an id and without rubbish there is nothing to do, which is refused. An id that is no
  // longer found is answered with success false and uses up none of the day's helps.
  if (!garbageId && !garbage.length) refuse(ResultCode.homeNoHelp);
  const piece = garbage.find(({ addTime }) => addTime === garbageId);
  if (!piece) return { reward: [], success: false };
  if (host !== player) {
    // Otherwise a guest could be paid once for leaving a piece and again for taking it away.
    if (piece.playerId === player.playerId) refuse(ResultCode.homeOwnPrank);
    if (player.homeDay.helps >= HELPS_A_DAY) refuse(ResultCode.homeHelpsGone);
    player.homeDay.helps++;
  }
  // Builds a new list instead of changing the old one, so a reference taken earlier still holds
  // the removed piece.
  host.home.garbage = garbage.filter(other => other !== piece);
  const words = host === player ? undefined : sayTo(player, host, THANKS);
  return { reward: paySeconds(player, PAY), success: true, words };
}

/** Somebody's whose home needs a hand, if there is one. */
function anyHost(player: Player) {
  const hosts = player.everybody.filter(one => one !== player && hasFunction(one, eOpenRefId.leaf));
  // Homes where somebody else's rubbish lies come first. A home with nothing but the player's own
  // pieces doesn't count as messy, because help would refuse him there. If no home is messy, any
  // open one will do.
  const messy = hosts.filter(({ home }) => home.garbage.some(({ playerId }) => playerId !== player.playerId));
  return (pick(messy) ?? pick(hosts))?.playerId ?? refuse(ResultCode.badRequest);
}

/** Calling on others, and what one does there. */
export const homeVisits = feature(FOR_ALL, {
  HomeVisitOther(player, { targetId }) {
    // A targetId of 0 asks for a home chosen by chance.
    const host = hostOf(player, targetId || anyHost(player));
    call(player, host);
    return {
      home: describeHome(host),
      count: countsOf(host, player),
      target: inShort(host),
      clothingRefId: shownOutfit(host).outfit.look!.clothingRefId,
      soulmate: favoriteOf(host),
      petRefId: petsInGarden(petsOf(host), PETS_OUT),
      farmland: farmlandOf(host),
      vehicle: shownVehicle(host),
    };
  },

  HomeVisitHistory(player, { visit }) {
    const { visited, visitors } = player.home;
    const people = player.world.players;
    // Players who can't be found any more are left out, so the answer may be shorter than the
    // stored list.
    const targets = (visit ? visited : visitors).flatMap(({ playerId, time }) => {
      const other = people.get(playerId);
      return other ? [{ ...inShort(other), visitTime: time }] : [];
    });
    return { targets };
  },

  HomeLikeOther(player, { targetId }) {
    const host = hostOf(player, targetId);
    const { liked } = player.homeDay;
    if (liked.includes(targetId)) refuse(ResultCode.homeLiked);
    if (liked.length >= LIKES_A_DAY) refuse(ResultCode.homeLikesGone);
    if (host.homeDay.beLiked >= BE_LIKED_A_DAY) refuse(ResultCode.homeLikesFull);
    like(player, host);
    return { reward: [...paySeconds(player, PAY), ...player.grant(HOME_LEVEL_UP_COST, 1)] };
  },

  HomeOperate(player, { operate, targetId, garbageId }) {
    // No target, or the player's own id, means his own home. There he may clean but not prank, and
    // operations other than these two are refused.
    const host = targetId && targetId !== player.playerId ? hostOf(player, targetId) : player;
    if (operate !== HomeOperation.help && (operate !== HomeOperation.prank || host === player))
      refuse(ResultCode.badRequest);
    const done = operate === HomeOperation.prank ? prank(player, host) : help(player, host, garbageId);
    // The rubbish is read after the work is done, because help has put a new list in place of the
    // old one.
    return { operate, garbage: host.home.garbage, ...done };
  },
});
