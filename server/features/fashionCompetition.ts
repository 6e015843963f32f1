/*
 * Holds a fashion contest by seasons, in which a player enters a look, collects likes and is
 * ranked by them. An entry carries the id of its season, and one from another season counts as
 * none, so nearly everything here goes through entryOf. Likes come from other players, from guests
 * on a timer after joining and from residents in onLife. How well a look suits the season's
 * occasion is worked out once, on entering, and then steers how many likes residents give and get.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { FashionLikeRewardRefMgr } from '@/data/ref/FashionLikeRewardRefMgr';
import { judgeLook } from '@/game/view/dress/dressRules';
import { seasonAt } from '@/game/view/fashionCompetition/seasons';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday, onDay } from '../days';
import { champions, lastRanking, newEntry, reopen, settleSeason } from '../fashionCompetition/seasonEnd';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { isResident, onLife, residentsOf } from '../residents';
import { checkLook, shownOutfit } from './dress';
import { isFriend } from './friend';
import { completeSuits } from './suit';

const LEADERS = 4;
const SHOWN = 12;
/** Likes that a fine outfit gets in a day, more or less. */
const LIKES_A_DAY = 15;
/** Neighbours who look at a new entry at once, one after the other. */
const FIRST_GUESTS = 3;
const GUEST_SECONDS = 12;
/**
 * Caps the appeal of a look: a score of three times the target still counts as 1.5.
 */
const MOST_APPEAL = 1.5;

const state = {
  fashion: newEntry,
  fashionToday: ofToday({ liked: [] as number[], rewards: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const entryIn = ({ fashion }: Player, season: number) => (fashion.season === season ? fashion : undefined);
const entryOf = (player: Player) => entryIn(player, seasonAt(player.now).id);
const likesOf = (player: Player) => entryOf(player)?.likes ?? 0;

/**
 * Works only for somebody with an entry in the current season; callers check for one or have just
 * made it.
 */
const describe = (player: Player): net.ICmdFashionEntry => ({
  playerId: player.playerId,
  playerName: player.nickname,
  look: { clothingRefId: entryOf(player)!.look },
  likes: likesOf(player),
});

function enter(player: Player, look: number[]) {
  const { id, occasion } = seasonAt(player.now);
  const appeal = Math.min(judgeLook(look, occasion).total / occasion.target, MOST_APPEAL);
  // Runs while the earlier entry is still in place, since the next line overwrites it. The new
  // entry starts at zero likes, even within the same season.
  reopen(player, id);
  player.fashion = { season: id, look, appeal, likes: 0 };
}

function like(player: Player) {
  const entry = entryOf(player);
  if (!entry) return;
  entry.likes++;
  player.push(CmdCode.FashionCompetitionLikedBc, { likes: entry.likes });
}

/** Neighbours are curious: the first of them come by soon. */
function expectGuests(player: Player) {
  // Guests come after 12, 24 and 36 seconds.
  for (let guest = 1; guest <= FIRST_GUESTS; guest++) {
    player.later(guest * GUEST_SECONDS, () => {
      const host = player.other(player.playerId)!;
      // Each guest only tops up to his own number: the second likes if there are fewer than 2
      // likes so far, and stays silent if others have been quicker.
      if (likesOf(host) < guest) like(host);
    });
  }
}

/** What somebody goes out in, or another of his suits: nobody wants to meet his own clothes on the stage. */
function ownLook(resident: Player) {
  // Looks are compared as joined text, so the same pieces in another order count as a different
  // look.
  const taken = new Set(resident.everybody.map(one => entryOf(one)?.look.toString()));
  const suits = completeSuits(resident).map(suit => ClothingSuitRefMgr.it.getPieces(suit));
  // What he wears now is tried first, then his complete suits. If all are taken the result is
  // undefined, and he doesn't enter this time.
  return [shownOutfit(resident).outfit.look!.clothingRefId!, ...suits].find(look => !taken.has(look.toString()));
}

/** Whoever lives here takes part in what he likes to wear, and likes what players wear the more it suits the theme. */
onLife((resident, draw, days) => {
  // Comes before the look at his entry, so that the past season is dealt with before he joins the
  // present one.
  settleSeason(resident);
  const look = entryOf(resident) ? undefined : ownLook(resident);
  if (look) enter(resident, look);
  const entry = entryOf(resident);
  const sinceStart = Math.ceil((resident.now - seasonAt(resident.now).startTime) / TimerUtils.oneDayMilliseconds);
  // Days before the season began earn nothing, and a count of 0 stands for all days since its
  // start. Ten days away in a season that is on its third day give 3.
  const active = Math.min(days || sinceStart, sinceStart);
  // A draw of 20 with an appeal of 1.2 over 2 days adds 48 likes.
  if (entry) entry.likes += Math.round(draw(0, 2 * LIKES_A_DAY) * entry.appeal * active);
  const neighbours = residentsOf(resident).length;
  for (const one of resident.everybody) {
    const { appeal } = (!isResident(one) && entryOf(one)) || newEntry;
    // This runs once per resident, so the chance is set against their number: with 50 residents,
    // an appeal of 1 and one day, 15 draws in 50 succeed, about 15 likes in all. Each resident
    // gives a player at most one like per run, however many days have passed.
    if (appeal && draw(1, neighbours) <= LIKES_A_DAY * appeal * active) like(resident.other(one.playerId)!);
  }
});

onDay('fashionCompetition', settleSeason);

onRank(net.CmdRankType.fashionCompetition, likesOf, player => ({ look: entryOf(player)!.look }));

function ranking(player: Player) {
  const { id } = seasonAt(player.now);
  const entries = player.everybody.flatMap(one => {
    const entry = entryIn(one, id);
    return entry ? { one, likes: entry.likes } : [];
  });
  // Equal likes are settled by the lower player id, which keeps the places the same from one
  // request to the next.
  return entries.sort((a, b) => b.likes - a.likes || a.one.playerId - b.one.playerId).map(({ one }) => one);
}

function shuffled<Item>(items: Item[]) {
  // Each item gets its random number once, before sorting, so that comparisons don't contradict
  // each other. The given array itself is reordered; the caller here passes a freshly filtered
  // one.
  const order = new Map(items.map(item => [item, Math.random()]));
  return items.sort((a, b) => order.get(a)! - order.get(b)!);
}

const door: Door = {
  fnId: eOpenRefId.FashionCompetition,
  looks: ['FashionCompetitionInfo', 'FashionCompetitionHistory'],
};

export const fashionCompetition = feature(door, state, {
  // Without likes the rank is 0, even for somebody who has entered; places count from 1.
  FashionCompetitionInfo(player) {
    const ranked = ranking(player);
    const { liked, rewards } = player.fashionToday;
    return {
      season: seasonAt(player.now).id,
      mine: entryOf(player) && describe(player),
      rank: likesOf(player) && ranked.indexOf(player) + 1,
      liked,
      rewards,
      leaders: ranked.slice(0, LEADERS).map(describe),
      friendIds: ranked.filter(one => isFriend(player, one.playerId)).map(({ playerId }) => playerId),
    };
  },

  FashionCompetitionJoin(player, { look }) {
    // The look is checked before anything is stored, and guests are expected only once the entry
    // exists.
    checkLook(player, look!.clothingRefId!);
    enter(player, look!.clothingRefId!);
    expectGuests(player);
    return { mine: describe(player) };
  },

  FashionCompetitionEntries(player, { friends }) {
    const { liked } = player.fashionToday;
    const others = player.everybody.filter(one => one !== player && entryOf(one));
    const wanted = friends ? others.filter(one => isFriend(player, one.playerId)) : shuffled(others);
    const isNew = ({ playerId }: Player) => !liked.includes(playerId);
    const fresh = wanted.filter(isNew);
    // Entries already liked today go to the back and fill up what is left: with 10 new and 5 liked
    // ones, 2 of the liked are shown.
    return { entries: [...fresh, ...wanted.filter(one => !isNew(one))].slice(0, SHOWN).map(describe) };
  },

  /** Everybody can be liked once a day. */
  FashionCompetitionLike(player, { playerId }) {
    const { liked } = player.fashionToday;
    if (liked.includes(playerId)) refuse(ResultCode.entryLiked);
    const rival = player.other(playerId);
    // Checked before paying, so that a like for oneself or for somebody without an entry costs
    // nothing.
    if (!rival || rival === player || !entryOf(rival)) refuse(ResultCode.entryGone);
    player.pay(eCURRENCY_INITIAL_TYPE.FASHION_COMPETITION_LIKE_COUNT, 1);
    like(rival);
    liked.push(playerId);
    return { playerId, likes: likesOf(rival) };
  },

  // The stored number says how many steps have been handed out today, so the table must be sorted
  // by rising count. With steps at 1, 3 and 5 likes, one step taken and 3 likes given, the second
  // step is paid and the number becomes 2.
  FashionCompetitionReward(player) {
    const today = player.fashionToday;
    const ready = FashionLikeRewardRefMgr.it
      .getRefs()
      .filter(({ count }, i) => i >= today.rewards && count <= today.liked.length);
    if (!ready.length) refuse(ResultCode.notCollected);
    today.rewards += ready.length;
    return { rewards: today.rewards, reward: ready.flatMap(({ reward }) => player.grant(reward)) };
  },

  FashionCompetitionHistory: player => ({ previous: lastRanking(player), champions: champions(player) }),
});
