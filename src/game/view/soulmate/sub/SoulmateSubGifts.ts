/*
 * Lets the player choose a gift and give one piece of it. setData draws everything and runs again
 * after each selection, while give sends the gift, lets it fly and reports it through onGiven.
 */
import type { SoulmateGiftRef } from '@gen/refs';
import { SoulmateGiftgivingDialogUI } from '@gen/ui/soulmate/SoulmateGiftgivingDialogUI';
import { flyItem } from '@/game/view/common/flyItems';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Stage } from '@/qj/engine';
import { giftsFor, giveGift } from '../giveGift';

/** Where his hands are. */
const HANDS = 0.46;
const FLIGHT_MS = 700;

/** What he may get at once. */
export class SoulmateSubGifts extends SoulmateGiftgivingDialogUI {
  /** He has it in his hands. */
  onGiven?: (giftRefId: number, isDearest: boolean) => void;
  /**
   * The refId of the gift, not its index, so the choice survives a list in another order.
   */
  private chosen = 0;

  setData(soulmateRefId: number) {
    // There must be at least one gift, because the first is the fallback for the choice.
    const gifts = giftsFor(soulmateRefId);
    // A gift that is used up gives way to the next one.
    const chosen = gifts.find(({ refId }) => refId === this.chosen && new ItemVO(refId).getBagCount()) ?? gifts[0]!;
    this.chosen = chosen.refId;
    this.list.renderHandler = (cell, _, gift) => cell.setData(gift, soulmateRefId, gift === chosen);
    this.list.onSelect = index => {
      this.chosen = gifts[index]!.refId;
      this.setData(soulmateRefId);
    };
    this.list.array = gifts;
    this.lbGift.text = `${new ItemVO(chosen.refId).itemName} ×1`;
    this.btnGive.onClick(() => this.give(soulmateRefId, chosen));
  }

  private async give(soulmateRefId: number, { refId, dearestOf }: SoulmateGiftRef) {
    // Measured before the request, so the flight starts where the button was when it was tapped.
    const { x, y } = this.btnGive.toGlobal({ x: this.btnGive.width / 2, y: 0 });
    if (!(await giveGift(soulmateRefId, refId, 1, this.btnGive))) return;
    flyItem(refId, 1, { x, y }, { x: Stage.it.width / 2, y: Stage.it.height * HANDS }, 0, false);
    this.timer.once(FLIGHT_MS, () => this.onGiven?.(refId, dearestOf === soulmateRefId));
  }
}
