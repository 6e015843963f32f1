/*
 * Arranges five seats and up to four guests into the hall of one show and keeps them moving. The
 * constructor gives the seats their looks and starts the timers; setData then hands each seat of
 * the show its data or locks it. The owner's hall and a visitor's differ by isOwn alone. Where
 * stillness is wanted, no timer starts and cheer does nothing.
 */
import type { net } from '@gen/net';
import { ShowHallUI } from '@gen/ui/clothingSuitShow/item/ShowHallUI';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '@/data/ref/ClothingSuitShowSeatRefMgr';
import { Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import type { SeatLook } from './ClothingSuitShowSeatItem';

/**
 * Matched by index with the seats below, so both lists must keep the same order and length.
 */
const LOOKS: SeatLook[] = ['star', 'high', 'high', 'low', 'low'];
const HOP = 14;
const HOP_MS = 140;
const HOP_EVERY_MS = 900;
const SWAY = (2 * Math.PI) / 180;
const SWAY_MS = 4000;
const RISE = 120;
const RISE_MS = 900;

/** The hall of a show with its seats and the guests on the carpet. */
export class ShowHall extends ShowHallUI {
  private readonly seats = [this.seat1, this.seat2, this.seat3, this.seat4, this.seat5];
  private readonly guests = [this.imgGuest1, this.imgGuest4, this.imgGuest2, this.imgGuest3];

  constructor() {
    super();
    for (const [i, seat] of this.seats.entries()) seat.stand(LOOKS[i]!, i % 2 === 0);
    if (wantsStillness()) return;
    this.timer.loop(HOP_EVERY_MS, () => this.hop());
    let time = 0;
    this.timer.frameLoop(elapsed => {
      time += elapsed;
      // The beam swings 2 degrees to either side in a round of 4000: at time 1000 the first seat
      // has sin(π / 2) = 1, its full swing. Adding i shifts the phase, so the beams don't swing in
      // step.
      for (const [i, seat] of this.seats.entries()) seat.sway(SWAY * Math.sin((time / SWAY_MS) * 2 * Math.PI + i));
    });
  }

  setData(showRefId: number, seats: readonly net.IFashionSeatInfo[], isOwn: boolean) {
    this.imgHall.skin = hallOf(showRefId);
    for (const [i, ref] of ClothingSuitShowSeatRefMgr.it.getSeats(showRefId).entries()) {
      // A seat without an entry is one not yet opened: the owner sees it locked, a visitor not at
      // all. An open but empty seat does have an entry, with NOBODY as its player.
      const seat = seats.find(({ seatRefId }) => seatRefId === ref.refId);
      this.seats[i]!.visible = isOwn || !!seat;
      if (seat) this.seats[i]!.setData(showRefId, seat, undefined, isOwn, isOwn);
      else this.seats[i]!.lock(ref);
    }
  }

  set guestCount(count: number) {
    // Guests come in the order of the list, not of their numbers: a count of 2 shows imgGuest1 and
    // imgGuest4. Counts above four change nothing more.
    for (const [i, guest] of this.guests.entries()) guest.visible = i < count;
  }

  /** Somebody is delighted. */
  cheer() {
    if (wantsStillness()) return;
    const heart = this.addChild(new Image());
    heart.skin = 'icon/red-heart';
    heart.width = heart.height = 44;
    const x = 260 + Math.random() * 200;
    heart.position.set(x, 820);
    Tween.to(heart, { y: heart.y - RISE, alpha: 0 }, RISE_MS, Ease.quadOut, () => heart.destroy());
  }

  private hop() {
    const present = this.guests.filter(({ visible }) => visible);
    const guest = pick(present);
    if (guest) Tween.hop(guest, HOP, HOP_MS);
  }
}

export const hallOf = (showRefId: number) =>
  `ui/clothingSuitShow/hall-${ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(showRefId)!.hall}.png`;
