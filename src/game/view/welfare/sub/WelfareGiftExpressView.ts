/*
 * Shows the lane with the day's gifts and lets the player sign for the one at the door. draw takes
 * that gift and the signed ids from WelfareProxy, finds the next gift by the clock, and fills the
 * picture, the line, the list and the button from them. A click sends the id of the gift at the
 * door and shows its reward.
 */
import { CmdCode } from '@gen/net';
import { WelfareGiftExpressViewUI } from '@gen/ui/welfare/WelfareGiftExpressViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GlobalTalentGiftRefMgr } from '@/data/ref/GlobalTalentRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { hoursOf } from '../calendarRules';
import { clock } from '../item/WelfareGiftExpressItem';
import { WelfareProxy } from '../WelfareProxy';

/** From which hour on the lane looks so. */
const LIGHTS: [hour: number, light: string][] = [
  [20, 'night'],
  [17, 'evening'],
  [9, 'day'],
  [5, 'dawn'],
  [0, 'night'],
];

/** Gifts that neighbours bring at their hours. */
export class WelfareGiftExpressView extends BaseSubMediator<WelfareGiftExpressViewUI> {
  static readonly NAME = 'WelfareGiftExpressView';
  static readonly fnId = eOpenRefId.giftExpress;

  init() {
    this.setViewComponent(new WelfareGiftExpressViewUI());
  }

  private get seconds() {
    return (TimerUtils.serverTime - TimerUtils.getNowZeroPoint()) / 1000;
  }

  private get picture() {
    // LIGHTS runs from late to early, so the first hit is the right one: 18:00 is 64800 seconds,
    // less than 72000 but more than 61200, which gives evening. The row of hour 0 catches the
    // rest.
    const [, light] = LIGHTS.find(([hour]) => this.seconds >= hour * 3600)!;
    return `ui/welfare/express-${light}.png`;
  }

  override listNotificationInterests() {
    return [CmdCode.GlobalTalentSignForInfo, CmdCode.GlobalTalentSignFor];
  }

  override onInitUI() {
    this.ui.btnSign.onClick(event => this.sign(event));
  }

  override draw() {
    const { imgLane, lbLine, list, lbCount, btnSign } = this.ui;
    const { giftAtDoor, signForRefIds } = WelfareProxy.re;
    const gifts = GlobalTalentGiftRefMgr.it.getAllRefs();
    // The first start still ahead, in the order of the table; this is the nearest one only while
    // the table is sorted by hour.
    const next = gifts.map(hoursOf).find(([start]) => start > this.seconds);
    imgLane.skin = this.picture;
    lbLine.text = giftAtDoor
      ? `${giftAtDoor.name}，到门口了`
      : next
        ? `还在路上，${clock(next[0])}到`
        : '今天没有了。楚云飞正在找自己家';
    list.array = gifts;
    lbCount.text = `${signForRefIds.length}/${gifts.length}`;
    btnSign.skin = giftAtDoor ? 'btn-yellow' : 'btn-grey';
    btnSign.label = giftAtDoor ? '签收' : next ? `${clock(next[0])}再来` : '明天再来';
    RPMgr.setIcon(!!giftAtDoor, btnSign);
  }

  private async sign({ target }: ClickEvent) {
    // Asked again at the click, since the last draw may be some time ago. The grey button takes
    // clicks too, and they end in the tip.
    const { giftAtDoor } = WelfareProxy.re;
    if (!giftAtDoor) return UIHelper.showTips(Language.p844);
    BeMgr.it.bindCode(target, CmdCode.GlobalTalentSignFor);
    showReward((await WelfareProxy.re.sendSignFor(giftAtDoor.refId)).reward);
  }
}
