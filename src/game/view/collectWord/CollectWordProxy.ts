/*
 * Holds what the client knows of words passing between players, and sends the requests for them.
 * Each activity id has one post with the requests received, the records of gifts, the uids of
 * unseen records, the ask times and the answers. Pushes and replies write into it, and views read
 * it through the getters. The player's own progress is not kept here but read from
 * DynamicActivityProxy when a CollectWordVO is made. Ask times and answers share the key form
 * targetId_itemId, so writers and readers must keep that order.
 */
import { CmdCode, net } from '@gen/net';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CollectWordRefMgr, type ExchangeRef } from './CollectWordRefMgr';
import { type CollectWordState, CollectWordVO } from './CollectWordVO';

const { Type_Give, Type_Refuse, Type_Not_Handle } = net.CmdCollectWordApplyType;

const nameOf = (itemId: number) => ItemRefMgr.it.getItemRef(itemId)?.name ?? '';

/**
 * A function and not a constant, so that each activity gets arrays, sets and maps of its own.
 */
const fresh = () => ({
  applies: [] as net.CmdCollectWordApply[],
  swaps: [] as net.CmdCollectWordSwap[],
  /** Words that came since the player looked at the records. */
  news: new Set<number>(),
  times: new Map<string, net.CmdCollectWordAskTime>(),
  /** What people said when they kept a word, by their ids and the word's. */
  answers: new Map<string, string>(),
});

/** Words to collect, and what passes between people for them. Each activity has its own of everything. */
export class CollectWordProxy extends BaseProxy {
  static readonly NAME = 'CollectWordProxy';
  static get re() {
    return proxy(CollectWordProxy);
  }

  /** The word that is chosen in the open dialog. */
  curSelectWordId: number | null = null;
  private readonly posts = new Map<string, ReturnType<typeof fresh>>();

  override onRegister() {
    NetClient.it.on(CmdCode.CollectWordApplyBc, this, push => {
      // Stored before the notification goes out, so that listeners who read the proxy find the new
      // request.
      this.post(push.activityId).applies.push(push.apply as net.CmdCollectWordApply);
      this.sendNotification(CmdCode.CollectWordApplyBc, push);
    });
    NetClient.it.on(CmdCode.CollectWordReceiveBc, this, push => {
      // Only the uid of the record is noted here; the record itself comes with
      // sendCollectWordSwapLog.
      this.post(push.activityId).news.add(push.swap.uid);
      UIHelper.showTips(`${push.swap.fromPlayerName}${Language.w240}“${nameOf(push.swap.itemId)}”`);
      this.sendNotification(CmdCode.CollectWordReceiveBc, push);
    });
    NetClient.it.on(CmdCode.CollectWordRefuseBc, this, push => {
      // An empty text gets a stock sentence, so that getAnswer still tells of the refusal.
      const answer = push.text ? `“${push.text}”` : '他把这个字留下了';
      this.post(push.activityId).answers.set(`${push.fromId}_${push.itemId}`, answer);
      this.sendNotification(CmdCode.CollectWordRefuseBc, push);
    });
    NetClient.it.on(CmdCode.CollectWordFoundBc, this, push => {
      UIHelper.showTips(`路上捡到一个“${nameOf(push.itemId)}”`);
      this.sendNotification(CmdCode.CollectWordFoundBc, push);
    });
  }

  /**
   * Makes the post on first use, also when a getter asks, so callers need no check for a missing
   * one.
   */
  private post(activityId: string) {
    let post = this.posts.get(activityId);
    if (!post) {
      post = fresh();
      this.posts.set(activityId, post);
    }
    return post;
  }

  /** Nothing before the player's state in the activity is known. */
  getCollectWordVO(activityId: string) {
    const state = DynamicActivityProxy.re.getPlayerInfo<CollectWordState>(activityId);
    // Made anew at each call, but the map of ask times is the live one: times that arrive later
    // are seen through it too.
    return state && new CollectWordVO(state, this.post(activityId).times);
  }

  getRefMgr(activityId: string) {
    return new CollectWordRefMgr(activityId);
  }

  /** How often a sentence can still be exchanged. */
  getLeft(activityId: string, { refId, count }: ExchangeRef) {
    // A limit of 2 with one exchange done leaves 1. While the player's state is not known, the
    // whole limit counts as left.
    return count - (this.getCollectWordVO(activityId)?.getExchangeInfo(refId)?.count ?? 0);
  }

  canExchange(activityId: string, row: ExchangeRef) {
    return this.getLeft(activityId, row) > 0 && ItemUtils.isCostEnough(row.cost);
  }

  /** What brings a word today, and how often it was done. */
  getFinds(activityId: string) {
    const counts = this.getCollectWordVO(activityId)?.state.day.counts ?? {};
    const rows = this.getRefMgr(activityId).getFindRefs();
    // The counter can run past what is asked for: 5 done where times is 3 is given as 3. A stat
    // without a counter is 0.
    return rows.map(({ stat, times, name }) => ({ name, times, done: Math.min(counts[stat] ?? 0, times) }));
  }

  /** When somebody may be asked for a word again. */
  getAskEnd(activityId: string, targetId: number, itemId: number) {
    const last = this.getCollectWordVO(activityId)?.getAskTimeInfo(targetId, itemId)?.lastAskTime ?? 0;
    // askCDTime is in seconds and the times are in milliseconds: asked at 1,000,000 with a pause
    // of 60, the end is 1,060,000. Without a known ask the end is just the pause counted from 0.
    return last + this.getRefMgr(activityId).getConfigRef().askCDTime * 1000;
  }

  isAskRunning(activityId: string, targetId: number, itemId: number) {
    return this.getAskEnd(activityId, targetId, itemId) > TimerUtils.serverTime;
  }

  /** What somebody said when he last kept a word. */
  getAnswer(activityId: string, targetId: number, itemId: number) {
    return this.post(activityId).answers.get(`${targetId}_${itemId}`);
  }

  getApplyInfos(activityId: string): readonly net.CmdCollectWordApply[] {
    // The live array, not a copy: settle changes its entries in place, and the reply to
    // sendCollectWordApplyInfo replaces it.
    return this.post(activityId).applies;
  }

  getWaiting(activityId: string) {
    return this.getApplyInfos(activityId).filter(({ state }) => state === Type_Not_Handle);
  }

  getSwapLogs(activityId: string): readonly net.CmdCollectWordSwap[] {
    return this.post(activityId).swaps;
  }

  getSwapLogUids(activityId: string) {
    return [...this.post(activityId).news];
  }

  removeSwapLogUids(activityId: string) {
    const { news } = this.post(activityId);
    // With nothing new there is no request and no notification. Otherwise the set is emptied
    // first, so that listeners find no news when the notification reaches them.
    if (!news.size) return;
    news.clear();
    NetClient.it.send(CmdCode.CollectWordSwapSeen, { activityId });
    this.sendNotification(NotifyName.CollectWordRecordSee);
  }

  async sendCollectWordOtherPlayerGiveTimesInfo(activityId: string, guild: boolean) {
    return (await NetClient.it.send(CmdCode.CollectWordOtherPlayerGiveTimesInfo, { activityId, guild })).targets;
  }

  async sendCollectWordOtherPlayerItemInfo(activityId: string, itemId: number, guild: boolean) {
    return (await NetClient.it.send(CmdCode.CollectWordOtherPlayerItemInfo, { activityId, itemId, guild })).targets;
  }

  async sendCollectWordAskTimeInfo(activityId: string, guild: boolean, itemId: number) {
    this.holdTimes(activityId, await NetClient.it.send(CmdCode.CollectWordAskTimeInfo, { activityId, guild, itemId }));
  }

  async sendCollectWordAskTimeTargetInfo(activityId: string, targetId: number) {
    this.holdTimes(activityId, await NetClient.it.send(CmdCode.CollectWordAskTimeTargetInfo, { activityId, targetId }));
  }

  private holdTimes(activityId: string, { times }: { times: net.CmdCollectWordAskTime[] }) {
    for (const time of times) this.post(activityId).times.set(`${time.targetId}_${time.itemId}`, time);
  }

  /** `uid` is that of the request that is answered, or of the record for which the word is given. */
  sendCollectWordGive(
    activityId: string,
    targetId: number,
    itemId: number,
    type: net.CmdCollectWordGiveType,
    uid?: number,
  ) {
    const asked = { activityId, targetId, itemId, type, uid };
    return NetClient.it.askOnce(CmdCode.CollectWordGive, asked, () => {
      // Looked up when the reply is here and not before sending, because sendCollectWordApplyInfo
      // and sendCollectWordSwapLog replace these arrays, and marks on the old ones would be lost.
      const { applies, swaps } = this.post(activityId);
      // Answering a request needs its uid; a direct gift changes nothing in the post.
      if (type === net.CmdCollectWordGiveType.Type_Apply_Give) this.settle(applies, [uid!], Type_Give);
      if (type === net.CmdCollectWordGiveType.Type_Swap_Give)
        for (const swap of swaps) if (swap.uid === uid) swap.give = true;
    });
  }

  /** With target 0 everybody of the group who can be asked. */
  sendCollectWordAsk(
    activityId: string,
    targetId: number,
    itemId: number,
    type: net.CmdCollectWordAskType,
    uid?: number,
    guild?: boolean,
  ) {
    const asked = { activityId, targetId, itemId, type, uid, guild };
    return NetClient.it.askOnce(CmdCode.CollectWordAsk, asked, reply => {
      this.holdTimes(activityId, reply);
      const { swaps, answers } = this.post(activityId);
      // A new request makes the last refusal out of date, so the answers of those who were asked
      // are dropped.
      for (const time of reply.times) answers.delete(`${time.targetId}_${itemId}`);
      if (type === net.CmdCollectWordAskType.Type_Swap_Ask)
        for (const swap of swaps) if (swap.uid === uid) swap.ask = true;
      UIHelper.showTips(Language.m266);
    });
  }

  sendCollectWordApplyInfo(activityId: string) {
    return NetClient.it.ask(CmdCode.CollectWordApplyInfo, { activityId }, reply => {
      const post = this.post(activityId);
      post.applies = reply.applies;
      // The server's list takes the place of what the pushes have gathered.
      post.news = new Set(reply.newSwapUids);
    });
  }

  sendCollectWordApplyRefuse(activityId: string, applyUid?: number) {
    // What is settled is taken from the reply and not from applyUid, so the call also works
    // without one: the reply names the requests that were refused.
    return NetClient.it.askOnce(CmdCode.CollectWordApplyRefuse, { activityId, applyUid }, reply =>
      this.settle(this.post(activityId).applies, reply.applyUids, Type_Refuse),
    );
  }

  /**
   * Changes the entries in place, so whoever holds the array sees the new state, and getWaiting
   * then leaves them out.
   */
  private settle(applies: net.CmdCollectWordApply[], uids: number[], state: net.CmdCollectWordApplyType) {
    for (const apply of applies) if (uids.includes(apply.applyUid)) apply.state = state;
  }

  sendCollectWordSwapLog(activityId: string) {
    return NetClient.it.ask(CmdCode.CollectWordSwapLog, { activityId }, reply => {
      this.post(activityId).swaps = reply.swaps;
    });
  }

  sendCollectWordExchange(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.CollectWordExchange, { activityId, refId });
  }

  /** Whether a sentence that is whole shows its badge. */
  sendCollectWordTips(activityId: string, refId: number, notTips: boolean) {
    return NetClient.it.send(CmdCode.CollectWordTips, { activityId, refId, notTips });
  }

  async sendCollectWordPresent(activityId: string) {
    return (await NetClient.it.sendOnce(CmdCode.CollectWordPresent, { activityId })).reward;
  }
}
