/*
 * Sets up scenes for the workbench. A sample brings the player into a state with gm commands and
 * proxy calls where it needs one, and then pushes the view that shows it. The proxies keep their
 * own picture of the day, so dealOClock is called after days have passed and before a page is
 * opened.
 */
import { eOpenRefId } from '@/data/constants';
import { SevenDaySignProxy } from '@/game/view/sevenDaySign/SevenDaySignProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { SignType } from './calendarRules';
import { DyRechargeEggProxy } from './DyRechargeEggProxy';
import { WelfareDialog } from './WelfareDialog';
import { WelfareProxy } from './WelfareProxy';
import { WelfareRechargeEggLoginView } from './WelfareRechargeEggLoginView';
import { WelfareRechargeEggView } from './WelfareRechargeEggView';
import { WelfareSevenDayPushDialog } from './WelfareSevenDayPushDialog';
import { WelfareWeiXinPushDialog } from './WelfareWeiXinPushDialog';

const open = (fnId: eOpenRefId) => ViewMgr.it.push(WelfareDialog, [fnId]);

/** Lets days pass on which he comes, and takes what they bring. */
async function live(gm: Gm, days: number) {
  // One day passes, the proxy hears of it, and only then is the present looked for. A day with
  // nothing ready goes by without a request.
  for (let i = 0; i < days; i++) {
    await gm('days', 1);
    await SevenDaySignProxy.re.dealOClock();
    const { ready } = SevenDaySignProxy.re;
    if (ready) await SevenDaySignProxy.re.sendSevenDaySign(ready.refId);
  }
}

export const samples: Samples = {
  async seven(gm) {
    await gm('level', 60);
    await live(gm, 2);
    // One more day comes and its present is left alone, so the page has something to take.
    await gm('days', 1);
    await SevenDaySignProxy.re.dealOClock();
    return open(eOpenRefId.sevenDaySign);
  },
  async month(gm) {
    // Eight rounds outlast the seven presents. Then days are skipped and stay unsigned, one day is
    // signed, and the last one is left open for the button.
    await live(gm, 8);
    await gm('days', 3);
    await WelfareProxy.re.sendMonthSignIn(SignType.today);
    await gm('days', 1);
    await WelfareProxy.re.dealOClock();
    return open(eOpenRefId.monthSignIn);
  },
  express: () => open(eOpenRefId.giftExpress),
  weekend: () => open(eOpenRefId.weekendReward),
  push: () => open(eOpenRefId.WeiXinPush),
  'push-offer': () => ViewMgr.it.push(WelfareWeiXinPushDialog),
  'seven-offer': () => ViewMgr.it.push(WelfareSevenDayPushDialog),
  async 'egg-offer'(gm) {
    await gm('reach', eOpenRefId.rechargeEgg);
    await gm('activity', 'recharge-egg');
    return ViewMgr.it.push(WelfareRechargeEggLoginView);
  },
  egg: () => ViewMgr.it.push(WelfareRechargeEggView),
  async 'egg-laid'() {
    // The ball is drawn but not taken, so the view opens with it in the nest.
    await DyRechargeEggProxy.re.sendRechargeEggInfo();
    await DyRechargeEggProxy.re.sendRechargeEggLottery();
    return ViewMgr.it.push(WelfareRechargeEggView);
  },
};
