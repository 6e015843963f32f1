/*
 * Runs the main window of the clothing activity: a sheet with tasks, shop and gifts, and a scene
 * that fills up as the player spends coupons. onInitUI wires what stays the same while the window
 * is open, and draw repaints what changes, from NormalClothingProxy, RankProxy and the bag.
 * Spending goes through use, which sends the request, asks for the rank again and plays the
 * arrival of a new thing before the reward is shown. use and draw share isGrowing, so that a
 * repaint in between does not give the new thing away.
 */
import { CmdCode, net } from '@gen/net';
import { NormalClothingMainViewUI } from '@gen/ui/dynamicActivity/normalClothing/NormalClothingMainViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CommonClothingActivityPreView } from './CommonClothingActivityPreView';
import { USED_AT_ONCE } from './clothingRules';
import { NormalClothingProxy } from './NormalClothingProxy';
import { NormalClothingRankDialog } from './NormalClothingRankDialog';

/** Pages of the sheet. */
const TASKS = 0;
const GIFTS = 2;

/** The clothing activity: what there is to do, what coupons are good for, and the gifts. */
export class NormalClothingMainView extends FeastMediator<NormalClothingMainViewUI> {
  static readonly NAME = 'NormalClothingMainView';
  static readonly fnId = eOpenRefId.NormalClothing;

  override _atlasNames = ['activity', 'normalClothing'];

  /** While something comes to the scene, the picture is behind what the server knows. */
  private isGrowing = false;

  init() {
    this.setViewComponent(new NormalClothingMainViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.ClothingActivity;
  }

  override listNotificationInterests() {
    // draw also shows the player's place and how many times his coupons allow, so rank and item
    // news are listed beside those of the activity.
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetPlayerDynamicActivityInfo, CmdCode.ItemBc, CmdCode.RankInfo];
  }

  override onInitUI() {
    const { ui, clothing } = this;
    const { config } = clothing;
    this.drawFeast(this.suitId);
    ui.things.setData(clothing.info.ref.feast, config, NormalClothingProxy.re.getStages(clothing.info));
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.clothingActivity;
    ui.viewRes.dataSource = this.price.itemRefId;
    ui.lblUse.text = config.action;
    ui.imgCost.skin = this.price.getItemIcon();
    ui.btnUse.onClick(event => this.use(event));
    ui.boxHost.onClick(event => ItemUtils.showCustomItemDetailWithLog(new ItemVO(this.suitId), event));
    bindView(ui.btnRank, NormalClothingRankDialog, () => clothing);
    bindView(ui.btnSuit, CommonClothingActivityPreView, (): [number, string] => [this.suitId, ui.imgScene.skin]);
    // These two badges each follow one table and are set once; the tab of the tasks joins two
    // tables and is marked in draw.
    RPMgr.setNode(ui.tab.items[GIFTS]!, activityBadge(clothing.info, 'normalClothingGiftRef'));
    RPMgr.setNode(ui.btnRank, activityBadge(clothing.info, 'normalClothingRankRef'));
    ui.tab.selectedIndex = TASKS;
    ui.tab.onSelect = () => this.draw();
  }

  override askServer() {
    RankProxy.re.send2203(net.CmdRankType.normalClothingActivity);
  }

  /**
   * Looked up anew at each read, so no old state is held. The activity must still be known to the
   * proxy, for the getters below read its config without a check.
   */
  private get clothing() {
    return NormalClothingProxy.re.getNormalClothingVO(this.getActivityId())!;
  }

  /** The suit for the player's own figure. */
  private get suitId() {
    // suitIds holds hers first and his second: a male player gets index 1, anyone else index 0.
    return this.clothing.config.suitIds[GlobalData.player.gender === net.CmdGenderEnum.MALE ? 1 : 0];
  }

  override draw() {
    const { ui, clothing } = this;
    const { info } = clothing;
    const pages = [ui.boxTasks, ui.listShop, ui.listGift];
    for (const [i, page] of pages.entries()) page.visible = i === ui.tab.selectedIndex;
    // While use is under way the count may already include the new stage, and showing it here
    // would spoil its entrance.
    if (!this.isGrowing) ui.things.show(NormalClothingProxy.re.getStagesReached(clothing));
    ui.boxTasks.setData(clothing);
    ui.listShop.array = NormalClothingProxy.re.getGoods(info);
    ui.listGift.array = NormalClothingProxy.re.getGifts(info);
    // One reward to take, in the tasks or in the stages, is enough to mark the first tab.
    const isEarned = ['normalClothingTaskRef', 'normalClothingStageRef'].some(table => hasReward(info, table));
    RPMgr.setIcon(isEarned, ui.tab.items[TASKS]!);
    const place = RankProxy.re.myRankVO(net.CmdRankType.normalClothingActivity).getRank();
    // A place of 0 or less is no place, and gets a fixed text in its stead.
    ui.lblRank.text = place > 0 ? `第${place}名` : Language.p174;
    ui.btnUse.skin = this.isGoing ? 'btn-yellow' : 'btn-grey';
    ui.lblCost.text = `${this.price.count * this.times}`;
  }

  private get price() {
    // The cost is written as an item list; its first item is the price of one time, and there must
    // be one.
    return ItemUtils.design2itemList(this.clothing.config.cost)[0]!;
  }

  /** Who has saved up many coupons need not tap for each of them. */
  private get times() {
    // It is ten times or one, with nothing between: at a price of 2, a bag of 20 gives 10 and a
    // bag of 19 gives 1.
    return this.price.getBagCount() >= this.price.count * USED_AT_ONCE ? USED_AT_ONCE : 1;
  }

  private async use({ target }: ClickEvent) {
    // times depends on the bag, which the spending changes, so it is read once and the same number
    // is sent.
    const { price, times } = this;
    const { activityId } = this.clothing.info;
    if (!this.isGoing) return UIHelper.showTips(Language.p181);
    // times is above 1 just when the bag covers it, so testing the price of one time is enough for
    // both cases.
    if (!price.isEnough) {
      this.ui.tab.selectedIndex = GIFTS;
      return UIHelper.showTips(price.itemName + Language.p16);
    }
    BeMgr.it.bindCode(target, CmdCode.ClothingActivityUse);
    const { re } = NormalClothingProxy;
    // The count from before the request tells a new stage from those already there. From 2 to 2
    // nothing is played; from 2 to 4 in one go, grow(4) shows all four and only the fourth pops.
    const before = re.getStagesReached(this.clothing);
    // Set before the request, since news of the spent coupons may make draw run before the answer
    // is dealt with here.
    this.isGrowing = true;
    try {
      const { reward } = await re.requestClothingActivityUse(activityId, price.itemRefId, times);
      RankProxy.re.send2203(net.CmdRankType.normalClothingActivity);
      // The window may have been closed while the answer was on its way. The scene is then left
      // alone, but the reward is still shown.
      if (this.isOpen) {
        this.ui.air.gust();
        const reached = re.getStagesReached(this.clothing);
        if (reached > before) await playMoment(this.ui, this.ui.things.grow(reached), () => {});
      }
      showReward(reward);
    } finally {
      // Being in finally, this also runs when the request fails; otherwise the scene would stay at
      // its old count.
      this.isGrowing = false;
    }
  }
}
