/*
 * Draws the card of one gift, which is signed for, ready now, gone by, or still to come. The state
 * is worked out anew on each setData from the signed ids, the gift's hours and the server time. It
 * then picks the card's skin, the words and the red point.
 */
import type { GlobalTalentGiftRef } from '@gen/refs';
import { WelfareGiftExpressItemUI } from '@gen/ui/welfare/item/WelfareGiftExpressItemUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { hoursOf, isHere } from '../calendarRules';
import { WelfareProxy } from '../WelfareProxy';

export const clock = (seconds: number) => TimerUtils.leftTime(seconds * 1000, 'hh:mm');

/** A gift on its way: who brings it, and when. */
export class WelfareGiftExpressItem extends WelfareGiftExpressItemUI {
  setData(gift: GlobalTalentGiftRef) {
    const [start, end] = hoursOf(gift);
    const isSigned = WelfareProxy.re.signForRefIds.includes(gift.refId);
    const isReady = !isSigned && isHere(gift, TimerUtils.serverTime);
    // The time since midnight is in milliseconds, the hours are in seconds. A signed gift can be
    // gone as well, so the lines below ask for isSigned first.
    const isGone = !isReady && TimerUtils.serverTime - TimerUtils.getNowZeroPoint() > end * 1000;
    const [item] = ItemUtils.design2itemList(gift.reward);
    this.imgCard.skin = isReady ? 'card-hot' : isSigned || isGone ? 'card-off' : 'card';
    PathUtil.getPaintingHeadBg({ refId: gift.talentRefId }, this.imgHead);
    this.lbName.text = gift.name;
    // One second is added to the end: 46799 becomes 46800, which is 13:00 and not 12:59.
    this.lbTime.text = `${clock(start)} - ${clock(end + 1)}`;
    this.lbWords.text = isSigned || isReady ? gift.words : waiting(isGone, isGone ? end + 1 : start);
    this.box.setData(item!);
    this.imgDone.visible = isSigned;
    RPMgr.setIcon(isReady, this.imgCard);
  }
}

const waiting = (isGone: boolean, time: number) =>
  isGone ? `等到${clock(time)}，你不在。明天同一个人来` : `还在路上，${clock(time)}到`;
