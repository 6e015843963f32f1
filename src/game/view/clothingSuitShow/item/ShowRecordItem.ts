/*
 * Turns one record of a show into an icon and two lines of text, telling a like from a loan by
 * whether its suitRefId leads to a suit.
 */
import type { net } from '@gen/net';
import { ShowRecordItemUI } from '@gen/ui/clothingSuitShow/item/ShowRecordItemUI';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

const clock = (time: number) => TimerUtils.timeFormat(time, 'MM-dd hh:mm');

/** A like, or a suit that was lent. */
export class ShowRecordItem extends ShowRecordItemUI {
  setData({ playerName, suitRefId, lent, time, minutes }: net.FashionShowRecord) {
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    this.imgIcon.skin = suit ? 'icon/handshake' : 'icon/red-heart';
    // For a loan, lent tells the direction: true when the suit went to playerName, false when it
    // came from him. Minutes are written for likes alone.
    this.lbText.text = !suit
      ? `${playerName}点了赞`
      : lent
        ? `把“${suit.name}”借给了${playerName}`
        : `${playerName}借来了“${suit.name}”`;
    this.lbMore.text = suit
      ? `${Language.z14}${clock(time)}`
      : `${Language.z15}${minutes}${Language.p150}　${clock(time)}`;
  }
}
