import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The player's part in the title. */
export class SpokesmanInfoVO extends net.CmdSpokesmanInfoRspMsg {
  getIsGetReward(refId: number) {
    return this.reward.includes(refId);
  }

  /** Who speaks for the city now. */
  get current() {
    return this.spokesman.at(-1);
  }

  get isMine() {
    return this.current?.playerId === GlobalData.player.playerId;
  }

  canTake({ left, taker }: net.CmdSpokesmanBagVO) {
    return left > 0 && !taker.some(({ playerId }) => playerId === GlobalData.player.playerId);
  }
}

/** The one who speaks for the city: who it is, and what the title gives and allows. */
export class SpokesmanProxy extends BaseProxy {
  static readonly NAME = 'SpokesmanProxy';
  static get re() {
    return proxy(SpokesmanProxy);
  }

  infoVO = new SpokesmanInfoVO();

  override onRegister() {
    NetClient.it.on(CmdCode.SpokesmanBagBc, this, push => {
      this.holdBag(push.bag!);
      this.sendNotification(CmdCode.SpokesmanBagBc, push);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.SpokesmanInfo, fn: (reply: net.CmdSpokesmanInfoRspMsg) => this.hold(reply), daily: true };
  }

  override clear() {
    this.infoVO = new SpokesmanInfoVO();
  }

  async sendSpokesmanInfo() {
    const reply = await NetClient.it.send(CmdCode.SpokesmanInfo);
    this.hold(reply);
    this.sendNotification(CmdCode.SpokesmanInfo, reply);
  }

  async sendSpokesmanReward(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanReward, { refId });
    this.infoVO.reward.push(reply.refId);
    this.sendNotification(CmdCode.SpokesmanReward, reply);
    return reply;
  }

  async sendSpokesmanWorship() {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanWorship);
    this.infoVO.worshipped = true;
    this.sendNotification(CmdCode.SpokesmanWorship, reply);
    return reply;
  }

  async sendSpokesmanRedPackage(serverId: number, playerId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanRedPackage, { serverId, playerId });
    this.infoVO.dailyRPCount = reply.dailyRPCount;
    this.infoVO.friendId.push(reply.playerId);
    this.sendNotification(CmdCode.SpokesmanRedPackage, reply);
    return reply;
  }

  async sendSpokesmanGiveBag(kind: net.CmdSpokesmanBagKind) {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanGiveBag, { kind });
    this.infoVO.given.push(kind);
    this.holdBag(reply.bag!);
    this.sendNotification(CmdCode.SpokesmanGiveBag, reply);
    return reply;
  }

  async sendSpokesmanTakeBag(id: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanTakeBag, { id });
    this.holdBag(reply.bag!);
    this.sendNotification(CmdCode.SpokesmanTakeBag, reply);
    return reply;
  }

  async sendSpokesmanPunish(playerId: number, punishment: net.CmdSpokesmanPunishment) {
    const reply = await NetClient.it.sendOnce(CmdCode.SpokesmanPunish, { playerId, punishment });
    this.infoVO.punishments = reply.punishments;
    this.sendNotification(CmdCode.SpokesmanPunish, reply);
    return reply;
  }

  private hold(reply: net.CmdSpokesmanInfoRspMsg) {
    this.infoVO = Object.assign(new SpokesmanInfoVO(), reply);
  }

  private holdBag(bag: net.CmdSpokesmanBagVO) {
    const { infoVO } = this;
    const at = infoVO.bag.findIndex(({ id }) => id === bag.id);
    if (at < 0) infoVO.bag.push(bag);
    else infoVO.bag[at] = bag;
  }
}
