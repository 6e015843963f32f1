/*
 * Draws one card of the weekend, which is taken, ready, or waiting for its day. The weekday and
 * the list of taken sorts decide the state, and the state decides the card, the button, the red
 * dot and the line with the days left. A click on the button sends the sort through WelfareProxy
 * and shows the reward that comes back.
 */
import { CmdCode } from '@gen/net';
import type { WeekendRewardRef } from '@gen/refs';
import { WelfareWeekendItemUI } from '@gen/ui/welfare/item/WelfareWeekendItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { daysUntil, isWeekendDay } from '../calendarRules';
import { WelfareProxy } from '../WelfareProxy';

const { p828, p829, p830, p831, p200 } = Language;
const TITLES = ['', p828, p829];

/** What a day of the weekend brings to whoever comes. */
export class WelfareWeekendItem extends WelfareWeekendItemUI {
  setData({ sort, reward }: Pick<WeekendRewardRef, 'sort' | 'reward'>) {
    const weekday = TimerUtils.getNowTimeWeek();
    const isToday = isWeekendDay(sort, weekday);
    // A taken sort counts only on its own day. On Monday a taken Saturday shows the days until the
    // next one instead.
    const isTaken = isToday && WelfareProxy.re.weekendRewardId.includes(sort);
    const isReady = isToday && !isTaken;
    this.imgCard.skin = isTaken ? 'card-off' : isReady ? 'card-hot' : 'card';
    // Sorts 1 and 2 have titles of their own; the others, 0 included, fall through to p830.
    this.lbTitle1.text = TITLES[sort] || p830;
    this.list.array = ItemUtils.design2itemList(reward);
    this.btnOK.visible = !isTaken;
    this.btnOK.skin = isReady ? 'btn-green' : 'btn-grey';
    this.btnOK.y = isReady ? 26 : 12;
    this.btnOK.mouseEnabled = isReady;
    this.btnOK.label = p200;
    this.imgRed.visible = isReady;
    this.imgGet.visible = isTaken;
    this.lbTime.visible = !isToday;
    this.lbTime.text = `${daysUntil(sort, weekday)}${p831}`;
    UIHelper.bindClick(this.btnOK, async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.WeekendRewardTake);
      showReward((await WelfareProxy.re.requestWeekendRewardTakeReqMsg(sort)).reward);
    });
  }
}
