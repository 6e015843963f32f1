import { byProfit } from '@/game/view/clothingSuitShow/suitShowRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { dayIn } from '../contests';
import { buySuit, type Draw } from '../dress/life';
import { completeSuits } from '../features/suit';
import type { Player } from '../Player';
import { isResident, onLife, residentsOf } from '../residents';
import { clearSeat, exhibitsOf, finish, freshShow, noteProfit, openShows, seatsOf, showOf, start } from './hall';
import { like, likeHindrance, runningShow } from './visits';

/** One of so many residents looks in on a real player's show each day. */
const CURIOUS = 12;
/** What a good player's shows bring in a day. */
const GOOD = 100_000;
const LEVELS_A_SUIT = 9;
const HALL = 5;
/** From this level on neighbours exhibit. The first player who may do so, too, finds shows to visit. */
const COLLECTOR = 36;
const FIRST_HALL = { showRefId: 1, seats: [101, 102, 103] };

const bestSuits = (player: Player) => {
  const own = completeSuits(player).map(({ refId: suitRefId }) => ({ suitRefId, playerId: player.playerId }));
  return byProfit(own, player.now);
};

/** What is his finest is his friends', too. */
export function offerBest(player: Player) {
  const [best] = bestSuits(player);
  if (!player.suitShowDay.borrower && best) player.suitShowDay.offered = best.suitRefId;
}

/** Whoever exhibits collects: a suit for so many levels, and a whole hall at most. */
function collect(player: Player, draw: Draw) {
  const wanted = Math.min(Math.floor(player.level / LEVELS_A_SUIT), HALL);
  for (let owned = completeSuits(player).length; owned < wanted; owned++) buySuit(player, draw);
}

function rentHall(player: Player) {
  const { showRefId, seats } = FIRST_HALL;
  if (player.level < COLLECTOR || player.suitShows[showRefId]) return;
  player.suitShows[showRefId] = structuredClone(freshShow);
  for (const seat of seats) clearSeat(player.suitShows[showRefId].seats, seat);
}

/** Closes yesterday's show and opens today's. */
function exhibit(player: Player) {
  const suits = bestSuits(player);
  for (const { refId } of openShows(player)) {
    const show = showOf(player, refId);
    if (!show.finish) finish(player, refId);
    const seats = seatsOf(player, refId);
    for (const seat of seats) clearSeat(show.seats, seat.refId);
    for (const [i, suit] of suits.splice(0, seats.length).entries()) show.seats[seats[i]!.refId] = suit;
    if (exhibitsOf(show).length) start(player, refId);
  }
}

onLife((player, draw) => {
  rentHall(player);
  if (!openShows(player).length) return;
  collect(player, draw);
  exhibit(player);
  const start = TimerUtils.zeroPoint(player.now);
  const today = {
    key: 'suitShow',
    start,
    end: start + TimerUtils.oneDayMilliseconds,
    size: residentsOf(player).length,
  };
  noteProfit(player, Math.round(GOOD * dayIn(player, today, draw)));
  if (draw(0, 1)) offerBest(player);
  for (const one of player.everybody) {
    if (isResident(one) || !runningShow(one) || draw(1, CURIOUS) > 1) continue;
    // What the hours have brought him meanwhile may have ended his show.
    const owner = player.other(one.playerId)!;
    const show = runningShow(owner);
    if (show && !likeHindrance(player, owner, show)) like(player, owner, show);
  }
});
