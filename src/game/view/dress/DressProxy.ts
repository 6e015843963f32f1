/*
 * Holds the server's word on suits, new pieces, outfits, the favourite and the background, and
 * answers questions about them for the screens. The init replies fill this state, broadcasts and
 * the replies to requests keep it up to date. Ownership is not kept here but asked of `ItemProxy`
 * each time. `tried` is the one part set from outside: while it is there, `look` gives it instead
 * of the favourite outfit, whereas `shownLook` ignores it.
 */
import { CmdCode, net } from '@gen/net';
import type { ClothingRef, ClothingSuitRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';
import { ChangeProxy } from '@/game/view/change/ChangeProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { bestLook, isMaleLook, mainTypeOf, shownLook } from './dressRules';

/** Clothes: which are the player's, which are new to him, what he has put together and what he shows. */
export class DressProxy extends BaseProxy {
  static readonly NAME = 'DressProxy';
  static get re() {
    return proxy(DressProxy);
  }

  private readonly suits = new Map<number, net.CmdSuitInfo>();
  private newClothes = new Set<number>();
  private readonly outfits = new Map<number, net.ICmdCustomizeInfo>();
  /**
   * Key into `outfits`, not a position in `outfitList`.
   */
  private favoriteIndex = 1;
  private background = 0;
  /** What he tries on before the mirror. */
  tried?: readonly number[];

  override onRegister() {
    NetClient.it.on(CmdCode.ClothingSuitActiveBc, this, ({ info }) => {
      // Stored before the notification goes out, so that listeners who ask back find the new
      // state.
      this.suits.set(info!.refId, info!);
      this.sendNotification(CmdCode.ClothingSuitActiveBc, info);
    });
    NetClient.it.on(CmdCode.NewClothingBc, this, ({ newClothing }) => {
      // A broadcast brings additions and joins the set, whereas `holdNew` replaces it whole.
      for (const refId of newClothing) this.newClothes.add(refId);
      this.sendNotification(CmdCode.NewClothingBc, newClothing);
    });
  }

  override getInitReqFns() {
    return [
      new InitReqFn(CmdCode.ClothingSuitInfoList, ({ info }) => {
        // Emptied first, so that a repeated init leaves no entries from before.
        this.suits.clear();
        for (const suit of info) this.suits.set(suit.refId, suit);
      }),
      new InitReqFn(CmdCode.NewClothing, this.holdNew),
      new InitReqFn(CmdCode.ClothingCustomizeInfoList, ({ info }) => {
        this.outfits.clear();
        for (const outfit of info) this.outfits.set(outfit.index, outfit);
      }),
      new InitReqFn(CmdCode.ClothingInfo, ({ favorite, clothingBmgRefId }) => {
        this.favoriteIndex = favorite!.index;
        this.background = clothingBmgRefId;
      }),
    ];
  }

  /** Nothing while the suit is not complete. */
  getSuitInfo(suitId: number) {
    return this.suits.get(suitId) ?? null;
  }

  getMySuit(): ClothingSuitRef[] {
    return ClothingSuitRefMgr.it.getRefs().filter(({ refId }) => this.suits.has(refId));
  }

  /**
   * Goes through all clothing refs on each read; keep the result in a local when it is needed more
   * than once.
   */
  get myClothes(): ClothingRef[] {
    return ClothingRefMgr.it.getRefs().filter(({ refId }) => ItemProxy.re.hasItem(refId));
  }

  getMyClothesByType(mainType: number) {
    return this.myClothes.filter(ref => mainTypeOf(ref) === mainType);
  }

  getTypeList() {
    return ClothingTypeRefMgr.it.getMainTypes();
  }

  /** The own pieces that are best in these styles, for each of the two figures. */
  getBestList(styles: readonly number[]): ClothingRef[][] {
    const own = this.myClothes;
    // The position in the result equals the ref's `male` value, which lets callers index by it.
    return [0, 1].map(male => {
      const pieces = own.filter(ref => ref.male === male);
      return bestLook(pieces, { styles }).map(refId => ClothingRefMgr.it.getClothingRefById(refId)!);
    });
  }

  isNew(refId: number) {
    return this.newClothes.has(refId);
  }

  /**
   * Asks for the figure others see, so trying on the other one does not alter the answer.
   */
  checkHasNewClothes() {
    return this.newFor(this.shownLook).length > 0;
  }

  /**
   * Follows the mirror instead: with the other figure tried on, its new pieces are the ones that
   * count.
   */
  checkTypeHasNewClothes(mainType: number) {
    return this.newFor(this.look).some(ref => mainTypeOf(ref) === mainType);
  }

  /** New pieces for the figure that wears this look: those of the other one don't hang in his room. */
  newFor(look: readonly number[]) {
    const male = isMaleLook(look);
    return [...this.newClothes]
      .map(refId => ClothingRefMgr.it.getClothingRefById(refId)!)
      .filter(ref => !!ref.male === male);
  }

  isDressClothes(refId: number) {
    return this.look.includes(refId);
  }

  get outfitList() {
    return [...this.outfits.values()];
  }

  get favorite() {
    return this.favoriteIndex;
  }

  get backgroundId() {
    return this.background;
  }

  /** What he wears by now. */
  get look() {
    // An empty array is still something tried on; only `undefined` falls back to the outfit.
    return this.tried ?? this.shownLook;
  }

  /** What others see of the player. */
  get shownLook() {
    // An outfit that is missing or holds no look becomes an empty list, and the rules then settle
    // on a look with the help of the gender.
    const favorite = this.outfits.get(this.favoriteIndex)?.look?.clothingRefId ?? [];
    return shownLook(favorite, GlobalData.player.gender === net.CmdGenderEnum.MALE);
  }

  /** Whoever shows himself in clothes of the other figure becomes that one. */
  private async follow(look: readonly number[]) {
    const { MALE, FEMALE } = net.CmdGenderEnum;
    const isMale = isMaleLook(look);
    // An empty look names no figure, so the gender stays as it is.
    if (!look.length || isMale === (GlobalData.player.gender === MALE)) return;
    await ChangeProxy.re.sendChangeFigure(isMale ? MALE : FEMALE);
  }

  async requestSave(index: number, look: readonly number[]) {
    // Only the favourite is seen by others, so only there must the figure match. It is changed
    // first: if that is rejected, the outfit is not saved either.
    if (index === this.favoriteIndex) await this.follow(look);
    const clothingRefId = [...look];
    const reply = await NetClient.it.ask(CmdCode.ClothingSaveCustomizeInfo, { index, clothingRefId }, reply => {
      // The index must belong to an unlocked outfit, as the entry is expected to be there. What is
      // kept is the look from the reply, not the one sent.
      this.outfits.get(index)!.look = reply.look;
    });
    if (index === this.favoriteIndex) this.sendNotification(NotifyName.DRESS_CLOTHES_CHANGED, this.shownLook);
    return reply;
  }

  async requestChooseFavorite(index: number) {
    await this.follow(this.outfits.get(index)?.look?.clothingRefId ?? []);
    const reply = await NetClient.it.ask(CmdCode.ClothingChooseFavorite, { index }, reply => {
      this.favoriteIndex = reply.index;
    });
    // Sent after the reply has moved `favoriteIndex`, so `shownLook` already gives the new outfit.
    this.sendNotification(NotifyName.DRESS_CLOTHES_CHANGED, this.shownLook);
    return reply;
  }

  requestRename(index: number, name: string) {
    return NetClient.it.ask(CmdCode.ClothingChangeCustomizeName, { index, name }, reply => {
      this.outfits.get(reply.index)!.name = reply.name;
    });
  }

  requestUnlockOutfit() {
    // The new entry lengthens `outfitList`, from which the price of the next one is worked out.
    return NetClient.it.askOnce(CmdCode.ClothingUnlockIndex, {}, reply =>
      this.outfits.set(reply.info!.index, reply.info!),
    );
  }

  requestChangeBackground(clothingBmgRefId: number) {
    return NetClient.it.askOnce(CmdCode.ClothingChangeBmg, { clothingBmgRefId }, reply => {
      this.background = reply.clothingBmgRefId;
    });
  }

  requestClothingSuitReward(suitRefId: number) {
    return NetClient.it.askOnce(CmdCode.ClothingSuitReward, { suitRefId }, reply => {
      this.suits.get(reply.suitRefId)!.canReward = false;
    });
  }

  /** The player has looked at these. */
  requestSeen(clothing: number[]) {
    // The reply carries the full set of pieces that are still new, so it replaces the old one.
    return NetClient.it.ask(CmdCode.ClickNewClothing, { clothing }, this.holdNew);
  }

  requestDecompose(clothing: net.ICmdItemSplitVO[]) {
    return NetClient.it.askOnce(CmdCode.ClothingDecompose, { clothing });
  }

  requestShare(index: number, channel: net.ChatChannel) {
    return NetClient.it.askOnce(CmdCode.ClothingShare, { index, channel });
  }

  /** What another player shows. */
  async requestPlayerClothing(playerId: number) {
    // Goes straight to the caller; nothing about other players is kept here.
    const { clothingInfo } = await NetClient.it.send(CmdCode.GetPlayerClothing, { playerId });
    return clothingInfo!.look!.clothingRefId ?? [];
  }

  /**
   * An arrow function, because it is handed over as a bare callback and still needs this proxy as
   * `this`.
   */
  private holdNew = ({ newClothing }: { newClothing: number[] }) => {
    this.newClothes = new Set(newClothing);
  };
}
