/*
 * Draws one pack and handles the two things a player can do with it: shake it or buy it. A shake
 * swings the picture and gives the pack's sound to the view through `say`. For buying, `setData`
 * builds an offer that carries its own command and sending function, and `ask` decides whether it
 * needs a confirmation and how it is paid.
 */
import { CmdCode } from '@gen/net';
import { LimitBeneItemUI } from '@gen/ui/dynamicActivity/limitBene/item/LimitBeneItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { drawPrice } from '@/game/view/dynamicActivity/drawPrice';
import { type Offer, offerOf, productOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { LimitBeneProxy } from '../LimitBeneProxy';
import { LimitBeneVO } from '../LimitBeneVO';
import type { LimitBeneRef } from '../limitBeneRules';

const SHAKE = 0.16;
const SHAKE_MS = 70;

interface Data {
  info: DynamicActivityVO;
  pack: LimitBeneRef;
  say: (text: string) => void;
}

/** A pack, tied up. */
export class LimitBeneItem extends LimitBeneItemUI {
  setData({ info, pack, say }: Data) {
    const { refId, name, kind, reward, sound } = pack;
    const offer = {
      ...offerOf(info, LimitBeneVO.TABLE, pack),
      code: CmdCode.LimitBeneBuy,
      // The count that `ask` passes is not used, as the request names only the activity and the
      // pack.
      buy: () => LimitBeneProxy.re.sendLimitBeneBuy(info.activityId, refId),
    };
    this.lblName.text = name;
    this.imgPack.skin = `limitBene/pack-${kind}`;
    this.listReward.array = ItemUtils.design2itemList(reward);
    drawPrice(this, offer);
    this.btnBuy.onClick(event => ask(name, offer, event));
    UIHelper.bindClick(this.boxPack, () => {
      Sound.play('dice');
      this.shake();
      say(sound);
    });
  }

  private shake(angle = SHAKE): void {
    // Each swing goes the other way at 0.8 of the last: 0.16, -0.128, 0.1024 and so on. Below 0.02
    // the box turns back to 0 and the chain ends, which takes ten swings and one return, about 770
    // ms.
    const isOver = Math.abs(angle) < SHAKE / 8;
    Tween.to(this.boxShake, { rotation: isOver ? 0 : angle }, SHAKE_MS, Ease.quadInOut, () => {
      if (!isOver) this.shake(-angle * 0.8);
    });
  }

  override destroy() {
    // The chain restarts itself from its callback, so it is stopped before the box is gone.
    Tween.clear(this.boxShake);
    super.destroy();
  }
}

/** What costs something is asked about once more. */
function ask(name: string, offer: Offer & Required<Pick<Offer, 'buy' | 'code'>>, event: ClickEvent) {
  const { cost, left, isOver, code, buy } = offer;
  const product = productOf(offer);
  // Nothing to confirm when the offer is over, sold out or free, so `takeOffer` gets it directly.
  if (isOver || !left || (!product && !cost)) return takeOffer(offer, event);
  // Only a price in items is checked here, and without enough of them the question is not asked.
  if (!product && !ItemUtils.checkAndShowConsumeEnough(cost)) return;
  return UIHelper.showBuyPackConfirmView(`${product?.price ?? ''}买下“${name}”？`, cost, async () => {
    // A product takes precedence over a cost. This path leaves before `showReward`, since the
    // goods are not in hand yet.
    if (product) return buyForMoney(product, event);
    BeMgr.it.bindCode(event.target, code);
    showReward((await buy(1)).reward);
  });
}
