/*
 * Lets the player pick a word and then give it, or ask for it, on account of one record of an
 * earlier gift. The chosen word lives in the proxy's curSelectWordId, which the dialog clears when
 * it opens and when it closes; a select notification makes it redraw. The button and the countdown
 * exclude each other and are checked once a second. A notification of a gift or a request closes
 * the dialog.
 */
import { CmdCode, net } from '@gen/net';
import { CollectWordRecordOperateUI } from '@gen/ui/collectWord/CollectWordRecordOperateUI';
import { ECollectWordGiveOrAsk, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { CollectWordProxy } from './CollectWordProxy';
import { giveWord } from './giveWord';

type Args = [activityId: string, mode: ECollectWordGiveOrAsk, swap: net.CmdCollectWordSwap];

/** Returns a favour: a word for one that came, or asks for one in return. */
export class CollectWordRecordOperate extends BaseMediator<CollectWordRecordOperateUI, Args> {
  static readonly NAME = 'CollectWordRecordOperate';
  static readonly fnId = eOpenRefId.CollectWord;

  init() {
    this.toDialog();
    this.setViewComponent(new CollectWordRecordOperateUI());
  }

  override listNotificationInterests() {
    return [NotifyName.CollectWordSelectWord, CmdCode.ItemBc, CmdCode.CollectWordGive, CmdCode.CollectWordAsk];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === CmdCode.CollectWordGive || name === CmdCode.CollectWordAsk) this.destroy();
    else this.draw();
  }

  private get isGift() {
    return this.getArgs()[1] === ECollectWordGiveOrAsk.Give;
  }

  override onInitUI() {
    const { ui, isGift } = this;
    const [activityId, mode] = this.getArgs();
    // Other dialogs use the same field, so a word chosen there must not count as chosen here.
    CollectWordProxy.re.curSelectWordId = null;
    this.setTitle(isGift ? Language.m267 : Language.m268);
    ui.lbDesc.text = isGift ? Language.m258 : Language.m259;
    ui.btnGo.label = isGift ? Language.w237 : Language.w238;
    ui.btnGo.onClick(({ target }) => this.go(target));
    ui.list.renderHandler = (cell, _, row) => {
      cell.setData(row);
      cell.update(activityId, mode);
    };
    ui.timer.loop(1000, this.check);
  }

  override draw() {
    const [activityId] = this.getArgs();
    this.ui.list.array = CollectWordProxy.re.getRefMgr(activityId).getExchangeRefs();
    this.check();
  }

  private readonly check = () => {
    const [activityId, , { toId }] = this.getArgs();
    const { re } = CollectWordProxy;
    const word = re.curSelectWordId;
    // The pause belongs to a person and a word together, so there is nothing to wait for until a
    // word is chosen.
    const left = word ? re.getAskEnd(activityId, toId, word) - TimerUtils.serverTime : 0;
    this.ui.boxTime.visible = left > 0;
    // A gift shows the button even without a word, and go then answers with a tip; a request shows
    // it once a word is chosen and its pause is over.
    this.ui.btnGo.visible = left <= 0 && (this.isGift || !!word);
    this.ui.lbTime.text = TimerUtils.countDown(Math.max(left, 0));
  };

  private go(target: UIComponent) {
    // The record has two ends: a word given back goes to fromId, from whom the word came, and a
    // request goes to toId, who got it.
    const [activityId, , { uid, fromId, fromPlayerName: name, toId }] = this.getArgs();
    const itemId = CollectWordProxy.re.curSelectWordId;
    if (!itemId) return UIHelper.showTips(this.isGift ? Language.m258 : Language.m259);
    if (this.isGift) {
      const type = net.CmdCollectWordGiveType.Type_Swap_Give;
      return giveWord({ activityId, targetId: fromId, name, itemId, type, uid }, target);
    }
    BeMgr.it.bindCode(target, CmdCode.CollectWordAsk);
    CollectWordProxy.re.sendCollectWordAsk(activityId, toId, itemId, net.CmdCollectWordAskType.Type_Swap_Ask, uid);
  }

  override onClose() {
    CollectWordProxy.re.curSelectWordId = null;
  }
}
