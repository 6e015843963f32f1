import { CmdCode, type net } from '@gen/net';
import type { SoulmateCardRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { cardAttrs } from './cardRules';

/** A meet card that the player owns. */
export interface SoulmateCardVO {
  cardRef: SoulmateCardRef;
  data: net.CmdSoulmateCardInfo;
  soulmateName: string;
}

/** The player's meet cards. */
export class SoulmateCards extends BaseProxy {
  private readonly cards = new Map<number, net.CmdSoulmateCardInfo>();

  override onRegister() {
    FightUtil.addSource(Language.w48, () => cardAttrs([...this.cards.values()]));
    NetClient.it.on(CmdCode.SoulmateCardUnlockBc, this, push => {
      this.cards.set(push.card!.cardRefId, push.card!);
      this.sendNotification(CmdCode.SoulmateCardUnlockBc, push);
      FightUtil.changed();
    });
  }

  override getInitReqFns() {
    const fn = ({ card }: net.CmdSoulmateCardListRspMsg) => {
      this.cards.clear();
      for (const one of card) this.cards.set(one.cardRefId, one);
      FightUtil.changed();
    };
    return { cmdCode: CmdCode.SoulmateCardList, fn };
  }

  override clear() {
    this.cards.clear();
  }

  /** Nothing for a card that the player doesn't own. */
  get(cardRefId: number): SoulmateCardVO | undefined {
    const data = this.cards.get(cardRefId);
    if (!data) return undefined;
    const cardRef = SoulmateCardRefMgr.it.getCardRefById(cardRefId)!;
    return { cardRef, data, soulmateName: SoulmateRefMgr.it.getSoulmateRefById(cardRef.soulmateRefId)!.name };
  }

  /** Those with one soulmate, in the order of their story. */
  of(soulmateRefId: number) {
    return SoulmateCardRefMgr.it.getCardRefsOf(soulmateRefId).flatMap(({ refId }) => this.get(refId) ?? []);
  }

  async sendSoulmateCardLevelUnlock(cardRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateCardLevelUnlock, { cardRefId });
    this.cards.get(cardRefId)!.unlockedLevel = reply.unlockedLevel;
    this.sendNotification(CmdCode.SoulmateCardLevelUnlock, reply);
    return reply;
  }

  async sendSoulmateCardLevelUp(cardRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateCardLevelUp, { cardRefId });
    this.cards.get(cardRefId)!.level = reply.level;
    this.sendNotification(CmdCode.SoulmateCardLevelUp, reply);
    FightUtil.changed();
    return reply;
  }

  async sendSoulmateCardLevelReward(cardRefId: number, level: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.SoulmateCardLevelReward, { cardRefId, level });
    this.cards.get(cardRefId)!.rewardedLevel.push(reply.level);
    this.sendNotification(CmdCode.SoulmateCardLevelReward, reply);
    return reply;
  }

  async sendSoulmateCardColorEgg(cardRefId: number, colorEggFlag: boolean) {
    const reply = await NetClient.it.send(CmdCode.SoulmateCardColorEgg, { cardRefId, colorEggFlag });
    this.cards.get(cardRefId)!.colorEggFlag = reply.colorEggFlag;
    this.sendNotification(CmdCode.SoulmateCardColorEgg, reply);
    return reply;
  }
}
