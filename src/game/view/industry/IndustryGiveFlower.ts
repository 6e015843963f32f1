/*
 * Shows the record of flower baskets and how many the player's shops got today. Texts and buttons
 * are set up first; the list, the empty box and the total are filled when the record arrives from
 * the server.
 */
import { IndustryGiveFlowerUI } from '@gen/ui/industry/IndustryGiveFlowerUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { fitDialog } from '@/game/view/common/fitDialog';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { IndustryProxy } from './IndustryProxy';
import { IndustryRankDialog } from './IndustryRankDialog';

const FIRST_SHOP = 1;

/** The flower baskets between the player and others. */
export class IndustryGiveFlower extends BaseMediator<IndustryGiveFlowerUI> {
  static readonly NAME = 'IndustryGiveFlower';

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryGiveFlowerUI());
  }

  override onInitUI() {
    this.ui.lbEmpty.text = Language.w69;
    this.ui.list.onSelect = (_, { playerId }) => FriendUtil.showPlayerDetailView(playerId);
    // The callback closes this dialog and yields the shop the rank dialog opens with.
    bindView(this.ui.btnVisit, IndustryRankDialog, () => {
      this.onBtnClose();
      return FIRST_SHOP;
    });
  }

  override async askServer() {
    const { record, flowers } = await IndustryProxy.re.sendIndustryFlowerRecord();
    // The window may have been shut during the wait; its view is then left untouched.
    if (this.isShut) return;
    const { boxEmpty, list, lbToday } = this.ui;
    list.array = record;
    boxEmpty.visible = !record.length;
    if (record.length) fitDialog(this.ui, list);
    // Adds up the counts: 2, 0 and 3 make 5, and no entries make 0.
    lbToday.text = `我的店铺今日收到花篮 ${flowers.reduce((sum, count) => sum + count, 0)} 个`;
  }
}
