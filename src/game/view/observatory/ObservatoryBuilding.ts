/*
 * Lists the feasts of an activity and lets the player host one. draw turns what own finds into the
 * look of the button and the hint; tapHost checks the same conditions again and, after a
 * confirmation, asks the server. An ObservatoryFeastOpen notification carries a feast and opens it
 * in its own window.
 */
import { CmdCode } from '@gen/net';
import { ObservatoryBuildingUI } from '@gen/ui/observatory/ObservatoryBuildingUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ObservatoryFeast } from './ObservatoryFeast';
import { ObservatoryFeastPage } from './ObservatoryFeastPage';
import type { ObservatoryFeastVO } from './ObservatoryFeastVO';
import { ObservatoryProxy } from './ObservatoryProxy';

/** All feasts that are given tonight. Who has the whole suit may give one himself. */
export class ObservatoryBuilding extends ObservatoryFeastPage<ObservatoryBuildingUI, string> {
  static readonly NAME = 'ObservatoryBuilding';

  init() {
    this.setViewComponent(new ObservatoryBuildingUI());
  }

  override listNotificationInterests() {
    const { ObservatoryFeastHost, PlayerDynamicInfoChangeBc } = CmdCode;
    return [
      ...super.listNotificationInterests(),
      ObservatoryFeastHost,
      PlayerDynamicInfoChangeBc,
      NotifyName.ObservatoryFeastOpen,
    ];
  }

  override handleNotification(notification: Notification) {
    // The other notifications, among them the two codes added above, go on to the parent class.
    if (notification.getName() !== NotifyName.ObservatoryFeastOpen) return super.handleNotification(notification);
    const { activityId, feastId } = notification.getBody() as ObservatoryFeastVO;
    ViewMgr.it.push(ObservatoryFeast, { activityId, feastId });
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    ui.btnHost.onClick(event => this.tapHost(event));
  }

  private get own() {
    // Looked up at each access, so tapHost goes by the present state and not by that of the last
    // draw.
    const { hasHosted } = ObservatoryProxy.re.getState(this.getArgs());
    const { name, pieces, owned } = ObservatoryProxy.re.getSuit(this.getArgs());
    // A suit of 5 pieces with 3 owned leaves 2 missing. 0 means it is whole, and the conditions
    // below use it as a false value.
    return { hasHosted, name, missing: pieces.length - owned.length };
  }

  override draw() {
    const { ui } = this;
    const feasts = ObservatoryProxy.re.getFeasts(this.getArgs());
    const { hasHosted, name, missing } = this.own;
    const canHost = this.isGoing && !hasHosted && !missing;
    ui.list.array = feasts;
    ui.boxEmpty.visible = !feasts.length;
    ui.btnHost.label = Language.m101;
    ui.btnHost.skin = canHost ? 'btn-yellow' : 'btn-grey';
    // The order decides which reason is named: who has hosted reads that, even when the activity
    // is over or pieces are missing.
    if (hasHosted) ui.lbHint.text = '你这几天已经请过客了';
    else if (!this.isGoing) ui.lbHint.text = '桌子都收了，下回再请';
    else ui.lbHint.text = missing ? `“${name}”还差${missing}件，集齐就能请客` : '衣裳齐了，大家都等着呢';
  }

  private tapHost({ target }: ClickEvent) {
    const { hasHosted, name, missing } = this.own;
    // The sentence draw wrote into the hint serves as the reason, so a further condition here
    // needs its own sentence there.
    if (hasHosted || missing || !this.isGoing) return UIHelper.showTips(this.ui.lbHint.text);
    UIHelper.showConfirmView(StringUtil.format(Language.m104, name), async () => {
      BeMgr.it.bindCode(target, CmdCode.ObservatoryFeastHost);
      // Asked once the player has confirmed. The tip and the reward wait for the reply, so a
      // request that throws shows neither.
      const { reward } = await ObservatoryProxy.re.sendFeastHost(this.getArgs());
      UIHelper.showTips(Language.m114);
      showReward(reward);
    });
  }
}
