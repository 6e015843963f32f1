/*
 * Brings a guest to somebody else's running show and lets him like it. findShow picks an owner,
 * runningShow gives the id of his show, and describeVisit and like take that id. Whom the guest
 * has watched and liked today stands in his own suitShowDay, while the likes and the end time
 * belong to the owner's show. Before like changes either side it asks likeHindrance, even if its
 * caller has just done so.
 */
import { CmdCode, type net } from '@gen/net';
import { LIKES_A_DAY, LIKES_AT_MOST, likeMinutes } from '@/game/view/clothingSuitShow/suitShowRules';
import { pick } from '@/qj/util/chance';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident, momentOf } from '../residents';
import { reach } from '../stats';
import { describeSeats, isRunning, openShows, settle, showOf } from './hall';
import { note } from './help';

const MINUTE = 60_000;

/** The show of somebody that can be seen now. */
export const runningShow = (owner: Player) =>
  openShows(owner).find(({ refId }) => owner.suitShows[refId] && isRunning(owner.suitShows[refId], owner.now))?.refId;

export function describeVisit(guest: Player, owner: Player, showRefId: number): net.ICmdFashionShowWatch {
  const { nickname: playerName, playerPersonality: avatar, identityRefId, playerId } = owner;
  const show = owner.suitShows[showRefId]!;
  const liked = guest.suitShowDay.liked.includes(playerId);
  const seat = describeSeats(owner, showRefId, show);
  return { playerName, avatar, identityRefId, playerId, showRefId, liked, likes: show.likes, seat };
}

/** Real players first: they are glad of guests. */
export function findShow(guest: Player) {
  const { watched } = guest.suitShowDay;
  const owners = guest.everybody.filter(one => one !== guest && !watched.includes(one.playerId) && runningShow(one));
  const players = owners.filter(one => !isResident(one));
  const wanted = players.length ? players : owners;
  return pick(wanted);
}

/** Why somebody can't like a show, if he can't. */
export function likeHindrance(guest: Player, owner: Player, showRefId: number) {
  const { liked } = guest.suitShowDay;
  const show = owner.suitShows[showRefId];
  if (guest.playerId === owner.playerId) return ResultCode.badRequest;
  if (!show || !isRunning(show, owner.now)) return ResultCode.showOver;
  if (liked.includes(owner.playerId)) return ResultCode.showLiked;
  // This limit counts the guest's likes of today, the next one the likes that the show has from
  // everybody.
  if (liked.length >= LIKES_A_DAY) return ResultCode.showLikesGone;
  return show.likes >= LIKES_AT_MOST ? ResultCode.showLikesFull : undefined;
}

/** While nobody looked, a neighbour came at an hour of his own, but not before the show began. */
function timeOfVisit(guest: Player, { startTime }: { startTime: number }) {
  const moment = momentOf(guest);
  const lasted = Math.max(guest.now - startTime, 1);
  // A moment before the start is folded into the time the show has run: with start 1000, now 1600
  // and moment 950 it gives 1000 + 950 % 600 = 1350. The minimum of 1 for `lasted` keeps the
  // remainder from being NaN when the show has only just begun.
  return moment > startTime ? moment : startTime + (Math.floor(moment) % lasted);
}

/** A show that is liked is over sooner, and earns as much. */
export function like(guest: Player, owner: Player, showRefId: number) {
  const hindrance = likeHindrance(guest, owner, showRefId);
  if (hindrance) refuse(hindrance);
  const show = showOf(owner, showRefId);
  const minutes = likeMinutes(guest.identityRefId);
  // Has to come before the end time moves, so that the show is settled up to now by its old end.
  settle(showRefId, show, owner.now);
  show.endTime -= minutes * MINUTE;
  show.likes++;
  reach(owner, 'showLikes', show.likes);
  guest.suitShowDay.liked.push(owner.playerId);
  note(owner.suitShowLikes, {
    playerId: guest.playerId,
    suitRefId: 0,
    time: timeOfVisit(guest, show),
    lent: false,
    minutes,
  });
  owner.push(CmdCode.FashionShowBc, { likedBy: guest.nickname });
}
