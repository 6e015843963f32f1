/*
 * Fits the shared wish tree view to the limited wish. The activity supplies the title, the
 * countdown and the badge, its config the mood and the greeting, and limitStage the way a wish is
 * sent and played. isThere has to hold before the rest is used, because makeTrees and furnish read
 * the activity without a check.
 */
import { eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import type { WishMood } from '@/game/view/wishtree/item/WishScene';
import type { Tree } from '@/game/view/wishtree/WishTreeLogic';
import { WishTreeView } from '@/game/view/wishtree/WishTreeView';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { LimitLotteryProxy } from './LimitLotteryProxy';
import { LimitLotteryView } from './LimitLotteryView';
import { limitStage } from './limitStage';

/** The wish tree where it stands for this week, with one great suit in it. */
export class LimitLotteryTreeView extends WishTreeView {
  static override readonly NAME = 'LimitLotteryTreeView';

  override isThere() {
    const isThere = !!LimitLotteryProxy.re.activity;
    if (!isThere) UIHelper.showTips(Language.p181);
    return isThere;
  }

  protected override makeTrees(): Tree[] {
    // The scene is looked up when a wish is played, not now. Once the view is closed the lookup
    // gives undefined, and a late answer plays nothing.
    const stage = limitStage(() => (this.isOpen ? this.ui.scene : undefined));
    const mood = LimitLotteryProxy.re.config.mood as WishMood;
    return [{ stage, mood, free: RPPathMgr.None, ten: RPPathMgr.None }];
  }

  protected override furnish() {
    const { ui } = this;
    const { activity } = LimitLotteryProxy.re;
    this.setTitle(activity!.activityName);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.limitLottery;
    // There is only one tree, so there is nothing to switch between.
    ui.tab.visible = ui.imgTrack.visible = false;
    ui.boxTime.visible = true;
    // The callback closes the view when the countdown runs out, with the same tip isThere gives.
    ui.lbTime.setData(activity!.endTime, '剩余{0}', () => this.leave());
    ui.btnShop.getChildByName<typeof ui.lbSuit>('lbEntry')!.text = '攒如意环';
    bindView(ui.btnShop, LimitLotteryView);
    RPMgr.setNode(ui.btnShop, activityBadge(activity!));
    ui.scene.rises = true;
  }

  protected override get greeting() {
    return LimitLotteryProxy.re.config.words;
  }

  private leave() {
    UIHelper.showTips(Language.p181);
    this.destroy();
  }

  protected override currenciesOf() {
    return [Item.LimitLotteryRing, Item.DIAMONDS];
  }

  /**
   * Left empty on purpose of the override: the inherited onClose does not run for this view.
   */
  override onClose() {}
}
