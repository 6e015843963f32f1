import { CmdCode, net } from '@gen/net';
import type { ManorFurnitureRef, ManorRewardRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { claimState } from '@/game/view/common/claims';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { areasOf, collected, FIRST_AREA, incomeRatio, prosperityOf } from './manorRules';

/** The saved flag that lists the furniture which the player has looked at. */
const SEEN = 'ManorSeen';
const IN_USE = 0;

/** The player's estate: its areas, what stands in them, and the plans he keeps. */
export class ManorProxy extends BaseProxy {
  static readonly NAME = 'ManorProxy';
  static get re() {
    return proxy(ManorProxy);
  }

  /** The area that is being arranged. */
  curManageArea = FIRST_AREA;
  private manor: net.CmdManorVO = new net.CmdManorVO();
  private planList: net.CmdManorPlan[] = [];
  private rewards: number[] = [];

  override onRegister() {
    // A manor that was not named bears the name of its owner.
    EventCenter.ED.on(CmdCode.PlayerRename, this, this.sendManorInfo);
    // One that opens is furnished already.
    EventCenter.ED.on(CmdCode.FuncOpenBc, this, (fnIds: number[]) => {
      if (fnIds.includes(eOpenRefId.manor)) this.sendManorInfo();
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.ManorInfo, reply => this.hold(reply));
  }

  get name() {
    return this.manor.name;
  }

  get areaIds() {
    return this.manor.areaIds;
  }

  get furniture() {
    return this.manor.furniture;
  }

  get plans() {
    return this.planList;
  }

  get prosperity() {
    return prosperityOf(this.furniture);
  }

  /** What complete suits add to the income of the shops, in ten-thousandths. */
  get incomeRatio() {
    return incomeRatio(this.owns);
  }

  readonly owns = (refId: number) => ItemProxy.re.hasItem(refId);

  /** Kinds of furniture that the player owns, of one suit or of all. */
  countCollected(suitId = 0) {
    return collected(suitId, this.owns);
  }

  hasReward(rewardRefId: number) {
    return this.rewards.includes(rewardRefId);
  }

  getRewardState({ refId, suitId, count }: ManorRewardRef) {
    return claimState(this.countCollected(suitId) >= count, this.hasReward(refId));
  }

  /** How many of a furniture wait to be put down. */
  countFree(refId: number) {
    return ItemProxy.re.getCount(refId) - this.furniture.filter(piece => piece.refId === refId).length;
  }

  getFurnitureParentTypeName(parentType: number) {
    return parentType === IN_USE ? Language.m210 : (ManorTypeRefMgr.it.getRef(parentType)?.name ?? '');
  }

  /** Type 0 is what stands in the manor. `free` leaves out what is used up. */
  getOwnedFurnitureByParentType(parentType: number, free = false): ManorFurnitureRef[] {
    const refs = ManorFurnitureRefMgr.it.getRefs();
    if (parentType === IN_USE) return refs.filter(({ refId }) => this.furniture.some(piece => piece.refId === refId));
    return refs.filter(
      ref => ref.parentType === parentType && this.owns(ref.refId) && (!free || this.countFree(ref.refId) > 0),
    );
  }

  /** Those of them that may stand in the managed area. */
  getFurnitureForArea(parentType: number) {
    const owned = this.getOwnedFurnitureByParentType(parentType, true);
    return owned.filter(({ areaRange }) => areasOf(areaRange).includes(this.curManageArea));
  }

  checkTypeHasNewFurniture(parentType: number) {
    const seen = this.seen;
    return this.getOwnedFurnitureByParentType(parentType).some(({ refId }) => !seen.includes(refId));
  }

  private get seen(): number[] {
    return PlayerAppendInfoProxy.re.getJson(SEEN, []);
  }

  /** The player has looked at the furniture of a type. */
  async seeType(parentType: number) {
    if (!this.checkTypeHasNewFurniture(parentType)) return;
    const ids = this.getOwnedFurnitureByParentType(parentType).map(({ refId }) => refId);
    await PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(SEEN, JSON.stringify([...new Set([...this.seen, ...ids])]));
  }

  sendManorInfo() {
    return NetClient.it.ask(CmdCode.ManorInfo, {}, reply => this.hold(reply));
  }

  sendPlace(furniture: net.ICmdManorFurniture) {
    return NetClient.it.ask(CmdCode.ManorPlace, { furniture }, reply => {
      const placed = reply.furniture!;
      this.manor.furniture = [...this.furniture.filter(({ id }) => id !== placed.id), placed];
    });
  }

  sendTakeBack(ids: number[]) {
    return NetClient.it.ask(CmdCode.ManorTakeBack, { ids }, reply => {
      this.manor.furniture = this.furniture.filter(({ id }) => !reply.ids.includes(id));
    });
  }

  /** Replaces all that stands in an area. */
  sendArrange(areaId: number, furniture: net.ICmdManorFurniture[]) {
    return NetClient.it.ask(CmdCode.ManorArrange, { areaId, furniture }, reply => {
      this.manor.furniture = [...this.furniture.filter(piece => piece.areaId !== areaId), ...reply.furniture];
    });
  }

  sendUnlockArea(areaId: number) {
    return NetClient.it.askOnce(CmdCode.ManorUnlockArea, { areaId }, reply => {
      this.manor.areaIds = [...this.areaIds, reply.areaId];
    });
  }

  sendMake(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.ManorMake, { refId, count });
  }

  sendSell(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.ManorSell, { refId, count });
  }

  sendSavePlan(planId: number, areaId: number) {
    return NetClient.it.ask(CmdCode.ManorSavePlan, { planId, areaId }, reply => {
      this.planList = [...this.planList.filter(plan => plan.planId !== planId), reply.plan!];
    });
  }

  sendRenamePlan(planId: number, name: string) {
    return NetClient.it.ask(CmdCode.ManorRenamePlan, { planId, name }, reply => {
      this.planList = this.planList.map(plan => (plan.planId === planId ? { ...plan, name: reply.name } : plan));
    });
  }

  sendRename(name: string) {
    return NetClient.it.ask(CmdCode.ManorRename, { name }, reply => {
      this.manor.name = reply.name;
    });
  }

  sendTakeReward(rewardRefId: number) {
    return NetClient.it.askOnce(CmdCode.ManorTakeReward, { rewardRefId }, () => {
      this.rewards = [...this.rewards, rewardRefId];
    });
  }

  async sendVisit(playerId: number) {
    return (await NetClient.it.send(CmdCode.ManorVisit, { playerId })).manor!;
  }

  private hold({ manor, plan, rewardRefIds }: net.CmdManorInfoRspMsg) {
    this.manor = manor ?? new net.CmdManorVO();
    this.planList = plan;
    this.rewards = rewardRefIds;
  }
}
