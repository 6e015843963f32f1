/*
 * Sets out a KoiStall for each ref and passes on to them the choice, the offers and the thanks.
 * setData() has to come first, because show() and leap() go through the list it fills.
 */
import type { Offer } from '@/game/view/dynamicActivity/offers';
import { Box } from '@/qj/engine';
import type { PuckyRef } from '../puckyRules';
import { KoiStall, type Water } from './KoiStall';

const WATERS: Record<string, Water> = {
  redBack: { leaf: [128, 262], fish: [148, 426], turn: -14, size: 0.84 },
  moustache: { leaf: [376, 348], fish: [376, 562], turn: 0, size: 1.02 },
  onward: { leaf: [628, 452], fish: [612, 280], turn: 17, size: 0.84 },
  ink: { leaf: [126, 652], fish: [178, 808], turn: 20, size: 0.8 },
  moon: { leaf: [626, 652], fish: [584, 812], turn: -18, size: 0.82 },
  slow: { leaf: [376, 774], fish: [376, 936], turn: -5, size: 0.8 },
};
const SWIM_MS = 1200;
const NEXT_MS = 130;
/** 慢吞 arrives when the others have. */
const SLOW = 'slow';
const SLOW_AFTER_MS = 4000;

/** Six fish and their leaves. */
export class KoiPond extends Box {
  private stalls: KoiStall[] = [];

  setData(refs: readonly PuckyRef[], pick: (stall: PuckyRef) => void) {
    this.stalls = refs.map((ref, i) => {
      // Each koi needs its entry in WATERS, as the stall reads its places from it while being
      // built.
      const stall = this.addChild(new KoiStall(ref, WATERS[ref.koi]!));
      stall.onPick(() => pick(ref));
      const isSlow = ref.koi === SLOW;
      // The third fish sets off after 260 ms. The slow one waits 4000 ms and takes 2400 instead of
      // 1200.
      stall.swimIn(isSlow ? SLOW_AFTER_MS : i * NEXT_MS, isSlow ? SWIM_MS * 2 : SWIM_MS);
      return stall;
    });
  }

  show(chosen: number, offerOf: (stall: PuckyRef) => Offer) {
    for (const stall of this.stalls) stall.show(stall.ref.refId === chosen, offerOf(stall.ref));
  }

  leap(refId: number) {
    this.stalls.find(({ ref }) => ref.refId === refId)?.leap();
  }
}
