/*
 * Draws the counter with the selected card and the days it still lasts. The days are refreshed on
 * each setData, while the picture is laid down anew only when another card is chosen.
 */
import { MonthCardStandUI } from '@gen/ui/monthCard/item/MonthCardStandUI';
import { eMonthCardType } from '@/data/constants';
import { Ease, Tween } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ActivityProxy } from '../ActivityProxy';
import { daysLeft, isForever } from '../monthCardRules';

const CARD_Y = 30;
const TURNED = -0.06;
const DROP = 40;
const DROP_MS = 260;

/** The restaurant's counter, and the card that one looks at there. */
export class MonthCardStand extends MonthCardStandUI {
  private card = 0;

  setData(card: number) {
    const { effectTime = 0 } = ActivityProxy.re.getMonthCard(card) ?? {};
    const days = daysLeft(effectTime, TimerUtils.serverTime);
    this.boxDays.visible = days > 0;
    this.lbLasts.text = isForever(effectTime) ? '一直有效' : `持续${days}天`;
    // The dialog calls setData on every draw; without this check the card would drop again after
    // each claim.
    if (card !== this.card) this.lay(card);
  }

  private lay(card: number) {
    const { imgCard } = this;
    this.card = card;
    imgCard.skin = `ui/monthCard/${eMonthCardType[card]}.png`;
    // Rotation turns around the origin, so it is set to the middle of the new picture.
    imgCard.origin.set(imgCard.width / 2, imgCard.height / 2);
    // Starts 40 above its place, at y -10, with twice the final tilt, and settles at 30.
    Object.assign(imgCard, { rotation: TURNED * 2, y: CARD_Y - DROP });
    Tween.to(imgCard, { y: CARD_Y, rotation: TURNED }, DROP_MS, Ease.backOut);
  }
}
