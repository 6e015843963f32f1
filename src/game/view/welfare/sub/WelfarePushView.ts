/*
 * Offers a present to whoever agrees to messages. The rewards are listed once, when the page is
 * set up, and draw only switches the button by isPushTaken. A click asks the platform for the
 * subscription first, and only a yes leads on to the server and its reward.
 */
import { CmdCode } from '@gen/net';
import { WelfarePushViewUI } from '@gen/ui/welfare/WelfarePushViewUI';
import { eOpenRefId } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { SdkPlatform } from '@/login/SdkPlatform';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { visit } from '@/qj/util/visit';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { WELFARE_TOPIC } from '../calendarRules';
import { WelfareProxy } from '../WelfareProxy';

/** Whoever lets the city call him gets a present for it. */
export class WelfarePushView extends BaseSubMediator<WelfarePushViewUI> {
  static readonly NAME = 'WelfarePushView';
  static readonly fnId = eOpenRefId.WeiXinPush;

  init() {
    this.setViewComponent(new WelfarePushViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.WelfarePushTake];
  }

  override onInitUI() {
    const { listReward, btnAgree } = this.ui;
    listReward.array = ItemUtils.design2itemList(GameUtil.getConstantRefValue('WeiXinPushReward'));
    btnAgree.onClick(event => this.agree(event));
  }

  override draw() {
    const { isPushTaken } = WelfareProxy.re;
    this.ui.btnAgree.skin = isPushTaken ? 'btn-grey' : 'btn-yellow';
    this.ui.btnAgree.label = isPushTaken ? '到了喊你' : '喊我';
  }

  private async agree({ target }: ClickEvent) {
    // The grey button takes clicks too. Whoever has the present gets a tip here, before the
    // platform is asked again.
    if (WelfareProxy.re.isPushTaken) return UIHelper.showTips('说好了，到了就喊');
    // A refusal sends nothing to the server, so the present is not used up and the button can be
    // tried again.
    const isAgreed = await visit().during(SdkPlatform.instance.subscribe(WELFARE_TOPIC));
    if (!isAgreed) return UIHelper.showTips('没关系，那就不喊');
    BeMgr.it.bindCode(target, CmdCode.WelfarePushTake);
    showReward((await WelfareProxy.re.sendPushTake()).reward);
  }
}
