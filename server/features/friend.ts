/*
 * Manages friendships: applications and their answers, removal, daily gifts and suggestions of
 * whom to ask. Friends, applicants and waiting gifts are lists of ids on each player, so a
 * friendship stands in two lists and has to be changed in both. Residents take part through the
 * same functions: timers set with later call welcome, greet and sendBack after a pause, and onLife
 * calls them as well, so these three must bear being run again when little or nothing is left to
 * do.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import {
  FRIENDS_AT_MOST,
  FriendAnswer,
  FriendClaim,
  FriendOpera,
  GIFT_FRIENDSHIP,
  GIFT_MINUTES,
  GIFT_POINTS,
  GIFTS_A_DAY,
} from '@/game/view/friend/friendRules';
import { paySeconds } from '../city';
import { ofToday } from '../days';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { describe, inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { characterOf, hesitation, isResident, onLife } from '../residents';
import { reach } from '../stats';
import { writeEmail } from './email';
import { befond, fondnessOf } from './flower';

const RECOMMENDED = 8;
const APPLICANTS_AT_MOST = 50;

const state = {
  friends: [] as number[],
  /** Who would like to become a friend, the latest last. */
  friendApplicants: [] as number[],
  /** Whose gift waits to be taken. */
  friendGifts: [] as number[],
  /** To whom a resident still wants to write that he is glad of him. */
  friendsToGreet: [] as number[],
  /** Whom a resident has written to: he does so once. */
  greeted: [] as number[],
  friendDay: ofToday({ sent: [] as number[], taken: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const other = (player: Player, id: number) => player.other(id) ?? refuse(ResultCode.badRequest);
/** Those of the numbers that somebody bears, the oldest account first. */
const playersOf = ({ world }: Player, ids: readonly number[]) =>
  ids.toSorted((a, b) => a - b).flatMap(id => world.players.get(id) ?? []);
/**
 * Gives a new list and leaves the old one alone. Loops below rely on that, as they walk a list
 * while its field is being replaced.
 */
const without = (ids: number[], gone: number) => ids.filter(id => id !== gone);
const isFull = ({ friends }: Player) => friends.length >= FRIENDS_AT_MOST;

export const isFriend = (player: Player, playerId: number) => player.friends.includes(playerId);

const describeFriend = (player: Player, friend: Player): net.ICmdFriendInfoVO => ({
  baseInfo: inShort(friend),
  canSendGift: !player.friendDay.sent.includes(friend.playerId),
  canRewardGift: player.friendGifts.includes(friend.playerId),
  friendValue: fondnessOf(player, friend.playerId),
});

const recommend = (player: Player, one: Player) => ({
  baseInfo: inShort(one),
  hadApplied: one.friendApplicants.includes(player.playerId),
});

/**
 * Makes the friendship on both sides and withdraws applications in both directions. It checks
 * nothing itself: callers make sure that there is room and that the two are not friends yet.
 */
function befriend(player: Player, friend: Player) {
  for (const [one, another] of [
    [player, friend],
    [friend, player],
  ] as const) {
    one.friends.push(another.playerId);
    one.friendApplicants = without(one.friendApplicants, another.playerId);
    reach(one, 'friends', one.friends.length);
    // Asked in both passes, so a resident writes whichever side he stands on, and two residents do
    // not write to each other.
    if (isResident(another) && !isResident(one)) greetSoon(another, one.playerId);
    one.push(CmdCode.FriendBecomeBc, { info: describeFriend(one, another) });
  }
}

/** Who has asked the player before is a friend at once. */
function apply(player: Player, target: Player) {
  const { playerId } = player;
  if (target === player) refuse(ResultCode.friendSelf);
  if (isFriend(player, target.playerId)) refuse(ResultCode.friendKnown);
  if (isFull(player)) refuse(ResultCode.friendsFull);
  if (isFull(target)) refuse(ResultCode.theirFriendsFull);
  if (player.friendApplicants.includes(target.playerId)) return befriend(player, target);
  if (target.friendApplicants.includes(playerId)) refuse(ResultCode.friendAsked);
  // With fifty waiting, the oldest application gives way to the new one.
  target.friendApplicants = [...target.friendApplicants, playerId].slice(-APPLICANTS_AT_MOST);
  target.push(CmdCode.FriendApplyBc, { apply: inShort(player) });
  // The resident is looked up again when the time comes, and then answers all his applicants, not
  // just this one.
  if (isResident(target)) player.later(answerTime(target), () => welcome(other(player, target.playerId)));
}

/** Nobody reads his letters at once, and who is away reads them when he looks in. */
const answerTime = (resident: Player) =>
  inShort(resident).online ? hesitation(resident, 5, 20) : hesitation(resident, 300, 900);

/** He writes within the hour; if the city sleeps by then, when he has time again. */
function greetSoon(resident: Player, playerId: number) {
  if (resident.greeted.includes(playerId)) return;
  // greeted is kept for good, so parting and becoming friends again brings no second letter.
  // friendsToGreet holds only what is still to be written.
  resident.greeted.push(playerId);
  resident.friendsToGreet.push(playerId);
  resident.later(hesitation(resident, 60, 600), () => greet(other(resident, resident.playerId)));
}

function greet(resident: Player) {
  const name = resident.nickname;
  const when = `成为好友 ${characterOf(resident)!.temper}`;
  for (const id of resident.friendsToGreet.filter(id => isFriend(resident, id)))
    writeEmail(other(resident, id), when, { name }, { senderId: resident.playerId });
  // Emptied so that the timer and onLife, whichever comes second, find nothing to write.
  resident.friendsToGreet = [];
}

function send(player: Player, friend: Player) {
  player.friendDay.sent.push(friend.playerId);
  befond(player, friend, GIFT_FRIENDSHIP);
  // One waiting gift per giver: if an earlier one has not been taken, today's adds friendship but
  // no second gift.
  if (!friend.friendGifts.includes(player.playerId)) friend.friendGifts.push(player.playerId);
  friend.push(CmdCode.FriendRewardGiftBc, { playerId: player.playerId });
  if (isResident(friend))
    player.later(answerTime(friend), () => sendBack(other(player, friend.playerId), player.playerId));
}

function sendBack(resident: Player, playerId: number) {
  resident.friendGifts = without(resident.friendGifts, playerId);
  // The check on sent ends the exchange for the day. Without it, two residents would answer each
  // other's gifts over and over.
  if (isFriend(resident, playerId) && !resident.friendDay.sent.includes(playerId)) {
    send(resident, other(resident, playerId));
  }
}

/** A resident is glad of everybody. */
function welcome(resident: Player) {
  for (const id of resident.friendApplicants) {
    const applicant = other(resident, id);
    // If either side is full, the application stays and is tried again next time.
    if (!isFull(resident) && !isFull(applicant)) befriend(resident, applicant);
  }
}

onLife((resident, draw) => {
  welcome(resident);
  greet(resident);
  // Friends who gave nothing can get a gift too, since sendBack asks only for the friendship and
  // that none was sent today.
  for (const id of resident.friends) if (draw(0, 2)) sendBack(resident, id);
});

const door: Door = {
  fnId: eOpenRefId.friend,
  looks: ['FriendList', 'FriendApplyList', 'FriendRecommendList', 'OtherPlayerInfo'],
};

export const friend = feature(door, state, {
  FriendList: (player, { type }) => ({
    type,
    friend: playersOf(player, player.friends).map(one => describeFriend(player, one)),
    rewardGiftCount: player.friendDay.taken,
  }),

  FriendApplyList: player => ({
    apply: playersOf(player, player.friendApplicants).map(inShort),
  }),

  /** Real players first, then whoever is here, in any order. */
  FriendRecommendList(player) {
    const strangers = player.everybody.filter(one => one !== player && !isFriend(player, one.playerId));
    const ranked = strangers.map(one => {
      const { online } = inShort(one);
      // The random part stays below 1, so the groups do not overlap: 0 to 1 for whoever is away, 1
      // to 2 for residents online, 3 to 4 for real players online.
      return { one, rank: Math.random() + Number(online) + 2 * Number(online && !isResident(one)) };
    });
    const chosen = ranked.sort((a, b) => b.rank - a.rank).slice(0, RECOMMENDED);
    return { recommend: chosen.map(({ one }) => recommend(player, one)) };
  },

  FriendFind(player, { search }) {
    const wanted = search.trim();
    // An exact name wins over a number: somebody called 12 is found before the player with id 12.
    const found =
      player.everybody.find(({ nickname }) => nickname === wanted) ??
      player.everybody.find(({ playerId }) => `${playerId}` === wanted);
    return { info: found && recommend(player, found) };
  },

  FriendApply(player, { playerId }) {
    apply(player, other(player, playerId));
    return { playerId };
  },

  /** Asks whoever can be asked. */
  FriendApplyOneKey(player, { playerIds }) {
    // Doubles are removed and the list is cut to 8 before the filter drops those whom apply would
    // refuse on their side. The player's own full list is still refused in apply.
    const asked = [...new Set(playerIds)].slice(0, RECOMMENDED).filter(id => {
      const target = other(player, id);
      const isAsked = target.friendApplicants.includes(player.playerId) || isFriend(player, id);
      return target !== player && !isAsked && !isFull(target);
    });
    for (const id of asked) apply(player, other(player, id));
    return { playerIds: asked };
  },

  /** Of several, as many as there is room for. */
  FriendApplyOpera(player, { type, playerId }) {
    const answered = playerId ? [playerId] : player.friendApplicants;
    const isAccepted = type === FriendAnswer.accept;
    if (isAccepted && isFull(player)) refuse(ResultCode.friendsFull);
    for (const id of answered) {
      if (!player.friendApplicants.includes(id)) refuse(ResultCode.badRequest);
      const applicant = other(player, id);
      // Whoever is left when the room runs out keeps waiting: with room for one and three
      // applicants, two remain.
      if (isAccepted && isFull(player)) break;
      // A full applicant causes a refusal only if he was named by id. Among several his
      // application is just removed, as when it is declined.
      if (isAccepted && !isFull(applicant)) befriend(player, applicant);
      else if (isAccepted && playerId) refuse(ResultCode.theirFriendsFull);
      else player.friendApplicants = without(player.friendApplicants, id);
    }
    return { type, playerId };
  },

  OtherPlayerInfo(player, { playerId }) {
    const one = player.other(playerId) ?? refuse(ResultCode.badRequest);
    return { info: { ...describe(one), friend: isFriend(player, playerId) } };
  },

  FriendOpera(player, { type, playerId }) {
    if (type !== FriendOpera.remove) refuse(ResultCode.badRequest);
    // playerId is a list here, and ids that are no friends are ignored. Waiting gifts go on both
    // sides, but the fondness stays.
    for (const id of player.friends.filter(id => playerId.includes(id))) {
      const friend = other(player, id);
      player.friends = without(player.friends, id);
      player.friendGifts = without(player.friendGifts, id);
      friend.friends = without(friend.friends, player.playerId);
      friend.friendGifts = without(friend.friendGifts, player.playerId);
      friend.push(CmdCode.FriendDeleteBc, { playerId: player.playerId });
    }
    return { type, playerId };
  },

  FriendSendGift(player, { playerId }) {
    const sent = player.friendDay.sent;
    if (playerId && !isFriend(player, playerId)) refuse(ResultCode.friendGone);
    if (playerId && sent.includes(playerId)) refuse(ResultCode.friendGiftSent);
    // Without an id, everybody not yet served today. sent grows during the loop below, but filter
    // has already made its own list.
    const receivers = playerId ? [playerId] : player.friends.filter(id => !sent.includes(id));
    for (const id of receivers) send(player, other(player, id));
    return { playerId: receivers };
  },

  /** What exceeds the day's limit waits for tomorrow. */
  FriendRewardGift(player, { type, playerId }) {
    const { friendDay } = player;
    const waiting = player.friendGifts.filter(id => type === FriendClaim.all || id === playerId);
    if (!waiting.length) refuse(ResultCode.friendNoGift);
    // With room for 3 and 5 waiting, 3 are taken and 2 stay. The day's count never passes the
    // limit, so the end of the slice is never negative.
    const taken = waiting.slice(0, GIFTS_A_DAY - friendDay.taken);
    if (!taken.length) refuse(ResultCode.friendGiftsFull);
    friendDay.taken += taken.length;
    player.friendGifts = player.friendGifts.filter(id => !taken.includes(id));
    const income = paySeconds(player, taken.length * GIFT_MINUTES * 60);
    const reward = [...income, ...player.grant(eCURRENCY_INITIAL_TYPE.FriendNum, taken.length * GIFT_POINTS)];
    return { type, playerId, reward, rewardGiftCount: friendDay.taken, taken };
  },
});
