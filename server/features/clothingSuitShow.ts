/*
 * Lets a player fill the seats of his fashion shows with suits, start and finish the shows, and
 * invite residents to see them. The rules of seats, time and profit come from the hall module;
 * this code checks the requests and puts the answers together. Shows and their seats are kept in
 * suitShows, and what belongs to the day, such as loans, likes and invitations, in suitShowDay.
 * The profit also feeds three rankings.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { type Exhibit, NOBODY, themeOf } from '@/game/view/clothingSuitShow/suitShowRules';
import { pick } from '@/qj/util/chance';
import { post } from '../chat/channels';
import {
  clearSeat,
  describeShow,
  exhibition,
  exhibitsOf,
  finish,
  isRunning,
  openShows,
  profitOfDay,
  type ShowRecord,
  seatsOf,
  settle,
  showOf,
  start,
} from '../clothingSuitShow/hall';
import { exhibitorOf, hasBorrowed } from '../clothingSuitShow/help';
import { like, likeHindrance } from '../clothingSuitShow/visits';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { inShort, nameOf } from '../people';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { residentsOf } from '../residents';
import { isFriend } from './friend';
import { completeSuit } from './suit';

/** Residents who follow an invitation, and how long the last one takes. */
const GUESTS = 5;
const GUESTS_SECONDS = 240;

const { fashionShowRank, clothingSuitShowProfit, clothingSuitShowProfitLast } = net.CmdRankType;
onRank(fashionShowRank, player => player.suitShowProfit.total);
// This ranking and the next use the same figure and differ in the day asked for, 0 or 1.
onRank(clothingSuitShowProfit, player => profitOfDay(player, 0));
onRank(clothingSuitShowProfitLast, player => profitOfDay(player, 1));

/** His own complete suits, and the one that he has borrowed. */
function checkExhibit(player: Player, { suitRefId, playerId }: Exhibit) {
  // A suit from somebody else must match the loan in both owner and suit, so an old loan or
  // another suit of the same lender is refused.
  const { borrowed } = player.suitShowDay;
  if (playerId === player.playerId) completeSuit(player, suitRefId);
  else if (playerId !== borrowed.playerId || suitRefId !== borrowed.suitRefId) refuse(ResultCode.badRequest);
}

function checkOnce(player: Player) {
  const all = Object.values(player.suitShows).flatMap(exhibitsOf);
  // Suit and owner together make the key: suit 5 of player 1 and suit 5 of player 2 are two
  // exhibits, while the same pair in two seats shrinks the set. All shows are compared, not just
  // one.
  const suits = new Set(all.map(({ suitRefId, playerId }) => `${suitRefId} ${playerId}`));
  if (suits.size < all.length) refuse(ResultCode.showSuitTaken);
}

/** Who comes decides for himself whether he has a like left. */
function invite(player: Player, showRefId: number) {
  const strangers = residentsOf(player);
  for (let i = 0; i < GUESTS; i++) {
    const guest = pick(strangers);
    if (!guest) return;
    // Spreads the guests over equal slices of 48 seconds: the first comes within 0 to 48, the
    // fifth within 192 to 240.
    player.later((GUESTS_SECONDS * (i + Math.random())) / GUESTS, () => {
      // Both are looked up when the visit takes place, not when the invitation goes out.
      const [visitor, host] = [guest, player].map(({ playerId }) => exhibitorOf(player, playerId));
      if (!likeHindrance(visitor!, host!, showRefId)) like(visitor!, host!, showRefId);
    });
  }
}

const describeRecord = (player: Player, record: ShowRecord) => ({
  ...record,
  playerName: nameOf(player, record.playerId),
});

const door: Door = { fnId: eOpenRefId.fashionShow, looks: ['FashionShowInfo', 'FashionShowRecord'] };

export const clothingSuitShow = feature(door, exhibition, {
  FashionShowInfo(player) {
    const { offered, borrower, borrowed, asked, askers, liked, watched } = player.suitShowDay;
    const shows = openShows(player).map(({ refId }) => refId);
    // Askers who are no longer friends are left out, as are ids that the world does not know.
    const people = askers.filter(id => isFriend(player, id)).flatMap(id => player.world.players.get(id) ?? []);
    return {
      infos: shows.map(refId => describeShow(player, refId)),
      myHelpSuit: offered ? { suitRefId: offered, suitPlayerId: player.playerId, lent: !!borrower } : undefined,
      otherHelpSuit: hasBorrowed(player)
        ? { suitRefId: borrowed.suitRefId, suitPlayerId: borrowed.playerId }
        : undefined,
      unlockSeat: shows.flatMap(showRefId =>
        seatsOf(player, showRefId)
          .filter(({ refId }) => !showOf(player, showRefId).seats[refId])
          .map(({ refId }) => ({ showRefId, seatRefId: refId })),
      ),
      asked,
      askers: people.map(inShort),
      likeCount: liked.length,
      watchCount: watched.length,
    };
  },

  /** All seats change at once, so that suits can change places. */
  FashionShowTakeSuit(player, { battleInfos }) {
    // Several seats of one show may change in one request, but the show is to be settled and
    // described once.
    const shows = [...new Set(battleInfos.map(({ showRefId }) => showRefId))];
    // Must come before the seats change, so that the time up to now is settled with the suits that
    // were there.
    for (const showRefId of shows) settle(showRefId, showOf(player, showRefId), player.now);
    for (const { showRefId, seatRefId, suitInfo } of battleInfos) {
      if (!seatsOf(player, showRefId).some(({ refId }) => refId === seatRefId)) refuse(ResultCode.badRequest);
      const { seats } = showOf(player, showRefId);
      const exhibit = { suitRefId: suitInfo!.suitRefId, playerId: suitInfo!.suitPlayerId };
      // NOBODY as owner stands for an empty seat, so there is no suit to check.
      if (exhibit.playerId === NOBODY) {
        clearSeat(seats, seatRefId);
        continue;
      }
      checkExhibit(player, exhibit);
      seats[seatRefId] = exhibit;
    }
    // Checked after the last seat is set: when A and B change places, both seats hold the same
    // suit for a moment, which a check inside the loop would refuse.
    checkOnce(player);
    return { battleInfos, infos: shows.map(showRefId => describeShow(player, showRefId)) };
  },

  FashionShowStart(player, { showRefId }) {
    start(player, showRefId);
    return { showInfo: describeShow(player, showRefId) };
  },

  FashionShowFinish(player, { showRefId }) {
    const { reward, fastFinish } = finish(player, showRefId);
    // An empty reward is refused only for a fast finish; without one the request succeeds with
    // nothing to hand out.
    if (!reward.length && fastFinish) refuse(ResultCode.showNothing);
    return { showInfo: describeShow(player, showRefId), reward, fastFinish };
  },

  FashionShowInvite(player, { showRefId }) {
    const { invited } = player.suitShowDay;
    if (!isRunning(showOf(player, showRefId), player.now)) refuse(ResultCode.showOver);
    if (invited.includes(showRefId)) refuse(ResultCode.showInvited);
    // Noted by show, so inviting to one show does not use up the invitation to another.
    invited.push(showRefId);
    post(player, net.ChatChannel.World, 'show', player.nickname, themeOf(player.now).name, player.playerId, showRefId);
    invite(player, showRefId);
    return { showRefId };
  },

  FashionShowRecord: player => ({
    help: player.suitShowHelps.map(record => describeRecord(player, record)),
    like: player.suitShowLikes.map(record => describeRecord(player, record)),
  }),
});
