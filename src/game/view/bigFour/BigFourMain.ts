/*
 * Shows two entrances with the token counts beside them, and opens BigFourView with the number of
 * the kind chosen. Pictures, buttons and badges are matched by hand, so a change to one side has
 * to be made in all of them.
 */
import { CmdCode } from '@gen/net';
import { BigFourMainUI } from '@gen/ui/bigFour/BigFourMainUI';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BigFourView } from './BigFourView';

/** The way to four masters and four beauties, with the tokens that the player holds for each. */
export class BigFourMain extends BaseSubMediator<BigFourMainUI> {
  static readonly NAME = 'BigFourMain';

  init() {
    this.setViewComponent(new BigFourMainUI());
  }

  /**
   * The counts in draw come from the bag, so changes of items are what matters here.
   */
  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    // The numbers cross over: btn1 opens kind 2, the beauties, and btn2 opens kind 1, the masters.
    // The badges and draw follow the same order.
    UIHelper.bindClick(ui.btn1, () => ViewMgr.it.push(BigFourView, 2));
    UIHelper.bindClick(ui.btn2, () => ViewMgr.it.push(BigFourView, 1));
    RPMgr.setNode(ui.btn1, RPPathMgr.prePath(eOpenRefId.bigFour1));
    RPMgr.setNode(ui.btn2, RPPathMgr.prePath(eOpenRefId.bigFour));
  }

  override draw() {
    const { img1, img2, lbl1, lbl2 } = this.ui;
    const [masters, beauties] = [new ItemVO(Item.BigFour1), new ItemVO(Item.BigFour2)];
    img1.skin = beauties.getItemIcon();
    lbl1.text = beauties.getBriefBagCount();
    img2.skin = masters.getItemIcon();
    lbl2.text = masters.getBriefBagCount();
  }
}
