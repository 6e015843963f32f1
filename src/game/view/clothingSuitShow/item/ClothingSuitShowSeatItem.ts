/*
 * Draws one seat of a show hall as taken, free or locked. ShowHall first calls stand, which sizes
 * the parts for a look, and later setData or lock as the show's data comes in; both go through
 * show, which decides what is visible. A tap ends in choose, which goes by the seat and the two
 * refs that setData stored. The origin lies at the soles, so whatever is higher has a negative y.
 */
import type { net } from '@gen/net';
import type { ClothingSuitShowRef, ClothingSuitShowSeatRef } from '@gen/refs';
import { ClothingSuitShowSeatItemUI } from '@gen/ui/clothingSuitShow/item/ClothingSuitShowSeatItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '@/data/ref/ClothingSuitShowSeatRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressModel } from '@/game/view/dress/DressModel';
import { CommonClothingActivityPreView } from '@/game/view/normalClothing/CommonClothingActivityPreView';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ClothingSuitShowProxy } from '../ClothingSuitShowProxy';
import { ClothingSuitShowThemeDialog } from '../ClothingSuitShowThemeDialog';
import { ClothingSuitShowThemeFreeDialog } from '../ClothingSuitShowThemeFreeDialog';
import { FREE_SEAT, NOBODY, profitOf } from '../suitShowRules';

const PREVIEW = 'ui/bg/fsz_bg_01.jpg';
const BEAM = 170;
const DROP = 40;
const DROP_MS = 320;

/** Where seats stand: how large who stands there is, and on what. */
const LOOKS = {
  star: { scale: 0.565, beam: 1.55, text: 26 },
  high: { scale: 0.345, beam: 1, text: 12 },
  low: { scale: 0.352, beam: 0.75, text: 12 },
};
export type SeatLook = keyof typeof LOOKS;

/** A seat of a show: who stands there in which suit, and what it earns. Its origin are the soles. */
export class ClothingSuitShowSeatItem extends ClothingSuitShowSeatItemUI {
  private look: SeatLook = 'high';
  private clickable = false;
  private seat?: net.IFashionSeatInfo;
  private seatRef?: ClothingSuitShowSeatRef;
  private showRef?: ClothingSuitShowRef;

  constructor() {
    super();
    this.boxSkipSuit.onClick(() => this.choose());
    // show() reveals the lens just for a taken seat, so seat is set when it is tapped.
    this.imgSee.onClick(() => ViewMgr.it.push(CommonClothingActivityPreView, [this.seat!.suitRefId, PREVIEW]));
  }

  /** Gives the seat its place in the hall; those on the right show their lens on the left. */
  stand(look: SeatLook, isRight = false) {
    const { scale, beam, text } = LOOKS[look];
    const isStar = look === 'star';
    this.look = look;
    const [width, height] = [DressModel.WIDTH * scale, DressModel.HEIGHT * scale];
    // Half the width to the left centres the figure, and its feet, FEET * scale down the model,
    // come to lie on y 0. drop() relies on the same formula for its resting place.
    Object.assign(this.boxFemale, { width, height, x: -width / 2, y: -DressModel.FEET * scale });
    Object.assign(this.boxSkipSuit, { width: width * 0.8, x: -width * 0.4, height: height + 60, y: -height * 0.9 });
    this.boxLock.scale.set(isStar ? 1.5 : 1);
    this.imgBeam.scale.set(beam);
    // The pivot in the middle of the upper edge (170 / 2 = 85) lets sway swing the beam like a
    // hanging lamp. Its height follows its scale: -392 * 1.55 = -607.6 for the star, -392 for high
    // and -294 for low.
    this.imgBeam.pivot.set(BEAM / 2, 0);
    this.imgBeam.position.set(0, -392 * beam);
    this.boxText.y = text;
    this.imgPlate.visible = isStar;
    if (isStar) {
      this.lbSuit.position.set(-62, 18);
      this.boxProfit.centerX = undefined;
      this.boxProfit.position.set(114, 20);
      this.lbHint.y = 20;
      this.imgAssist.y = 62;
    }
    this.imgSee.x = isStar ? 130 : isRight ? -96 : 50;
  }

  setData(showRefId: number, seat: net.IFashionSeatInfo, done?: () => void, showAssist = true, clickable = true) {
    // Must be worked out before seat is overwritten. Another suit on the same seat counts as new;
    // a first drawing, a seat that was locked until now or a different seatRefId does not, so
    // those figures appear without the drop.
    const isNew = this.seat?.seatRefId === seat.seatRefId && this.seat.suitRefId !== seat.suitRefId;
    this.clickable = clickable;
    this.seat = seat;
    this.seatRef = ClothingSuitShowSeatRefMgr.it.getRef(seat.seatRefId);
    this.showRef = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(showRefId);
    const isTaken = seat.playerId !== NOBODY;
    this.show(isTaken);
    this.labBooth.text = this.seatRef?.name ?? '';
    this.imgAssist.visible = isTaken && showAssist && seat.playerId !== GlobalData.player.playerId;
    if (!isTaken) {
      this.imgPlus.skin = 'icon-plus';
      this.imgPlus.visible = clickable;
      this.lbHint.text = clickable ? '点击选择套装' : '还空着';
      // No model is put on an empty seat, so done is called right here; for a taken seat it is
      // handed to putModelWithSuit.
      return done?.();
    }
    this.labAssistPlayer.text = StringUtil.format(Language.x9, seat.playerName!);
    this.drawProfit(seat.suitRefId);
    DressHelper.putModelWithSuit(this.boxFemale, seat.suitRefId, done);
    if (isNew) this.drop();
  }

  /** Turns the light a little, by an angle. */
  sway(angle: number) {
    this.imgBeam.rotation = angle;
  }

  /** A seat that the player can't use yet. */
  lock({ name, level }: ClothingSuitShowSeatRef) {
    // Without a seat choose() returns early, so a tap on a locked seat opens nothing, and the next
    // setData sees no change of suit.
    this.seat = undefined;
    this.show(false);
    this.labBooth.text = name;
    this.imgAssist.visible = false;
    this.imgPlus.visible = true;
    this.imgPlus.skin = 'icon-lock';
    this.lbHint.text = `${level}级开启`;
  }

  private show(isTaken: boolean) {
    this.imgPedestal.skin = `clothingSuitShow/${this.look}${isTaken ? '' : '-dark'}`;
    this.imgPedestal.x = -this.imgPedestal.width / 2;
    this.boxFemale.visible = this.imgBeam.visible = this.imgSee.visible = isTaken;
    this.boxProfit.visible = this.lbSuit.visible = isTaken;
    this.boxLock.visible = this.lbHint.visible = !isTaken;
    // The star keeps its booth sign while somebody stands there; other seats show it just while
    // they are empty.
    this.imgBooth.visible = !isTaken || this.look === 'star';
  }

  private drawProfit(suitRefId: number) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (!suit || !this.showRef) return;
    const types = ClothingSuitShowProxy.re.getClothingSuitShowBO().getCurClothingSuitShowSuitTypeRefIds();
    this.lbSuit.text = suit.name;
    // profitOf takes the suit's buff as a percentage of the show's base: a base of 20 and a buff
    // of 150 give 30 a minute. Which of the suit's two buffs counts depends on whether its type is
    // among types.
    this.labProfit.text = `${profitOf(this.showRef, suit, types)}/${Language.p150}`;
  }

  /** Comes down while its light goes on. */
  private drop() {
    // Leaves before anything is moved or dimmed, so without motion the figure simply stands in its
    // place.
    if (wantsStillness()) return;
    const { boxFemale, imgBeam } = this;
    // Taken from the look and not from the current y, so a drop that starts during another one
    // still aims at the pedestal.
    const y = -DressModel.FEET * LOOKS[this.look].scale;
    boxFemale.y = y - DROP;
    imgBeam.alpha = 0;
    Tween.to(boxFemale, { y }, DROP_MS, Ease.quadOut);
    Tween.to(imgBeam, { alpha: 1 }, DROP_MS);
  }

  private choose() {
    const { clickable, seat, seatRef, showRef } = this;
    if (!clickable || !seat || !seatRef || !showRef) return;
    const isFree = seatRef.type === FREE_SEAT;
    ViewMgr.it.push(isFree ? ClothingSuitShowThemeFreeDialog : ClothingSuitShowThemeDialog, [seat.seatRefId, showRef]);
  }
}
