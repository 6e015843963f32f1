/*
 * Keeps what the client knows of the workshop and sends its requests. Pushes, start-up requests
 * and the send methods write into the same few fields. Where a method here announces a change
 * itself, it writes the state first and notifies afterwards, so that a listener reading the proxy
 * finds the new values. Updates of projects come in two sizes: hold and offer swap whole groups,
 * while replace, replaceBase and setEnding work on the one with a given uniqueId. The paths
 * through launch also return a Launch for the caller to show.
 */
import { CmdCode, type net } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type InvestmentHistoryInfoVO, type InvestmentInvitedVO, InvestmentQuickConfigVO } from './InvestmentInfoVO';
import { InvestmentProjects } from './InvestmentProjects';
import type { elistType } from './investmentRules';

/** How a product sold, and what it brought. */
export interface Launch {
  myInvestment: net.CmdInvestmentBaseInfo;
  /** With whom; nobody, or the player himself, when it was alone. */
  targetInfo?: net.CmdInvestmentWorldInfo;
  reward: net.CmdItemVO[];
  specialReward: net.CmdItemVO[];
  targetReward: net.CmdItemVO[];
  sales: number;
  operationId?: number;
}

/** The workshop: projects on offer and in progress, finished products, and who works with the player. */
export class InvestmentProxy extends BaseProxy {
  static readonly NAME = 'InvestmentProxy';
  static get re() {
    return proxy(InvestmentProxy);
  }

  readonly projects = new InvestmentProjects();
  /**
   * Player id to the number of joint listings. The list answer sets it anew, and countPartner
   * keeps it up to date in between.
   */
  private partners = new Map<number, number>();
  private inviteds: InvestmentInvitedVO[] = [];
  private config = new InvestmentQuickConfigVO();
  /** What others offer, as it was asked for last. */
  worldInfos: net.CmdInvestmentWorldInfo[] = [];
  nextRefreshWorldTime = 0;
  verInvestmentHistoryInfoVOs: InvestmentHistoryInfoVO[] = [];

  override onRegister() {
    // The push carries the base info alone, so the injection data of the project stays as it is.
    // The ending data goes as soon as the state is no longer endOfProject.
    NetClient.it.on(CmdCode.InvestmentInfoBc, this, push => {
      this.projects.replaceBase(push.info);
      this.sendNotification(CmdCode.InvestmentInfoBc);
    });
    NetClient.it.on(CmdCode.InvestmentHistoryBc, this, push => {
      this.verInvestmentHistoryInfoVOs = push.info;
      this.sendNotification(CmdCode.InvestmentHistoryBc);
    });
    NetClient.it.on(CmdCode.InvestmentPersonalInvitedChangeBc, this, push => {
      this.holdInviteds(push);
      this.sendNotification(CmdCode.InvestmentPersonalInvited);
    });
    // The answer of the invited player comes with the new ending data. It is announced as
    // InvestmentInfoBc, so a window that already listens for project changes needs no further
    // code.
    NetClient.it.on(CmdCode.InvestmentAnswerBc, this, ({ nickname, text, uniqueId, endingInfo }) => {
      this.projects.setEnding(uniqueId, endingInfo);
      UIHelper.showTips(`${nickname}：${text}`);
      this.sendNotification(CmdCode.InvestmentInfoBc);
    });
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.InvestmentList, this.holdList),
      new InitReqFn(CmdCode.InvestmentHistory, reply => {
        this.verInvestmentHistoryInfoVOs = reply.info;
      }),
      new InitReqFn(CmdCode.InvestmentPersonalInvited, this.holdInviteds),
    ];
  }

  /**
   * An arrow function in a field, because it is handed over as a bare callback and must still find
   * this. It replaces projects and partner counts together, as one answer brings both.
   */
  private readonly holdList = ({ info, partners }: net.CmdInvestmentListRspMsg) => {
    this.projects.hold(info);
    this.partners = new Map(partners.map(({ playerId, count }) => [playerId, count]));
  };

  private readonly holdInviteds = ({ info }: Pick<net.CmdInvestmentPersonalInvitedRspMsg, 'info'>) => {
    this.inviteds = info;
    // An invitation runs out without a change to the list. Its end time is therefore registered
    // under the code that announces changed invitations; the entry itself stays in inviteds, and
    // getInvitedsInfoVOs leaves it out.
    for (const { endTime } of info) ExpireTimerProxy.re.add(endTime, { name: CmdCode.InvestmentPersonalInvited });
  };

  /** Who asks, as long as the question stands. */
  getInvitedsInfoVOs() {
    return this.inviteds.filter(({ endTime }) => endTime > TimerUtils.serverTime);
  }

  getQuickConfig() {
    return this.config;
  }

  /** How often the player has listed something together with somebody. */
  getCount(playerId: number) {
    return this.partners.get(playerId) ?? 0;
  }

  getInvestmentHistoryInfoVO(investmentRefId: number) {
    return this.verInvestmentHistoryInfoVOs.find(one => one.investmentRefId === investmentRefId);
  }

  send1650() {
    return NetClient.it.ask(CmdCode.InvestmentList, {}, this.holdList);
  }

  /**
   * The reply to the start itself is not used. The full list is fetched after it, which renews the
   * partner counts as well.
   */
  send1653(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.InvestmentBegin, { uniqueId }, async () => {
      // Another project took its place among those on offer.
      this.holdList(await NetClient.it.send(CmdCode.InvestmentList));
    });
  }

  sendRefresh() {
    return NetClient.it.askOnce(CmdCode.InvestmentRefresh, {}, ({ info }) => this.projects.offer(info));
  }

  sendInjection(uniqueId: number) {
    // This reply holds the whole project, so the entry is swapped for a new one, or added when its
    // uniqueId is unknown.
    return NetClient.it.askOnce(CmdCode.InvestmentInjection, { uniqueId }, reply => this.projects.replace(reply.info));
  }

  sendAutoFlag(uniqueId: number, autoFlag: boolean) {
    return NetClient.it.ask(CmdCode.InvestmentAutoFlag, { uniqueId, autoFlag }, reply => {
      // Looked up when the reply is in, not before the request: hold or replace may have put a new
      // object in its place meanwhile, and a flag set on the old one would be lost.
      const info = this.projects.getInvestmentInfoVO(uniqueId)?.injectionInfo;
      if (info) info.autoFlag = reply.autoFlag;
    });
  }

  sendEnd(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.InvestmentEnd, { uniqueId }, reply => this.projects.replace(reply.info));
  }

  async sendQuickListing(uniqueId: number) {
    // This reply calls the product info and is given no partner's reward here, so it is brought
    // into the form of a Launch with an empty targetReward.
    const { info, ...reply } = await NetClient.it.sendOnce(CmdCode.InvestmentQuickListing, { uniqueId });
    return this.launch(CmdCode.InvestmentQuickListing, { ...reply, myInvestment: info, targetReward: [] });
  }

  sendOnceQuickListing() {
    return NetClient.it.askOnce(CmdCode.InvestmentOnceQuickListing, {}, reply => {
      for (const info of reply.info) this.projects.replaceBase(info);
    });
  }

  async sendReward(myUniqueId: number) {
    return this.launch(CmdCode.InvestmentReward, await NetClient.it.sendOnce(CmdCode.InvestmentReward, { myUniqueId }));
  }

  async sendListingTogether(myUniqueId: number, targetPlayerId: number, targetUniqueId: number) {
    const asked = { myUniqueId, targetPlayerId, targetUniqueId };
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentListingTogether, asked);
    // Whatever this player offers leaves the list, not just the product chosen, because the filter
    // compares the player id alone.
    this.worldInfos = this.worldInfos.filter(({ playerId }) => playerId !== targetPlayerId);
    return this.launch(CmdCode.InvestmentListingTogether, reply);
  }

  /**
   * The common end of the three listing requests that return a Launch. The product and the partner
   * count are brought up to date before the code is announced, and the result is a copy of the
   * reply with the operation id added.
   */
  private launch(code: number, reply: Launch) {
    this.projects.replaceBase(reply.myInvestment);
    this.countPartner(reply.targetInfo);
    const launch: Launch = { ...reply, operationId: BeMgr.it.getOperationId(code) };
    this.sendNotification(code);
    return launch;
  }

  private countPartner(partner?: net.CmdInvestmentWorldInfo | null) {
    // A first joint listing turns the default 0 into 1, and a fourth turns 3 into 4. Without a
    // partner nothing is written.
    if (partner) this.partners.set(partner.playerId, this.getCount(partner.playerId) + 1);
  }

  requestInWorld() {
    return NetClient.it.ask(CmdCode.InvestmentInWorld, {}, reply => {
      this.worldInfos = reply.info;
      this.nextRefreshWorldTime = reply.nextRefreshWorldTime;
    });
  }

  send1658(type: elistType, uniqueId: number, friendId = 0) {
    return NetClient.it.askOnce(CmdCode.InvestmentSendInvitation, { type, uniqueId, friendId }, reply =>
      this.projects.setEnding(uniqueId, reply.endingInfo),
    );
  }

  /** The same for everything that is finished. */
  async sendOnceInvitation(type: elistType, friendId = 0) {
    const { infos } = await NetClient.it.sendOnce(CmdCode.InvestmentOnceSendInvitation, { type, friendId });
    for (const { uniqueId, endingInfo } of infos) this.projects.setEnding(uniqueId, endingInfo);
    // Announced under the code of the single invitation, so that listeners need to know just one.
    // The number returned is that of the products in the reply.
    this.sendNotification(CmdCode.InvestmentSendInvitation);
    return infos.length;
  }

  send1669(uniqueId: number, friendId: number) {
    return NetClient.it.askOnce(CmdCode.InvestmentCancelInvitation, { uniqueId, friendId }, reply =>
      this.projects.setEnding(uniqueId, reply.endingInfo),
    );
  }

  async sendDecline({ playerId, baseInfo: { uniqueId } }: InvestmentInvitedVO) {
    await NetClient.it.sendOnce(CmdCode.InvestmentDecline, { playerId, uniqueId });
    // Both ids must match for an entry to go. If player 7 asks with products 31 and 32, declining
    // 31 leaves 32 standing.
    this.inviteds = this.inviteds.filter(one => one.playerId !== playerId || one.baseInfo.uniqueId !== uniqueId);
    this.sendNotification(CmdCode.InvestmentPersonalInvited);
  }

  send1670() {
    return NetClient.it.ask(CmdCode.InvestmentQuickConfig, {}, reply => {
      this.config = reply.config;
    });
  }

  send1673(config: InvestmentQuickConfigVO) {
    return NetClient.it.ask(CmdCode.InvestmentQuickConfigSave, { config });
  }

  async send1674() {
    const reply = await NetClient.it.send(CmdCode.InvestmentQuickStart);
    // The list is held before the partners are counted and the results go out as the body of the
    // notification, so a listener meets the projects as they are after the run.
    this.projects.hold(reply.info);
    for (const { targetInfo } of reply.results) this.countPartner(targetInfo);
    this.sendNotification(CmdCode.InvestmentQuickStart, reply.results);
  }
}
