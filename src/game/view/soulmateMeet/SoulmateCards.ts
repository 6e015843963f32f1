/*
 * Keeps the meet cards that the player owns, by cardRefId, and passes on what the server says
 * about them. The first list fills the map, a push adds a card, and the replies to the send
 * methods change single fields of the entries. Views read through get and of, which join an entry
 * with its reference data. FightUtil reads the same map through a callback and is told when the
 * list, a new card or a level-up changes it.
 */
import { CmdCode, type net } from '@gen/net';
import type { SoulmateCardRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy, InitReqFn } from '@/qj/facade/BaseProxy';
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
    // The callback reads the map when it is called, so it can be registered before the list has
    // arrived.
    FightUtil.addSource(Language.w48, () => cardAttrs([...this.cards.values()]));
    NetClient.it.on(CmdCode.SoulmateCardUnlockBc, this, push => {
      // Stored before the notification goes out, so that a listener who calls get at once finds
      // the new card.
      this.cards.set(push.card!.cardRefId, push.card!);
      this.sendNotification(CmdCode.SoulmateCardUnlockBc, push);
      FightUtil.changed();
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.SoulmateCardList, ({ card }) => {
      // The list replaces what was there; without this, cards missing from a later list would
      // stay.
      this.cards.clear();
      for (const one of card) this.cards.set(one.cardRefId, one);
      FightUtil.changed();
    });
  }

  /** Nothing for a card that the player doesn't own. */
  get(cardRefId: number): SoulmateCardVO | undefined {
    const data = this.cards.get(cardRefId);
    if (!data) return undefined;
    const cardRef = SoulmateCardRefMgr.it.getCardRefById(cardRefId)!;
    // Each call makes a new object around the stored data, so two results for one card differ by
    // identity: compare refIds. A result held for longer still sees a new level, since data is the
    // map's own entry.
    return { cardRef, data, soulmateName: SoulmateRefMgr.it.getSoulmateRefById(cardRef.soulmateRefId)!.name };
  }

  /** Those with one soulmate, in the order of their story. */
  of(soulmateRefId: number) {
    // The reference table gives the order. A card that isn't owned turns into an empty array,
    // which flatMap drops.
    return SoulmateCardRefMgr.it.getCardRefsOf(soulmateRefId).flatMap(({ refId }) => this.get(refId) ?? []);
  }

  sendSoulmateCardLevelUnlock(cardRefId: number) {
    // Like the three methods below, this needs a card that is in the map; for another one the
    // reply handler would throw.
    return NetClient.it.askOnce(CmdCode.SoulmateCardLevelUnlock, { cardRefId }, reply => {
      this.cards.get(cardRefId)!.unlockedLevel = reply.unlockedLevel;
    });
  }

  async sendSoulmateCardLevelUp(cardRefId: number) {
    // The level stored is the one in the reply, not the old one plus one. FightUtil hears of it
    // after the wait, so a request that fails changes nothing there.
    const reply = await NetClient.it.askOnce(CmdCode.SoulmateCardLevelUp, { cardRefId }, reply => {
      this.cards.get(cardRefId)!.level = reply.level;
    });
    FightUtil.changed();
    return reply;
  }

  sendSoulmateCardLevelReward(cardRefId: number, level: number) {
    return NetClient.it.askOnce(CmdCode.SoulmateCardLevelReward, { cardRefId, level }, reply =>
      this.cards.get(cardRefId)!.rewardedLevel.push(reply.level),
    );
  }

  sendSoulmateCardColorEgg(cardRefId: number, colorEggFlag: boolean) {
    return NetClient.it.ask(CmdCode.SoulmateCardColorEgg, { cardRefId, colorEggFlag }, reply => {
      this.cards.get(cardRefId)!.colorEggFlag = reply.colorEggFlag;
    });
  }
}
