/*
 * Tells a new player which present of the seven-day sign-in is waiting and leads to its page. The
 * day to show is picked once, at opening. The tick by which he can silence the notice is read back
 * through isSilenced at each draw.
 */
import { CmdCode } from '@gen/net';
import { WelfarePushOneDialogUI } from '@gen/ui/welfare/WelfarePushOneDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SevenSignRefMgr } from '@/data/ref/WelfareRefs';
import { UserLocalStore } from '@/data/UserLocalStore';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { isSilenced } from '@/game/view/dynamicActivity/advertised';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SevenDaySignProxy } from '@/game/view/sevenDaySign/SevenDaySignProxy';
import { dayName, suitOf } from '@/game/view/sevenDaySign/sevenDays';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { openWelfare } from './openWelfare';

/** Tells who comes that a present of his first days is ready. */
export class WelfareSevenDayPushDialog extends BaseMediator<WelfarePushOneDialogUI> {
  static readonly NAME = 'WelfareSevenDayPushDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new WelfarePushOneDialogUI());
  }

  override onInitUI() {
    const { imgBg, btnGo, boxSelect, box, lbDay, lbText, boxModel } = this.ui;
    // With no day ready the first row stands in, so the table must not be empty.
    const day = SevenDaySignProxy.re.ready ?? SevenSignRefMgr.it.getRefs()[0]!;
    const [item] = ItemUtils.design2itemList(day.reward);
    // Noted at opening, whatever the player does next. Midnight is stored, so every opening on one
    // day leaves the same value.
    UserLocalStore.set(UserLocalStore.Welfare_Told_Day, TimerUtils.getNowZeroPoint());
    // A reward that yields no item hides its box instead of filling it.
    box.visible = !!item;
    if (item) box.setData(item);
    lbDay.text = dayName(day.refId);
    lbText.text = '今天那份还温着，进来拿';
    // The suit is that of the last row, whichever day is ready.
    DressHelper.putModelWithSuit(boxModel, suitOf(SevenSignRefMgr.it.getRefs().at(-1)!));
    for (const node of [imgBg, btnGo]) node.onClick(event => this.go(event));
    boxSelect.onClick(() => this.select());
  }

  override draw() {
    this.ui.imgSelect.visible = isSilenced(Language.p834);
  }

  private go(event: ClickEvent) {
    openWelfare(eOpenRefId.sevenDaySign, event);
    this.onBtnClose();
  }

  private select() {
    const { boxSelect, imgSelect } = this.ui;
    BeMgr.it.bindCode(boxSelect, CmdCode.PlayerSaveTempData);
    // The tick as last drawn decides which stamp is saved: if it is hidden, the present server
    // time. The redraw below then asks isSilenced again rather than flipping the picture itself.
    const stamp = imgSelect.visible ? '' : String(TimerUtils.serverTime);
    DynamicActivityProxy.re.setActivityPumpSelect(Language.p834, stamp);
    this.draw();
  }
}
