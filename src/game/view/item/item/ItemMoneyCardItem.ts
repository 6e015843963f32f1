/*
 * Shows one money bag with the income it is worth at the player's present earning speed. Its
 * button leads three ways, depending on how many are held when it is tapped: to where the item can
 * be got, straight to using one, or to `ItemUseDialog` for a choice of how many.
 */
import { CmdCode } from '@gen/net';
import { ItemMoneyCardItemUI } from '@gen/ui/item/item/ItemMoneyCardItemUI';
import { eUSE_DECOMPOSE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ItemProxy } from '../ItemProxy';
import { ItemUseDialog } from '../ItemUseDialog';
import type { ItemVO } from '../ItemVO';
import { showReward } from '../showReward';

/** One kind of money bag: what it brings now, and the button that opens it. */
export class ItemMoneyCardItem extends ItemMoneyCardItemUI {
  setData(item: ItemVO) {
    const held = item.getBagCount();
    // The table gives the worth in seconds of income: 600 seconds at a speed of 50 make 30000.
    const seconds = Number(item.getItemConfig()!.effectValue);
    this.item.setData(item);
    this.item.setLabNum(item.getBriefBagCount());
    this.lbName.text = item.itemName;
    this.lbIncome.text = `+${MathUtil.brief(GlobalData.player.makeMoneySpeed * seconds)}`;
    this.btnUse.label = held ? '使用' : '获取';
    this.btnUse.skin = held ? 'btn-yellow' : 'btn-blue';
    this.btnUse.onClick(event => this.use(item, event));
  }

  private async use(item: ItemVO, { target }: ClickEvent) {
    // Counted afresh, since the bag may have changed after the row was drawn.
    const held = item.getBagCount();
    if (!held) return UIHelper.showItemGetWay(item, 'ItemMoneyCardDialog');
    // With a single one there is nothing to choose, so it is used without a dialog.
    if (held > 1) {
      BeMgr.it.bindView(ItemUseDialog.NAME, BeTransVO.create(target));
      return ViewMgr.it.push(ItemUseDialog, [item, eUSE_DECOMPOSE.use]);
    }
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    const { reward } = await ItemProxy.re.sendItemUse(item.itemRefId, 1);
    showReward(reward);
  }
}
