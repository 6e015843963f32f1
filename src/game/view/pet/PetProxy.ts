/*
 * Holds the pets, the book, the hatch count and the time of the next free egg, and sends the
 * requests that change them. The first list replaces this state as a whole; later replies and
 * pushes update parts of it. Changes to held pets go through apply, which stores them, drops those
 * that are gone, refreshes which pet each talent wears and then tells FightUtil. Views read
 * through the getters and keep no copy, since a changed pet is stored as a new object.
 */
import { CmdCode, net } from '@gen/net';
import type { PetHatchRewardRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PetGroupRefMgr } from '@/data/ref/PetRefMgr';
import { claimState } from '@/game/view/common/claims';
import { openView } from '@/game/view/common/openView';
import { TEN, timesOf } from '@/game/view/draw/drawRules';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { PET_POOL, petPool } from './hatchRules';
import { PetInfoVO } from './PetInfoVO';
import { isGrown, petsOfGroup, wornAttrs } from './petRules';

/**
 * Nests the parts under the pet root: path('bag', 7) gives the node 7 below the node 'bag'.
 */
const path = (...parts: (string | number)[]) =>
  parts.reduce<string>((before, part) => RPPathMgr.p2(before, part), RPPathMgr.prePath(eOpenRefId.pet));

/** The player's pets, who wears them, and the nest in which they hatch. */
export class PetProxy extends BaseProxy {
  static readonly NAME = 'PetProxy';
  static get re() {
    return proxy(PetProxy);
  }

  /**
   * Keyed by uniqueId, as several pets may share one itemRefId.
   */
  private readonly pets = new Map<number, PetInfoVO>();
  private book = new net.CmdPetBook();
  private hatches = new net.CmdPetHatches();
  /**
   * Infinite until the server has told the time, so that no egg counts as free before that.
   */
  private freeTime = Number.POSITIVE_INFINITY;

  override onRegister() {
    // The book is read when the source is asked, so a book replaced later is taken into account
    // without registering again.
    FightUtil.addSource(Language.t39, talentRefId => wornAttrs(this.getPetInfoByTalentId(talentRefId), this.book));
    NetClient.it.on(CmdCode.PetAddBc, this, push => {
      this.hold(push.pets);
      // The list grows within the loop, so two new pets of one kind in the same push are entered
      // once. The notification follows last, when pets and book are both up to date.
      for (const { itemRefId } of push.pets) if (!this.isKnown(itemRefId)) this.book.known.push(itemRefId);
      this.sendNotification(CmdCode.PetAddBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.PetList, ({ pets, book, hatches, freeTime }) => {
      // Cleared first, so that pets missing from a repeated list do not linger.
      this.pets.clear();
      this.hold(pets);
      this.book = book;
      this.hatches = hatches;
      this.freeTime = freeTime;
      FightUtil.changed();
    });
  }

  private hold(pets: readonly net.CmdPetInfo[]) {
    // A known uniqueId is overwritten with a fresh object, so a PetInfoVO kept from before goes
    // stale; look it up again by its id.
    for (const pet of pets) this.pets.set(pet.uniqueId, Object.assign(new PetInfoVO(), pet));
  }

  /** A change of a pet, and what it means for whoever wears it. */
  private apply(pets: readonly net.CmdPetInfo[], goneIds: readonly number[] = []) {
    // The map must be final before the talents are gone through, as each one's assistantUniqueId
    // is derived from it. A talent whose pet has left or was taken off gets 0.
    this.hold(pets);
    for (const id of goneIds) this.pets.delete(id);
    for (const talent of TalentProxy.re.talentInfoVOs)
      talent.assistantUniqueId = this.getPetInfoByTalentId(talent.talentRefId)?.uniqueId ?? 0;
    FightUtil.changed();
  }

  get all() {
    // A new array at each read, so callers may sort or filter it without touching the map.
    return [...this.pets.values()];
  }

  getPetInfoByUniqueId(uniqueId: number) {
    return this.pets.get(uniqueId);
  }

  getPetInfoByTalentId(talentRefId: number) {
    // Free pets carry talentRefId 0, so without this guard asking for talent 0 would find the
    // first free pet.
    return talentRefId > 0 ? this.all.find(pet => pet.talentRefId === talentRefId) : undefined;
  }

  /** Whom a talent could wear: every pet. */
  getPetList(_talentRefId: number) {
    return this.all;
  }

  getUnclaimedPetList() {
    return this.all.filter(({ talentRefId }) => !talentRefId);
  }

  /** Others of its kind that could go into it. */
  getTwins({ uniqueId, itemRefId }: PetInfoVO) {
    // The pet itself, worn pets and pets that have already grown are left out.
    return this.getUnclaimedPetList().filter(
      pet => pet.uniqueId !== uniqueId && pet.itemRefId === itemRefId && !isGrown(pet),
    );
  }

  getPetOwner(uniqueId: number) {
    // A pet that is free or unknown leads to a lookup of talent 0, which stands for nobody.
    return TalentProxy.re.getTalentInfoVO(this.pets.get(uniqueId)?.talentRefId ?? 0);
  }

  /** It was here once, even if it has left. */
  isKnown(petRefId: number) {
    return this.book.known.includes(petRefId);
  }

  isBookOpen(refId: number) {
    // One lookup serves both kinds of entry, so the caller need not say whether the id is a pet's
    // or a group's.
    return this.book.petRefIds.includes(refId) || this.book.groupRefIds.includes(refId);
  }

  canOpenGroup(groupRefId: number) {
    // A group can be opened while some of its pets are gone: what counts is that each was known
    // once.
    return !this.isBookOpen(groupRefId) && petsOfGroup(groupRefId).every(id => this.isKnown(id));
  }

  /** Entries of the book that wait to be opened: those of groups, or of pets. */
  getWaiting(ofGroups: boolean) {
    if (!ofGroups) return this.book.known.filter(id => !this.isBookOpen(id));
    const groups = PetGroupRefMgr.it.getRefs().map(({ refId }) => refId);
    return groups.filter(id => this.canOpenGroup(id));
  }

  hasAnyBookCanActive() {
    return this.getWaiting(true).length > 0;
  }

  hasAnyPetCanActive() {
    return this.getWaiting(false).length > 0;
  }

  getLotteryFreeTime() {
    return this.freeTime;
  }

  hasPetFreeLottery() {
    return this.freeTime < TimerUtils.serverTime;
  }

  hasTenTicket() {
    return ItemProxy.re.getCount(petPool().ticket) >= TEN;
  }

  /** Eggs that have hatched so far. */
  get hatchCount() {
    return this.hatches.count;
  }

  getHatchRewardState({ refId, count }: PetHatchRewardRef) {
    return claimState(this.hatches.count >= count, this.hatches.rewardRefIds.includes(refId));
  }

  getRPPathHatchReward() {
    return path('reward');
  }

  getRPPathLotteryBook() {
    return path('book');
  }

  getRPPathLotteryOne() {
    return path('one');
  }

  getRPPathLotteryTen() {
    return path('ten');
  }

  getRPPathLotteryBagItem(uniqueId: number) {
    return path('bag', uniqueId);
  }

  requestPetLottery(costType: net.WishTreeCostType) {
    return NetClient.it.askOnce(CmdCode.WishTree, { refId: PET_POOL, costType }, reply => {
      // The reply brings the new free time, while the hatch count is advanced here by the number
      // of eggs that costType means.
      this.freeTime = reply.freeTime;
      this.hatches.count += timesOf(costType);
    });
  }

  sendHatchReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.PetHatchReward, { refId }, reply => {
      this.hatches = reply.hatches;
    });
  }

  sendLevelUp(uniqueId: number, targetLevel: number) {
    return NetClient.it.askOnce(CmdCode.PetLevelUp, { uniqueId, targetLevel }, reply => this.apply([reply.pet]));
  }

  sendInject(uniqueId: number, times: number) {
    return NetClient.it.askOnce(CmdCode.PetInject, { uniqueId, times }, reply => this.apply([reply.pet]));
  }

  async sendInjectUp(uniqueId: number) {
    const reply = await NetClient.it.askOnce(CmdCode.PetInjectUp, { uniqueId }, reply => this.apply([reply.pet]));
    // Opened after the wait, so a request that fails shows no success window. The view is loaded
    // on demand.
    openView(async () => (await import('./PetInjectSucView')).PetInjectSucView, uniqueId);
    return reply;
  }

  async sendBreak(uniqueId: number) {
    // The pet used up by the break is removed in the same step in which the stronger one is
    // stored.
    const reply = await NetClient.it.askOnce(CmdCode.PetBreak, { uniqueId }, reply =>
      this.apply([reply.pet], [reply.usedId]),
    );
    openView(async () => (await import('./PetBreakSucView')).PetBreakSucView, uniqueId);
    return reply;
  }

  sendReset(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.PetReset, { uniqueId }, reply => this.apply([reply.pet]));
  }

  sendSell(uniqueIds: number[]) {
    // There is nothing to store, but the ids of the sold pets are taken from the reply, not from
    // the request.
    return NetClient.it.askOnce(CmdCode.PetSell, { uniqueIds }, reply => this.apply([], reply.uniqueIds));
  }

  /** 0 takes it off. */
  sendWear(uniqueId: number, talentRefId: number) {
    // The reply may change more than one pet, for instance when the talent's former pet becomes
    // free, so the whole list is applied.
    return NetClient.it.askOnce(CmdCode.PetWear, { uniqueId, talentRefId }, reply => this.apply(reply.pets));
  }

  sendBookOpen(refId: number) {
    return NetClient.it.askOnce(CmdCode.PetBookOpen, { refId }, reply => {
      // The new book must be in place before apply: the call passes no pets and serves to have
      // FightUtil count again with what the book now gives.
      this.book = reply.book;
      this.apply([]);
    });
  }
}
