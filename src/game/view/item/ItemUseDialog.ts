/*
 * Lets the player pick a count of one item and then uses or splits that many, depending on the
 * mode in the arguments. `onInitUI` fills what stays fixed, while `draw` sets what depends on the
 * bag. `confirm` closes the dialog, sends the request through `send` and shows the reward once the
 * answer is there.
 */
import { CmdCode } from '@gen/net';
import { ItemUseDialogUI } from '@gen/ui/item/ItemUseDialogUI';
import { eUSE_DECOMPOSE } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemProxy } from './ItemProxy';
import type { ItemVO } from './ItemVO';
import { showReward } from './showReward';

/** Asks how many of an item to use, or to take apart. */
export class ItemUseDialog extends BaseMediator<ItemUseDialogUI, [item: ItemVO, mode: eUSE_DECOMPOSE]> {
  static readonly NAME = 'ItemUseDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemUseDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const [item, mode] = this.getArgs();
    if (mode === eUSE_DECOMPOSE.decompose) {
      this.setTitle('分解道具');
      ui.btnConfirm.label = '分解';
    }
    ui.item.setData(item);
    ui.item.setLabNum('');
    ui.lbName.text = item.itemName;
    ui.btnConfirm.onClick(event => this.confirm(event));
    // The range has to be set before the count is chosen, because the picker clamps to its current
    // most. With 5 held, choosing 5 first would leave 1.
    this.draw();
    ui.picker.choose(item.count);
  }

  /**
   * May run again while the dialog is open: `setRange` keeps the chosen count as far as the bag
   * still allows it.
   */
  override draw() {
    const [item] = this.getArgs();
    this.ui.lbHave.text = `${Language.p492}：${item.getBriefBagCount()}`;
    this.ui.picker.setRange(item.getBagCount());
  }

  private async confirm({ target }: ClickEvent) {
    const { count } = this.ui.picker;
    // The count is 0 when the bag has none of the item.
    if (!count) return UIHelper.showTips(Language.p852);
    this.onBtnClose();
    const { reward } = await this.send(target, count);
    showReward(reward);
  }

  private send(target: UIComponent, count: number) {
    const [{ itemRefId }, mode] = this.getArgs();
    if (mode === eUSE_DECOMPOSE.decompose) {
      BeMgr.it.bindCode(target, CmdCode.ItemSplit);
      return ItemProxy.re.sendItemSplit([{ refId: itemRefId, count }]);
    }
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    return ItemProxy.re.sendItemUse(itemRefId, count);
  }
}
