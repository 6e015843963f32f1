/*
 * Shows the reward tiers of the ad blessing, the count of today, and the button that plays an ad.
 * The numbers live in ADGodBlessProxy; its commands are the notifications listed here, and draw
 * reads everything from it afresh. Watching goes from the daily limit to the ad, then to the
 * server, and ends with the reward.
 */
import { CmdCode } from '@gen/net';
import { ADGodBlessMainUI } from '@gen/ui/ad/ADGodBlessMainUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { AdRefMgr } from '@/data/ref/AdRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ADGodBlessCtrl } from './ADGodBlessCtrl';
import { ADGodBlessProxy } from './ADGodBlessProxy';
import { playAd } from './playAd';

/** The ad blessing: every ad gives something, and many give more. */
export class ADGodBlessMain extends BaseMediator<ADGodBlessMainUI> {
  static readonly NAME = 'ADGodBlessMain';
  static readonly fnId = eOpenRefId.ADGodBless;

  /** The row of the next reward, once it was brought into sight. */
  private shown = -1;

  init() {
    this.toDialog();
    this.setViewComponent(new ADGodBlessMainUI());
  }

  override listNotificationInterests() {
    return [CmdCode.AdInfo, CmdCode.AdWatch, CmdCode.AdGetReward];
  }

  override onInitUI() {
    const { item, btnWatch } = this.ui;
    btnWatch.onClick(() => this.watch());
    item.setData(ItemUtils.design2itemList(GameUtil.getConstantRefValue('ADReward'))[0]!);
    this.sendNotification(NotifyName.CheckRPToggle, false, ADGodBlessCtrl.leftPath);
  }

  override askServer() {
    ADGodBlessProxy.re.sendAdInfo();
  }

  override draw() {
    const { list, lblTimer } = this.ui;
    const tiers = [...AdRefMgr.it.getAdRefs()];
    const { count } = ADGodBlessProxy.re;
    // This is -1 once all tiers are claimed. With tiers for 1, 3 and 5 ads and the first one
    // claimed it is row 1.
    const next = tiers.findIndex(tier => !ADGodBlessProxy.re.isReceive(tier.count));
    GameUtil.setList(list, tiers);
    // Scrolls only when the next tier has changed, so a redraw leaves the list where the player
    // has moved it. The -1 of a finished list becomes row 0.
    if (next !== this.shown) list.scrollTo(Math.max(next, 0));
    this.shown = next;
    lblTimer.text = `${count}/${GameUtil.getConstantRefValue('ADCount')}`;
  }

  private async watch() {
    // At the limit there is a tip instead of an ad, so nobody sits through one for nothing.
    if (ADGodBlessProxy.re.count >= GameUtil.getConstantRefNumber('ADCount')) return UIHelper.showTips(Language.m65);
    // The server hears of the ad after playAd has answered true; one that was broken off brings
    // neither count nor reward.
    if (await playAd()) showReward((await ADGodBlessProxy.re.sendAdWatch()).reward);
  }
}
