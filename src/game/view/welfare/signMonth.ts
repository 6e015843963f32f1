/*
 * Signs days of the calendar, for its cells as well as for the button of the page. Both ways in
 * read the month's state from WelfareProxy, which must have arrived by then, and end in sign,
 * which sends the type and shows the reward. Where nothing can be signed, a tip or a question
 * comes instead.
 */
import { CmdCode } from '@gen/net';
import { eReceiveStatus } from '@/data/constants';
import { Language } from '@/data/Language';
import { SdkUtils } from '@/data/SdkUtils';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { MAKE_UP_COST, SignType } from './calendarRules';
import { WelfareProxy } from './WelfareProxy';

async function sign(type: SignType, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.MonthSignIn);
  showReward((await WelfareProxy.re.sendMonthSignIn(type)).reward);
}

/** Signs today; and who has paid something today, once more. */
export function signToday(event: ClickEvent) {
  const { signIn, signInAgain } = WelfareProxy.re.monthSignInInfoVO!;
  if (!signIn) return sign(SignType.today, event);
  if (signInAgain === eReceiveStatus.canReceive) return sign(SignType.again, event);
  // What remains after this line is a second present that still wants a payment. Where recharging
  // is hidden it is not offered, and the tip is shown instead.
  if (signInAgain === eReceiveStatus.received || SdkUtils.hideRecharge)
    return UIHelper.showTips('今天签好了，明天再来');
  const { p823, p824, xf04 } = Language;
  UIHelper.showConfirmView(`${p823}${p824}${xf04}`, () => UIHelper.showRechargeDiamondView());
}

/** The missed days come one after the other, the earliest first. */
export function makeUp(event: ClickEvent) {
  const [cost] = ItemUtils.design2itemList(MAKE_UP_COST);
  // Whichever missed cell was clicked, the first of the list is named, and the request carries no
  // day.
  const [day] = WelfareProxy.re.monthSignInInfoVO!.missedRefIds;
  const text = `${day}日：${StringUtil.format(Language.p843, `${cost!.count}${cost!.itemName}`)}`;
  UIHelper.showConfirmView(text, () => {
    if (ItemUtils.checkAndShowConsumeEnough(MAKE_UP_COST)) sign(SignType.makeUp, event);
  });
}
