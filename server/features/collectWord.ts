/*
 * Runs an activity in which players find words, give them to each other, ask for them and exchange
 * whole sentences for rewards. Words come from deeds counted in the stat listener, from a daily
 * present and from other players. Requests and swaps live in the player's post; a gift or a return
 * must first settle the matching record there, so that each is answered once. What this feature
 * keeps itself is the day's deed counts, whether the present was taken, and the rows with tips
 * turned off.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { type CollectWordRefs, EXCHANGE, FIND, nearest, wordsOf } from '@/game/view/collectWord/collectWordRules';
import { pick } from '@/qj/util/chance';
import { type Activity, activitiesOf, activityOf, isRunning, rowOf, runningOf } from '../activities';
import { exchange } from '../activities/sales';
import { keeps } from '../activities/state';
import { timesTaken } from '../activities/taken';
import { answerSoon, sayAbout } from '../collectWord/life';
import {
  ask,
  canAsk,
  companion,
  describeAskTarget,
  describeGiveTarget,
  describeRequest,
  describeSwap,
  give,
  keepWord,
  listed,
  postOf,
  posts,
  type Request,
  timesAsked,
  wordIdsOf,
} from '../collectWord/post';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { onStat } from '../stats';
import { hasFunction } from './funcOpen';

const KIND = net.CmdEnumActivityType.CollectWord;
const { Type_Direct_Give, Type_Apply_Give } = net.CmdCollectWordGiveType;
const { Type_Swap_Ask } = net.CmdCollectWordAskType;
const { Type_Not_Handle, Type_Give, Type_Refuse } = net.CmdCollectWordApplyType;

const stateOf = keeps(KIND, {
  /** Rows of which the player does not want to be told. */
  notTips: [] as number[],
  day: ofToday({ present: false, counts: {} as Record<string, number> }),
});

const find = (player: Player, activityId: string) => activityOf(player, KIND, activityId);

/** Sentences that he can still exchange, or all when there are none. */
function openSentences(player: Player, activity: Activity<CollectWordRefs>) {
  const rows = activity.tables[EXCHANGE];
  // A sentence with limit 2 stays open at one exchange and closes at the second. Once all are
  // closed every row comes back, so callers get an empty list only from an empty table.
  const open = rows.filter(({ refId, limit }) => timesTaken(player, activity, EXCHANGE, refId) < limit!);
  return open.length ? open : rows;
}

/** Half of what lies on the way is just what the player lacks. */
function findWord(player: Player, activity: Activity<CollectWordRefs>) {
  // The list is not freed of duplicates: a word needed by two open sentences stands in it twice
  // and is the likelier pick.
  const missing = openSentences(player, activity)
    .flatMap(wordsOf)
    .filter(id => !player.count(id));
  // With nothing missing the chance is never rolled and any word of the activity may come. The
  // other half draws from all words too, so it can also hit a missing one.
  return pick(missing.length && Math.random() < 0.5 ? missing : wordIdsOf(activity))!;
}

// Counts deeds for each running activity and grants one word at the moment the day's count reaches
// the goal. Residents and players without the function are passed over.
onStat((player, stat, _, rise) => {
  if (isResident(player) || !hasFunction(player, eOpenRefId.CollectWord)) return;
  for (const activity of activitiesOf(player, KIND).filter(one => isRunning(player, one))) {
    const deed = activity.tables[FIND].find(row => row.stat === stat);
    if (!deed) continue;
    const { counts } = stateOf(player, activity).day;
    const before = counts[stat] ?? 0;
    counts[stat] = before + rise;
    // Only the step across the goal counts: with times 5, a rise from 3 to 6 brings a word, and
    // the next from 6 to 7 does not. One big rise still brings just one.
    if (before >= deed.times || counts[stat] < deed.times) continue;
    const itemId = findWord(player, activity);
    player.grant(itemId, 1);
    player.push(CmdCode.CollectWordFoundBc, { activityId: activity.activityId, itemId });
  }
});

const waiting = ({ state }: Request) => state === Type_Not_Handle;

/** What the word is given for: a request of his, or a word of his that nothing was given back for. */
function occasion(
  player: Player,
  activity: Activity<CollectWordRefs>,
  type: number,
  uid: number,
  targetId: number,
  itemId: number,
) {
  const { requests, swaps } = postOf(player, activity);
  // The result is a function that marks the record, so checking and marking stay apart. A direct
  // gift answers nothing and has nothing to mark.
  if (type === Type_Direct_Give) return () => {};
  if (type === Type_Apply_Give) {
    // The uid alone is not enough: asker and word must fit too, or a request could be closed by
    // giving something else or to somebody else.
    const request = requests.find(one => one.applyUid === uid && one.fromId === targetId && one.itemId === itemId);
    if (!request || !waiting(request)) refuse(ResultCode.wordAnswered);
    return () => {
      request.state = Type_Give;
    };
  }
  // Any other type is taken as giving back for a swap. The word is not compared, since any word
  // will do in return.
  return settles(swaps.find(one => one.uid === uid && one.fromId === targetId));
}

/**
 * Refuses at once when the swap is unknown or already returned; the function it hands back does
 * the marking.
 */
function settles(record: { isReturned: boolean } | undefined) {
  if (!record || record.isReturned) refuse(ResultCode.wordAnswered);
  return () => {
    record.isReturned = true;
  };
}

export const collectWord = feature(FOR_ALL, posts, {
  CollectWordOtherPlayerGiveTimesInfo(player, { activityId, guild }) {
    const activity = find(player, activityId);
    return { targets: listed(player, guild).map(one => describeGiveTarget(player, activity, one)) };
  },

  CollectWordOtherPlayerItemInfo(player, { activityId, itemId, guild }) {
    find(player, activityId);
    return { targets: listed(player, guild).map(one => describeAskTarget(one, itemId)) };
  },

  CollectWordAskTimeInfo(player, { activityId, guild, itemId }) {
    const activity = find(player, activityId);
    const times = listed(player, guild).flatMap(one => timesAsked(player, activity, one.playerId));
    return { times: times.filter(time => time.itemId === itemId) };
  },

  CollectWordAskTimeTargetInfo: (player, { activityId, targetId }) => ({
    times: timesAsked(player, find(player, activityId), targetId),
  }),

  CollectWordGive(player, { activityId, targetId, itemId, type, uid }) {
    const activity = find(player, activityId);
    // Whoever has asked, or given, may have left the guild since: he gets his word all the same.
    const receiver = type === Type_Direct_Give ? companion(player, targetId) : player.other(targetId);
    if (!receiver || receiver === player) refuse(ResultCode.badRequest);
    // The second pair of brackets runs the marking. After it the request no longer waits, or the
    // swap is returned, so the same uid is refused next time.
    occasion(player, activity, type, uid ?? 0, targetId, itemId)();
    give(player, receiver, activity, itemId);
    return { activityId, targetId, itemId, type, uid, thanks: sayAbout(receiver, player, activity, 'thanks', itemId) };
  },

  /** In return for a word anybody can be asked for any; otherwise only who has it. */
  CollectWordAsk(player, { activityId, targetId, itemId, type, uid, guild }) {
    const activity = find(player, activityId);
    const canGive = (one: Player) => one.count(itemId) > 0 && canAsk(player, activity, one.playerId, itemId);
    const isReturn = type === Type_Swap_Ask;
    // Three cases: a return goes to the other party of the swap, guild or not; a named target must
    // be a companion; without a target everybody listed who can give is asked.
    const one = isReturn ? player.other(targetId) : targetId ? companion(player, targetId) : undefined;
    // Looked up by toId, the reverse of giving back: here the player gave the word and the target
    // received it.
    if (isReturn) settles(postOf(player, activity).swaps.find(swap => swap.uid === uid && swap.toId === targetId))();
    const targets = one ? [one] : listed(player, !!guild).filter(canGive);
    // In a return the target need not hold the word. The listed ones have passed canGive already,
    // so only a named target is checked for it here.
    if (!targets.length || (!isReturn && one && !one.count(itemId))) refuse(ResultCode.wordNobody);
    for (const { playerId } of targets) {
      const target = player.other(playerId)!;
      answerSoon(player, target, activity, ask(player, target, activity, itemId));
    }
    const times = targets.map(({ playerId }) => ({ targetId: playerId, itemId, lastAskTime: player.now }));
    return { activityId, targetId, itemId, type, uid, times };
  },

  CollectWordApplyInfo(player, { activityId }) {
    const { requests, swaps } = postOf(player, find(player, activityId));
    const people = player.world.players;
    return {
      activityId,
      applies: requests.flatMap(one => {
        // Requests from people the world no longer knows are left out of the answer, but stay in
        // the post.
        const from = people.get(one.fromId);
        return from ? [describeRequest(one, from)] : [];
      }),
      newSwapUids: swaps.filter(({ isNew }) => isNew).map(({ uid }) => uid),
    };
  },

  CollectWordApplyRefuse(player, { activityId, applyUid }) {
    const activity = find(player, activityId);
    // Without an applyUid all waiting requests are refused together; answered ones are never
    // touched.
    const open = postOf(player, activity).requests.filter(
      one => waiting(one) && (!applyUid || one.applyUid === applyUid),
    );
    if (!open.length) refuse(ResultCode.wordAnswered);
    for (const request of open) {
      request.state = Type_Refuse;
      keepWord(player, activity, request);
    }
    return { activityId, applyUids: open.map(one => one.applyUid) };
  },

  CollectWordSwapLog(player, { activityId }) {
    const people = player.world.players;
    return {
      activityId,
      swaps: postOf(player, find(player, activityId)).swaps.flatMap(swap => {
        const [from, to] = [people.get(swap.fromId), people.get(swap.toId)];
        return from && to ? [describeSwap(player, swap, from, to)] : [];
      }),
    };
  },

  CollectWordSwapSeen(player, { activityId }) {
    // Clears the marks from which CollectWordApplyInfo makes newSwapUids.
    for (const swap of postOf(player, find(player, activityId)).swaps) swap.isNew = false;
  },

  /** Words are exchanged until the activity is gone. */
  CollectWordExchange: (player, { activityId, refId }) => ({
    activityId,
    refId,
    reward: exchange(player, find(player, activityId), EXCHANGE, refId),
  }),

  CollectWordTips(player, { activityId, refId, notTips }) {
    const activity = find(player, activityId);
    // The row is not used; the call only checks that refId belongs to the exchange table.
    rowOf(activity, EXCHANGE, refId);
    const state = stateOf(player, activity);
    // Removing first keeps an id from standing there twice: [3, 5] with refId 3 becomes [5, 3]
    // when tips are turned off and [5] when they are turned on.
    state.notTips = state.notTips.filter(id => id !== refId);
    if (notTips) state.notTips.push(refId);
  },

  CollectWordPresent(player, { activityId }) {
    find(player, activityId);
    // Here the activity comes from runningOf, whereas an exchange makes do with find.
    const activity = runningOf(player, KIND, activityId);
    const { day } = stateOf(player, activity);
    if (day.present) refuse(ResultCode.alreadyTaken);
    day.present = true;
    const count = (word: number) => player.count(word);
    const row = nearest(openSentences(player, activity), count)!;
    const words = wordsOf(row);
    // A word of the nearest sentence that the player lacks goes first; if he has them all, any
    // word of that sentence is given.
    return { activityId, reward: player.grant(pick(words.filter(word => !count(word))) ?? pick(words)!, 1) };
  },
});
