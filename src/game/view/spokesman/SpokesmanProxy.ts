import { CmdCode, net } from '@gen/net';
import type { SpokesmanRewardRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { claimState } from '@/game/view/common/claims';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The player's part in the title. */
export class SpokesmanInfoVO extends net.CmdSpokesmanInfoRspMsg {
  getIsGetReward(refId: number) {
    return this.reward.includes(refId);
  }

  getRewardState({ refId, count }: Pick<SpokesmanRewardRef, 'refId' | 'count'>) {
    return claimState(this.serveCount >= count, this.getIsGetReward(refId));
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
    return new DailyReqFn(CmdCode.SpokesmanInfo, reply => this.hold(reply));
  }

  sendSpokesmanInfo() {
    return NetClient.it.ask(CmdCode.SpokesmanInfo, {}, reply => this.hold(reply));
  }

  sendSpokesmanReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.SpokesmanReward, { refId }, reply => this.infoVO.reward.push(reply.refId));
  }

  sendSpokesmanWorship() {
    return NetClient.it.askOnce(CmdCode.SpokesmanWorship, {}, () => {
      this.infoVO.worshipped = true;
    });
  }

  sendSpokesmanRedPackage(serverId: number, playerId: number) {
    return NetClient.it.askOnce(CmdCode.SpokesmanRedPackage, { serverId, playerId }, reply => {
      this.infoVO.dailyRPCount = reply.dailyRPCount;
      this.infoVO.friendId.push(reply.playerId);
    });
  }

  sendSpokesmanGiveBag(kind: net.CmdSpokesmanBagKind) {
    return NetClient.it.askOnce(CmdCode.SpokesmanGiveBag, { kind }, reply => {
      this.infoVO.given.push(kind);
      this.holdBag(reply.bag!);
    });
  }

  sendSpokesmanTakeBag(id: number) {
    return NetClient.it.askOnce(CmdCode.SpokesmanTakeBag, { id }, reply => this.holdBag(reply.bag!));
  }

  sendSpokesmanPunish(playerId: number, punishment: net.CmdSpokesmanPunishment) {
    return NetClient.it.askOnce(CmdCode.SpokesmanPunish, { playerId, punishment }, reply => {
      this.infoVO.punishments = reply.punishments;
    });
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
