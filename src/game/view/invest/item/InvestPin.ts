import { InvestPinUI } from '@gen/ui/invest/item/InvestPinUI';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { InvestProxy } from '../InvestProxy';
import { InvestUtils } from '../InvestUtils';

/** The tip of the pin, from its upper left corner. */
const TIP = { x: 36, y: 90 };
const SIZES = { own: 0.92, other: 0.8 };
const DROP = 40;
const DROP_MS = 260;

/** The head of who holds a resource point, above its field on the map. */
export class InvestPin extends InvestPinUI {
  private holderId?: number;
  private at = { x: 0, y: 0 };

  /** Where its tip stands on the map. */
  standAt(x: number, y: number) {
    this.at = { x, y };
  }

  /** A new holder's pin drops from above. */
  setData(pointId: number) {
    const holder = InvestProxy.re.getPoint(pointId)?.holder;
    const scale = InvestUtils.isMine(holder) ? SIZES.own : SIZES.other;
    this.scale.set(scale);
    this.x = this.at.x - TIP.x * scale;
    const y = this.at.y - TIP.y * scale;
    this.imgPin.skin = InvestUtils.pinSkin(holder);
    this.imgHead.visible = !!holder;
    this.imgPlus.visible = !holder;
    if (holder) this.imgHead.skin = InvestUtils.headSkin(holder);
    const holderId = holder?.playerId ?? 0;
    const isNew = this.holderId !== undefined && holderId !== this.holderId && holderId > 0;
    this.holderId = holderId;
    if (!isNew || wantsStillness()) return void Object.assign(this, { y });
    this.y = y - DROP;
    Tween.to(this, { y }, DROP_MS, Ease.backOut);
  }
}
