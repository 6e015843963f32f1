/*
 * Lists the items of the one kind given as its argument, in the same layout as the full bag but
 * without tabs, recipes or the note for an empty bag. The row is read from the bag and sorted as
 * the view is set up. A click on an item binds the clicked node to the detail dialog and opens it.
 */
import { BagViewUI } from '@gen/ui/bag/BagViewUI';
import { eCURRENCY_INITIAL_TYPE, eITEM_SHOW_DIALOG_TYPE, type eITEM_TYPE, eOpenRefId } from '@/data/constants';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { BagProxy } from '@/game/view/item/BagProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bagOrder } from './bagOrder';

/** The held items of one kind, for activities that have their own. */
export class BagView1 extends BaseMediator<BagViewUI, eITEM_TYPE> {
  static readonly NAME = 'BagView1';
  static readonly fnId = eOpenRefId.bag;

  init() {
    this.setViewComponent(new BagViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    for (const hidden of [ui.tab, ui.listCompose, ui.boxEmpty]) hidden.visible = false;
    showCurrencies(ui, [eCURRENCY_INITIAL_TYPE.DIAMONDS]);
    // The handler is in place before the array is set, so the first cells are already drawn by it.
    ui.list.renderHandler = ({ item: box }, _, item: ItemVO) => {
      box.showOperation = true;
      box.setData(item);
      box.onClick(({ target }) => {
        BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(target));
        // The view's own name goes along to the details, as it does in the full bag.
        ItemUtils.showCommonItemDetail(item, eITEM_SHOW_DIALOG_TYPE.curr, true, true, BagView1.NAME);
      });
    };
    ui.list.array = BagProxy.re.getTypeItemVOs(this.getArgs()).sort(bagOrder);
  }
}
