import type { MonthSignInRef } from '@gen/refs';
import { WelfareMonthSignInItemUI } from '@gen/ui/welfare/item/WelfareMonthSignInItemUI';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { makeUp, signToday } from '../signMonth';
import { WelfareProxy } from '../WelfareProxy';

const [INK, SOFT, HOT, LINK] = ['#5A3220', '#94674A', '#D04A2F', '#1D6A9E'];

/** A day of the calendar. */
export class WelfareMonthSignInItem extends WelfareMonthSignInItemUI {
  setData({ refId, sort, reward }: MonthSignInRef, isLight: boolean) {
    const info = WelfareProxy.re.monthSignInInfoVO!;
    const isSigned = info.signedRefIds.includes(refId);
    const isWelcomed = info.welcomedRefIds.includes(refId);
    const isMissed = info.missedRefIds.includes(refId);
    const isToday = refId === info.todayRefId;
    const isReady = isToday && !isSigned;
    const [item] = ItemUtils.design2itemList(reward);
    const isPast = refId < info.todayRefId && !isMissed;
    this.imgBand.visible = isLight;
    this.imgCard.skin = isReady ? 'card-hot' : isSigned || isPast ? 'card-off' : 'card';
    this.lbDay.text = `${sort}`;
    this.lbDay.color = isToday ? HOT : isSigned ? SOFT : INK;
    this.box.setData(item!);
    // What nobody was given pales: before he came to the city, and while the first seven days had presents of their own.
    this.box.gray = isPast && (isWelcomed || !isSigned);
    this.imgDone.visible = isSigned && !isWelcomed;
    this.lbState.text = isToday ? '今天' : isWelcomed ? '七日礼' : isSigned ? '已签' : isMissed ? Language.p821 : '';
    this.lbState.color = isToday ? HOT : isMissed ? LINK : SOFT;
    RPMgr.setIcon(isReady, this.imgCard);
    // What lies ahead or behind can be looked at.
    this.box.showTipsEnable = !isMissed && !isReady;
    this.onClick(isMissed ? makeUp : isToday ? signToday : null);
  }
}
