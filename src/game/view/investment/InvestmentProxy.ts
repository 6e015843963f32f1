import { CmdCode, type net } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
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
  private partners = new Map<number, number>();
  private inviteds: InvestmentInvitedVO[] = [];
  private config = new InvestmentQuickConfigVO();
  /** What others offer, as it was asked for last. */
  worldInfos: net.CmdInvestmentWorldInfo[] = [];
  nextRefreshWorldTime = 0;
  verInvestmentHistoryInfoVOs: InvestmentHistoryInfoVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.InvestmentInfoBc, this, push => {
      this.projects.replaceBase(push.info);
      this.sendNotification(CmdCode.InvestmentInfoBc);
    });
    NetClient.it.on(CmdCode.InvestmentHistoryBc, this, push => {
      this.verInvestmentHistoryInfoVOs = push.info;
      this.sendNotification(CmdCode.InvestmentHistoryBc);
    });
    NetClient.it.on(CmdCode.InvestmentPersonalInvitedChangeBc, this, push => {
      this.inviteds = push.info;
      this.sendNotification(CmdCode.InvestmentPersonalInvited);
    });
    NetClient.it.on(CmdCode.InvestmentAnswerBc, this, ({ nickname, text, uniqueId, endingInfo }) => {
      this.projects.setEnding(uniqueId, endingInfo);
      UIHelper.showTips(`${nickname}：${text}`);
      this.sendNotification(CmdCode.InvestmentInfoBc);
    });
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.InvestmentList, fn: this.holdList, daily: true },
      {
        cmdCode: CmdCode.InvestmentHistory,
        fn: (reply: net.CmdInvestmentHistoryRspMsg) => {
          this.verInvestmentHistoryInfoVOs = reply.info;
        },
      },
      {
        cmdCode: CmdCode.InvestmentPersonalInvited,
        fn: (reply: net.CmdInvestmentPersonalInvitedRspMsg) => {
          this.inviteds = reply.info;
        },
      },
    ];
  }

  private readonly holdList = ({ info, partners }: net.CmdInvestmentListRspMsg) => {
    this.projects.hold(info);
    this.partners = new Map(partners.map(({ playerId, count }) => [playerId, count]));
  };

  getInvitedsInfoVOs() {
    return this.inviteds;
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

  async send1650() {
    const reply = await NetClient.it.send(CmdCode.InvestmentList);
    this.holdList(reply);
    this.sendNotification(CmdCode.InvestmentList);
  }

  async send1653(uniqueId: number) {
    await NetClient.it.sendOnce(CmdCode.InvestmentBegin, { uniqueId });
    // Another project took its place among those on offer.
    this.holdList(await NetClient.it.send(CmdCode.InvestmentList));
    this.sendNotification(CmdCode.InvestmentBegin);
  }

  async sendRefresh() {
    const { info } = await NetClient.it.sendOnce(CmdCode.InvestmentRefresh);
    this.projects.offer(info);
    this.sendNotification(CmdCode.InvestmentRefresh);
  }

  async sendInjection(uniqueId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentInjection, { uniqueId });
    this.projects.replace(reply.info);
    this.sendNotification(CmdCode.InvestmentInjection, reply);
    return reply;
  }

  async sendAutoFlag(uniqueId: number, autoFlag: boolean) {
    const reply = await NetClient.it.send(CmdCode.InvestmentAutoFlag, { uniqueId, autoFlag });
    const info = this.projects.getInvestmentInfoVO(uniqueId)?.injectionInfo;
    if (info) info.autoFlag = reply.autoFlag;
    this.sendNotification(CmdCode.InvestmentAutoFlag);
  }

  async sendEnd(uniqueId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentEnd, { uniqueId });
    this.projects.replace(reply.info);
    this.sendNotification(CmdCode.InvestmentEnd);
  }

  async sendQuickListing(uniqueId: number) {
    const { info, ...reply } = await NetClient.it.sendOnce(CmdCode.InvestmentQuickListing, { uniqueId });
    this.launch(CmdCode.InvestmentQuickListing, { ...reply, myInvestment: info, targetReward: [] });
  }

  async sendOnceQuickListing() {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentOnceQuickListing);
    for (const info of reply.info) this.projects.replaceBase(info);
    this.sendNotification(CmdCode.InvestmentOnceQuickListing);
    return reply;
  }

  async sendReward(myUniqueId: number) {
    this.launch(CmdCode.InvestmentReward, await NetClient.it.sendOnce(CmdCode.InvestmentReward, { myUniqueId }));
  }

  async sendListingTogether(myUniqueId: number, targetPlayerId: number, targetUniqueId: number) {
    const asked = { myUniqueId, targetPlayerId, targetUniqueId };
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentListingTogether, asked);
    this.worldInfos = this.worldInfos.filter(({ playerId }) => playerId !== targetPlayerId);
    this.launch(CmdCode.InvestmentListingTogether, reply);
  }

  private launch(code: number, reply: Launch) {
    this.projects.replaceBase(reply.myInvestment);
    this.countPartner(reply.targetInfo);
    const launch: Launch = { ...reply, operationId: BeMgr.it.getOperationId(code) };
    this.sendNotification(code, launch);
  }

  private countPartner(partner?: net.CmdInvestmentWorldInfo | null) {
    if (partner) this.partners.set(partner.playerId, this.getCount(partner.playerId) + 1);
  }

  async requestInWorld() {
    const reply = await NetClient.it.send(CmdCode.InvestmentInWorld);
    this.worldInfos = reply.info;
    this.nextRefreshWorldTime = reply.nextRefreshWorldTime;
    this.sendNotification(CmdCode.InvestmentInWorld);
  }

  async send1658(type: elistType, uniqueId: number, friendId = 0) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentSendInvitation, { type, uniqueId, friendId });
    this.projects.setEnding(uniqueId, reply.endingInfo);
    this.sendNotification(CmdCode.InvestmentSendInvitation);
  }

  /** The same for everything that is finished. */
  async sendOnceInvitation(type: elistType, friendId = 0) {
    const { infos } = await NetClient.it.sendOnce(CmdCode.InvestmentOnceSendInvitation, { type, friendId });
    for (const { uniqueId, endingInfo } of infos) this.projects.setEnding(uniqueId, endingInfo);
    this.sendNotification(CmdCode.InvestmentSendInvitation);
    return infos.length;
  }

  async send1669(uniqueId: number, friendId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestmentCancelInvitation, { uniqueId, friendId });
    this.projects.setEnding(uniqueId, reply.endingInfo);
    this.sendNotification(CmdCode.InvestmentCancelInvitation);
  }

  async sendDecline({ playerId, baseInfo: { uniqueId } }: InvestmentInvitedVO) {
    await NetClient.it.sendOnce(CmdCode.InvestmentDecline, { playerId, uniqueId });
    this.inviteds = this.inviteds.filter(one => one.playerId !== playerId || one.baseInfo.uniqueId !== uniqueId);
    this.sendNotification(CmdCode.InvestmentPersonalInvited);
  }

  async send1670() {
    this.config = (await NetClient.it.send(CmdCode.InvestmentQuickConfig)).config;
    this.sendNotification(CmdCode.InvestmentQuickConfig);
  }

  async send1673(config: InvestmentQuickConfigVO) {
    await NetClient.it.send(CmdCode.InvestmentQuickConfigSave, { config });
    this.sendNotification(CmdCode.InvestmentQuickConfigSave);
  }

  async send1674() {
    const reply = await NetClient.it.send(CmdCode.InvestmentQuickStart);
    this.projects.hold(reply.info);
    for (const { targetInfo } of reply.results) this.countPartner(targetInfo);
    this.sendNotification(CmdCode.InvestmentQuickStart, reply.results);
  }
}
