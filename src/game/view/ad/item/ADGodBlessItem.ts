/*
 * Draws one tier of the ad blessing as a card: claimed, open or still to come. The state is asked
 * of ADGodBlessProxy whenever the row is set, and an open tier pulses until the card is set again
 * or destroyed. A click claims the tier and shows what it gave.
 */
import type { AdRef } from '@gen/refs';
import { ADGodBlessItemUI } from '@gen/ui/ad/item/ADGodBlessItemUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { Ease, Tween } from '@/qj/engine';
import { ADGodBlessProxy } from '../ADGodBlessProxy';

/**
 * One way of the pulse, from 1 to 1.2 or back.
 */
const PULSE_MS = 500;

/** What a number of ads gives. */
export class ADGodBlessItem extends ADGodBlessItemUI {
  private row!: AdRef;

  constructor() {
    super();
    const { boxReceive } = this;
    // The pivot in the middle lets the box swell around its centre and not out of a corner.
    boxReceive.pivot.set(boxReceive.width / 2, boxReceive.height / 2);
    UIHelper.bindClick(this, () => this.claim());
    this.pressedScale = 1;
  }

  setData(row: AdRef) {
    this.row = row;
    const proxy = ADGodBlessProxy.re;
    const received = proxy.isReceive(row.count);
    const claimable = proxy.isCanReward(row.count);
    this.lblTimer.text = row.count + Language.p84;
    this.imgBg.skin = received ? 'card-off' : claimable ? 'card-hot' : 'card';
    this.imgReceive.visible = received;
    // Strictly more: at 3 ads the card of 3 does not show it yet, at 4 it does.
    this.imgProg.visible = proxy.count > row.count;
    this.boxReceive.visible = claimable;
    this.list.renderHandler = (cell, _, item) => {
      cell.setData(item);
      cell.showTipsEnable = !claimable;
    };
    GameUtil.setList(this.list, ItemUtils.design2itemList(row.reward));
    // A card can be set again while it pulses. The old tween has to end first, or a claimed tier
    // would go on moving and an open one would have two tweens on one scale.
    this.rest();
    if (claimable) this.pulse(1.2);
  }

  private async claim() {
    const { re } = ADGodBlessProxy;
    const { count } = this.row;
    // The whole card takes clicks in each state, so the tier is tested here again before the
    // server is asked.
    if (re.isCanReward(count)) showReward((await re.sendAdGetReward(count)).reward);
  }

  private pulse(scale: number) {
    const next = scale > 1 ? 1 : 1.2;
    // Each tween starts the next one at its end, 1.2, 1, 1.2 and so on, and stops only by being
    // cleared.
    Tween.to(this.boxReceive.scale, { x: scale, y: scale }, PULSE_MS, Ease.quadInOut, () => this.pulse(next));
  }

  private rest() {
    Tween.clear(this.boxReceive.scale);
    this.boxReceive.scale.set(1);
  }

  override destroy() {
    // The pulse would otherwise go on restarting itself on a box that is gone.
    Tween.clear(this.boxReceive.scale);
    super.destroy();
  }
}
