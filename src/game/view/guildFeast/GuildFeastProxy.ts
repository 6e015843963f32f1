/*
 * Holds the client's copy of the guild's feast, the player's own record and the ranking, and sends
 * the requests that change them. Replies and pushes replace these fields, and notifications tell
 * the views to read them again. Whenever a feast comes in, hold sets a timer for its next change,
 * and the timer's event asks the server anew. Leaving the guild clears all three.
 */
import { CmdCode, type net } from '@gen/net';
import type { GuildFeastDonateRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { claimState } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildFeastVO } from './GuildFeastVO';

/**
 * Names both the timer that hold sets and the event that onRegister listens for, so the two must
 * stay the same.
 */
const NEXT = 'GuildFeastNext';

/** The feast of the player's guild, and what he has done for it this week. */
export class GuildFeastProxy extends BaseProxy {
  static readonly NAME = 'GuildFeastProxy';
  static get re() {
    return proxy(GuildFeastProxy);
  }

  /**
   * Filled only when a view asks for the ranking, and replaced as a whole rather than changed in
   * place.
   */
  ranks: readonly net.CmdGuildFeastRankInfo[] = [];
  private feast?: GuildFeastVO;
  /**
   * Its presence also tells that the player takes part in feasts: GuildFeastChangeBc is dropped
   * without it.
   */
  private player?: net.CmdGuildFeastPlayerInfo;

  override onRegister() {
    NetClient.it.on(CmdCode.GuildFeastChangeBc, this, push => {
      // The whole guild is told, also who is too young for feasts.
      if (!this.player) return;
      this.hold(push.feast!);
      this.sendNotification(CmdCode.GuildFeastChangeBc, push);
    });
    NetClient.it.on(CmdCode.GuildFeastSetTimeBc, this, push => {
      if (!this.feast) return;
      const { isHost, info } = this.feast;
      const time = TimerUtils.timeFormat(push.startTime, 'hh:mm');
      // The host chose the time himself, so only the others are told.
      if (!isHost) UIHelper.showTips(`${info.host!.nickname}定好了，花朝宴${time}开席`);
      this.sendNotification(CmdCode.GuildFeastSetTimeBc, push);
      this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
    });
    EventCenter.ED.on(NEXT, this, this.goOn);
    // Either event can give the player a feast he did not have before, so the state is asked for
    // again.
    for (const cause of [CmdCode.GuildCreate, CmdCode.FuncOpenBc]) {
      EventCenter.ED.on(cause, this, this.sendGuildFeastInfoReq);
    }
    EventCenter.ED.on(CmdCode.GuildMemberTypeBc, this, ({ targetId }: net.CmdGuildMemberTypeBC) => {
      if (targetId === GlobalData.player.playerId) this.sendGuildFeastInfoReq();
    });
    EventCenter.ED.on(CmdCode.GuildExit, this, this.leave);
    EventCenter.ED.on(CmdCode.GuildExitBc, this, ({ targetPlayerId }: net.CmdGuildExitBC) => {
      // If the player himself is the one who left, everything is cleared. If it was somebody else,
      // only his traces have to go, and only when there is a feast.
      if (targetPlayerId === GlobalData.player.playerId) this.leave();
      else if (this.feast) this.miss(targetPlayerId);
    });
  }

  override getInitReqFns() {
    // The first request of the day ends in holdAll like sendGuildFeastInfoReq, so both leave the
    // same state behind.
    return new DailyReqFn(CmdCode.GuildFeastInfo, reply => this.holdAll(reply));
  }

  private forget() {
    this.feast = this.player = undefined;
    this.ranks = [];
  }

  /** Nothing while the player is in no guild, or too young for feasts. */
  getGuildFeastVO() {
    return this.feast;
  }

  getPlayerInfo() {
    return this.player;
  }

  /** How far a reward is for all that the player has brought. */
  getDonateState({ refId, count }: GuildFeastDonateRef) {
    // Without a player record the defaults stand for nothing brought and nothing claimed. With 60
    // brought, a reward at 50 is reached and one at 70 is not.
    const { donateCount = 0, rewardDonate = [] } = this.getPlayerInfo() ?? {};
    return claimState(donateCount >= count, rewardDonate.includes(refId));
  }

  /** The guests are at the table. */
  get isFeasting() {
    if (!this.feast) return false;
    const { startTime, endTime } = this.feast.info;
    const now = TimerUtils.serverTime;
    // The start belongs to the feast and the end does not: from 18:00 to 20:00, 18:00 sharp is
    // true and 20:00 sharp is false.
    return now >= startTime && now < endTime;
  }

  /** Votes that the player has not cast yet. */
  get votesLeft() {
    return GuildFeastRefMgr.it.getConfigRef().voteNum - (this.player?.voteTimes ?? 0);
  }

  /** Fireworks that the player has not seen yet. */
  get hasFireworks() {
    // Each entry carries its own count, so entries of 2 and 3 make 5 shot. If watchNum is 4, only
    // 4 of them matter, and whoever has watched 4 has nothing left to see.
    const shot = this.feast?.info.fireworks.reduce((sum, { count }) => sum + count, 0) ?? 0;
    return Math.min(shot, GuildFeastRefMgr.it.getConfigRef().watchNum) > (this.player?.watched ?? 0);
  }

  sendGuildFeastInfoReq() {
    return NetClient.it.ask(CmdCode.GuildFeastInfo, {}, reply => this.holdAll(reply));
  }

  sendGuildFeastApplyReq() {
    return NetClient.it.askOnce(CmdCode.GuildFeastApply);
  }

  sendGuildFeastVoteReq(playerId: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastVote, { playerId }, reply => {
      this.player = reply.player!;
    });
  }

  /** Gives so many of a task's item to the kitchen. */
  sendGuildFeastDonateReq(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastDonate, { refId, count }, reply => {
      // The reply brings the whole record, so it replaces the old one and nothing is added up
      // here. The feast's own heat comes in through hold.
      this.player = reply.player!;
    });
  }

  sendGuildFeastDonateCountReq(refId: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastDonateCount, { refId }, reply => {
      // This reply names just the claimed reward, so it is added to a copy of the list, and
      // getDonateState then finds it claimed. A player record must be there.
      this.player!.rewardDonate = [...this.player!.rewardDonate, reply.refId];
    });
  }

  sendGuildFeastSetTimeReq(startTime: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastSetTime, { startTime });
  }

  sendGuildFeastEatReq(refId: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastEat, { refId }, reply => {
      this.player = reply.player!;
    });
  }

  sendGuildFeastFireworksReq(count: number) {
    return NetClient.it.askOnce(CmdCode.GuildFeastFireworks, { count });
  }

  sendGuildFeastWatchReq() {
    return NetClient.it.askOnce(CmdCode.GuildFeastWatch, {}, reply => {
      this.player = reply.player!;
    });
  }

  sendGuildFeastRankReq() {
    return NetClient.it.ask(CmdCode.GuildFeastRank, {}, reply => {
      this.ranks = reply.ranks;
    });
  }

  private async goOn() {
    // The icon has to wait for the reply, or it would be drawn from the phase that has just ended.
    await this.sendGuildFeastInfoReq();
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  private leave() {
    // Cleared before the notifications go out, because the views look at the proxy when they hear
    // them and close if there is no feast.
    this.forget();
    this.sendNotification(CmdCode.GuildFeastInfo);
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  /** Who has left the guild sits at none of its tables, and is no candidate. */
  private miss(playerId: number) {
    // The ranking is cut at once, so an open list drops him without asking for it again. The
    // candidates belong to the feast and change with the request below.
    this.ranks = this.ranks.filter(({ baseInfo }) => baseInfo!.playerId !== playerId);
    this.sendNotification(CmdCode.GuildFeastRank);
    this.sendGuildFeastInfoReq();
  }

  private holdAll({ feast, player }: net.CmdGuildFeastInfoRspMsg) {
    // The message may bring null, while the field knows only undefined.
    this.player = player ?? undefined;
    if (feast) this.hold(feast);
    else this.feast = undefined;
  }

  /** Looks again when the next phase begins, or the feast itself. */
  private hold(feast: net.CmdGuildFeastInfo) {
    this.feast = new GuildFeastVO(feast);
    const { startTime, statusEndTime } = feast;
    // At 17:00, with the start at 18:00 and the phase ending at 20:00, the next look is at 18:00.
    // Once the start is no longer ahead, it is at 20:00.
    const next = startTime > TimerUtils.serverTime ? Math.min(startTime, statusEndTime) : statusEndTime;
    // A moment already past gets no timer; otherwise a reply that still carried it could lead
    // straight to the next request.
    if (next > TimerUtils.serverTime) ExpireTimerProxy.re.add(next, { name: NEXT });
  }
}
