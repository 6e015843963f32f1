/*
 * Stands between the pages and the server for this activity. Tables and the player's state are
 * read through DynamicActivityProxy, while the feasts are kept here and changed by the replies to
 * list, host and join. onRegister passes feast broadcasts on to the views and tells the shared
 * goal code how to measure progress. The send methods return what NetClient gives, so callers can
 * await a reply.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { measures } from '@/game/view/dynamicActivity/activityRewards';
import { doneFor } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ObservatoryFeastVO } from './ObservatoryFeastVO';
import { ObservatoryRefMgr } from './ObservatoryRefMgr';
import type { GoalTable, ObservatoryGoalRef, ObservatoryState } from './observatoryRules';

/**
 * What holds for a player without any record. getState copies just the outer object, so the inner
 * arrays and objects are shared between calls and must not be written to.
 */
const fresh: ObservatoryState = {
  stages: {},
  buffs: [],
  signs: [],
  night: { readings: 0, presents: 0 },
  feasts: [],
  hasHosted: false,
};

/** The observatories of these days: their tables, how far the player is, and the feasts that are given. */
export class ObservatoryProxy extends BaseProxy {
  static readonly NAME = 'ObservatoryProxy';
  static get re() {
    return proxy(ObservatoryProxy);
  }

  private feasts: ObservatoryFeastVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.ObservatoryFeastBc, this, push => this.sendNotification(CmdCode.ObservatoryFeastBc, push));
    // Without male a goal takes the player's own figure and so counts for everybody. A goal for
    // the other figure measures 0, however far the player is.
    measures[net.CmdEnumActivityType.observatory] = (goal, activityId) => {
      const { male = this.isMale } = goal as ObservatoryGoalRef;
      return male === this.isMale ? doneFor(DynamicActivityProxy.re.getProgress(activityId), goal) : 0;
    };
  }

  private get isMale() {
    return GlobalData.player.gender === net.CmdGenderEnum.MALE;
  }

  /**
   * Throws later if the activity isn't known, so the id must be that of a loaded one. The manager
   * holds nothing but the activity, so a new one for each call loses nothing.
   */
  getRefMgr(activityId: string) {
    return new ObservatoryRefMgr(DynamicActivityProxy.re.getActivityVOById(activityId)!);
  }

  /**
   * Fields in the player's record win over the defaults, and a field that it lacks keeps its
   * default.
   */
  getState(activityId: string) {
    return { ...fresh, ...DynamicActivityProxy.re.getPlayerInfo<ObservatoryState>(activityId) };
  }

  /** The suit for the player's own figure, and which of its pieces he has. */
  getSuit(activityId: string) {
    // suitIds has the male figure's suit at index 1 and the other at 0.
    const refId = this.getRefMgr(activityId).getConfigRef().suitIds[this.isMale ? 1 : 0];
    const pieces = ClothingSuitRefMgr.it.getPieces({ refId });
    const owned = pieces.filter(piece => ItemUtils.getResItemNum(piece) > 0);
    return { refId, name: ClothingSuitRefMgr.it.getClothingSuitRefById(refId)!.name, pieces, owned };
  }

  /** Goals that are meant for the player's figure. */
  isMeant({ male }: ObservatoryGoalRef) {
    return male === undefined || male === this.isMale;
  }

  getFeasts(activityId: string) {
    return this.feasts.filter(feast => feast.activityId === activityId);
  }

  /**
   * Undefined for an id that the last list didn't bring; callers have to allow for that.
   */
  getFeast(feastId: number) {
    return this.feasts.find(feast => feast.feastId === feastId);
  }

  sendStage(activityId: string, refId: number, clothingRefId: readonly number[], count = 1) {
    // The pieces are copied, so the request doesn't share the caller's array.
    const asked = { activityId, refId, clothingRefId: [...clothingRefId], count };
    return NetClient.it.askOnce(CmdCode.ObservatoryStage, asked);
  }

  sendDivine(activityId: string) {
    return NetClient.it.askOnce(CmdCode.ObservatoryDivine, { activityId });
  }

  sendClaim(activityId: string, table: GoalTable, refId: number) {
    const asked = { activityId, table, refId };
    return NetClient.it.askOnce(CmdCode.ObservatoryClaim, asked);
  }

  sendBuy(activityId: string, refId: number, count: number, gift: boolean) {
    const asked = { activityId, refId, count, gift };
    return NetClient.it.askOnce(CmdCode.ObservatoryBuy, asked);
  }

  /**
   * The reply replaces the whole list, so feasts that are no longer reported vanish and every VO
   * is a new object.
   */
  sendFeastList(activityId: string) {
    return NetClient.it.ask(CmdCode.ObservatoryFeastList, { activityId }, reply => {
      this.feasts = reply.feast.map(feast => new ObservatoryFeastVO(feast));
    });
  }

  sendFeastHost(activityId: string) {
    // The new feast goes to the front without waiting for the next list.
    return NetClient.it.askOnce(CmdCode.ObservatoryFeastHost, { activityId }, reply =>
      this.feasts.unshift(new ObservatoryFeastVO(reply.feast!)),
    );
  }

  sendFeastJoin(activityId: string, feastId: number) {
    return NetClient.it.askOnce(CmdCode.ObservatoryFeastJoin, { activityId, feastId }, reply => {
      // Puts the feast from the reply in the old one's place and keeps the order. If the id is no
      // longer in the list, nothing is added.
      this.feasts = this.feasts.map(one => (one.feastId === feastId ? new ObservatoryFeastVO(reply.feast!) : one));
    });
  }
}
