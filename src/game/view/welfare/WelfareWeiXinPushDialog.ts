/*
 * Offers the player to be called, shows the reward set for it in the constants, and leads to the
 * page where he can agree. Nothing is agreed to here: the window only opens that page and closes
 * itself.
 */
import { WelfarePushDialogUI } from '@gen/ui/welfare/WelfarePushDialogUI';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { openWelfare } from './openWelfare';

const PICTURE = 'ui/welfare/push/wb_04.png';

/** Offers to call the player when something has come for him. */
export class WelfareWeiXinPushDialog extends BaseMediator<WelfarePushDialogUI> {
  static readonly NAME = 'WelfareWeiXinPushDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new WelfarePushDialogUI());
  }

  override onInitUI() {
    const { imgBg, imgGo, listReward } = this.ui;
    // Noted at opening, so it also holds for a player who closes the window without going on.
    UserLocalStore.set(UserLocalStore.Welfare_Push_Told, true);
    imgBg.skin = PICTURE;
    listReward.array = ItemUtils.design2itemList(GameUtil.getConstantRefValue('WeiXinPushReward'));
    imgGo.onClick(event => this.go(event));
  }

  private go(event: ClickEvent) {
    openWelfare(eOpenRefId.WeiXinPush, event);
    this.onBtnClose();
  }

  override finalClose() {
    // Sent whether he went on or just closed the window.
    EventCenter.eventAll(NotifyName.WEI_XIN_CLOSE);
  }
}
