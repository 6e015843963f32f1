/*
 * Keeps each player's post for a word-collecting activity: requests left with him, words given and
 * received, when he last asked whom, and how often he gave to whom. ask writes the time into the
 * asker's post and the request into the target's; give moves one word and records it on both
 * sides. Both then push the news to the other player, built by the describe functions. Code that
 * changes a post gets it from postOf, which creates it, while code that only looks goes through
 * seePost, which creates nothing.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { CONFIG, type CollectWordRefs, EXCHANGE, wordsOf } from '@/game/view/collectWord/collectWordRules';
import { type Activity, runOf } from '../activities';
import { onDawn } from '../days';
import { isFriend } from '../features/friend';
import { hasFunction } from '../features/funcOpen';
import { listOf, recordOf } from '../grow';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';

const { Type_Not_Handle } = net.CmdCollectWordApplyType;
/**
 * Applies to requests and to swaps separately: with 100 kept, the next one pushes out the oldest.
 */
const KEPT = 100;

const request = {
  applyUid: 0,
  fromId: 0,
  itemId: 0,
  time: 0,
  state: Type_Not_Handle as net.CmdCollectWordApplyType,
  text: '',
};
/** `isReturned`: the giver has asked for a word for it, or the receiver has given one back, each in his own record. */
const swap = { uid: 0, fromId: 0, toId: 0, itemId: 0, time: 0, text: '', isReturned: false, isNew: false };

export type Request = typeof request;
type Swap = typeof swap;

/**
 * Cloned by postOf for each new activity, but handed out as it is by seePost. Whoever writes into
 * what seePost returns would change the empty post of everybody.
 */
const EMPTY = {
  requests: listOf(request),
  swaps: listOf(swap),
  /** When somebody was last asked for a word, by his id and the word's. */
  asked: recordOf({} as Record<number, number>),
  /** How many words each has been given. */
  given: {} as Record<number, number>,
};

/** What passes between people while words are collected, by activity. */
export const posts = { wordPosts: recordOf(EMPTY) as Record<string, typeof EMPTY> };

type Kept = typeof posts;
declare module '../Player' {
  interface Player extends Kept {}
}

export function postOf(player: Player, { activityId }: Activity) {
  const all = player.wordPosts;
  // The clone gives each player lists and records of his own, and it is stored at once, so changes
  // to the returned post stay with the player.
  all[activityId] ??= structuredClone(EMPTY);
  return all[activityId];
}

/** For looking only, also at others. */
const seePost = (player: Player, { activityId }: Activity) => player.wordPosts[activityId] ?? EMPTY;

/** What others have written to him, and he to them. */
export function textsOf(player: Player, activity: Activity) {
  const { requests, swaps } = seePost(player, activity);
  return [...requests, ...swaps].map(({ text }) => text).filter(Boolean);
}

onDawn('wordPosts', player => {
  const all = player.wordPosts;
  // An activity of which no run is known counts as closed at time 0, so its post goes, too.
  for (const id in all) if (player.now >= (runOf(id)?.closeTime ?? 0)) delete all[id];
});

/**
 * The same word can occur in several exchanges; the set leaves it once.
 */
export const wordIdsOf = ({ tables }: Activity<CollectWordRefs>) => [...new Set(tables[EXCHANGE].flatMap(wordsOf))];

/** Somebody who collects words, too. */
const isCompanion = (player: Player, one: Player) =>
  (isResident(one) || hasFunction(one, eOpenRefId.CollectWord)) &&
  (isFriend(player, one.playerId) || (player.guildId > 0 && one.guildId === player.guildId));

/**
 * Filters everybody once, so a friend who is also in the guild appears a single time.
 */
export const companionsOf = (player: Player) =>
  player.everybody.filter(one => one !== player && isCompanion(player, one));

/** The friends, or who is in the same guild. */
export const listed = (player: Player, guild: boolean) =>
  companionsOf(player).filter(one => (guild ? one.guildId === player.guildId : isFriend(player, one.playerId)));

export function companion(player: Player, id: number) {
  const one = player.other(id);
  return one && one !== player && isCompanion(player, one) ? one : refuse(ResultCode.wordStranger);
}

/**
 * Object keys are strings, so the word's id is turned back into a number.
 */
export const timesAsked = (player: Player, activity: Activity<CollectWordRefs>, targetId: number) =>
  Object.entries(seePost(player, activity).asked[targetId] ?? {}).map(([itemId, lastAskTime]) => ({
    targetId,
    itemId: Number(itemId),
    lastAskTime,
  }));

export function canAsk(player: Player, activity: Activity<CollectWordRefs>, targetId: number, itemId: number) {
  const { askCDTime } = activity.tables[CONFIG][0]!;
  // The cooldown is in seconds, the times in milliseconds: asked at 500,000 with a cooldown of 60,
  // he may ask again from 560,000 on, that moment included. It holds for one person and one word,
  // so another word can be asked for at once. Never asked counts as time 0.
  return (seePost(player, activity).asked[targetId]?.[itemId] ?? 0) + askCDTime * 1000 <= player.now;
}

/** Leaves a request with somebody. It waits until he looks in. */
export function ask(player: Player, target: Player, activity: Activity<CollectWordRefs>, itemId: number, text = '') {
  const { playerId, now } = player;
  if (!wordIdsOf(activity).includes(itemId)) refuse(ResultCode.badRequest);
  // Both checks stand before the first write, so a refused request leaves neither a cooldown nor
  // an entry with the target.
  if (!canAsk(player, activity, target.playerId, itemId)) refuse(ResultCode.wordAskedLately);
  const { asked } = postOf(player, activity);
  // Keeps the times of other words asked of the same person. At the first request there is nothing
  // to spread, which is fine for undefined.
  asked[target.playerId] = { ...asked[target.playerId], [itemId]: now };
  const left = { applyUid: player.newId(), fromId: playerId, itemId, time: now, state: Type_Not_Handle, text };
  const post = postOf(target, activity);
  post.requests = [...post.requests, left].slice(-KEPT);
  target.push(CmdCode.CollectWordApplyBc, {
    activityId: activity.activityId,
    apply: describeRequest(left, player),
  });
  return left;
}

/** A word goes from hand to hand. Both keep a record of it. */
export function give(player: Player, receiver: Player, activity: Activity<CollectWordRefs>, itemId: number, text = '') {
  if (!wordIdsOf(activity).includes(itemId)) refuse(ResultCode.badRequest);
  // Paying comes first: if it throws, the receiver has been granted nothing and no record is
  // written.
  player.pay(itemId, 1);
  receiver.grant(itemId, 1);
  const [fromId, toId] = [player.playerId, receiver.playerId];
  const record = { ...swap, uid: player.newId(), fromId, toId, itemId, time: player.now, text };
  const post = postOf(player, activity);
  // Counted apart from the swaps, because old swaps drop out of the list and the number of gifts
  // must not shrink with them.
  post.given[toId] = (post.given[toId] ?? 0) + 1;
  post.swaps = [...post.swaps, record].slice(-KEPT);
  const theirs = postOf(receiver, activity);
  // The receiver gets a copy with the same uid, not the same object: `isReturned` means something
  // different on each side and is set on each by itself. Only his copy starts as new.
  theirs.swaps = [...theirs.swaps, { ...record, isNew: true }].slice(-KEPT);
  receiver.push(CmdCode.CollectWordReceiveBc, {
    activityId: activity.activityId,
    swap: describeSwap(receiver, record, player, receiver),
  });
}

/**
 * Tells the asker and changes nothing in either post; the caller sets the state of the request. If
 * the asker can't be found, nothing is sent.
 */
export function keepWord(player: Player, { activityId }: Activity, { fromId, itemId }: Request, text = '') {
  const asker = player.other(fromId);
  const { playerId, nickname } = player;
  asker?.push(CmdCode.CollectWordRefuseBc, { activityId, fromId: playerId, fromPlayerName: nickname, itemId, text });
}

export function describeRequest({ fromId, ...request }: Request, from: Player): net.ICmdCollectWordApply {
  const { nickname: fromPlayerName, playerPersonality: fromPlayerPersonality, vipLevel } = from;
  return { ...request, fromId, fromPlayerName, fromPlayerPersonality, vipLevel };
}

/**
 * `player` is the one whose record this is, and that decides how `isReturned` reads: set in the
 * giver's record it becomes `ask`, in the receiver's `give`. So at most one of the two is true.
 */
export function describeSwap(player: Player, record: Swap, from: Player, to: Player): net.ICmdCollectWordSwap {
  const { isReturned, uid, fromId, toId, itemId, time, text } = record;
  const isGiver = fromId === player.playerId;
  return {
    uid,
    fromId,
    toId,
    itemId,
    time,
    text,
    fromPlayerName: from.nickname,
    toPlayerName: to.nickname,
    fromPlayerPersonality: from.playerPersonality,
    toPlayerPersonality: to.playerPersonality,
    fromVipLevel: from.vipLevel,
    toVipLevel: to.vipLevel,
    ask: isGiver && isReturned,
    give: !isGiver && isReturned,
  };
}

export function describeGiveTarget(player: Player, activity: Activity<CollectWordRefs>, one: Player) {
  const { playerId: targetId, nickname: targetName, playerPersonality: fromPlayerPersonality, vipLevel } = one;
  // How often `player` has given to `one`, read from the giver's post.
  const giveTimes = seePost(player, activity).given[targetId] ?? 0;
  return { targetId, targetName, giveTimes, fromPlayerPersonality, vipLevel };
}

/**
 * The word is counted on the full player, the rest comes from his short description.
 */
export function describeAskTarget(one: Player, itemId: number) {
  const { playerId: targetId, nickname: targetName, playerPersonality, vipLevel, online } = inShort(one);
  return { targetId, targetName, haveCount: one.count(itemId), online, playerPersonality, vipLevel };
}
