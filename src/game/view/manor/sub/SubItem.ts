/*
 * Lets the player browse furniture by type with two linked lists. Picking an entry in the type
 * list leads to show, which fills the other list with the ids of that type; picking a piece there
 * opens its item details. The lists hold bare ids, and the owned count is looked up while a cell
 * is rendered.
 */
import { CmdCode } from '@gen/net';
import { SubItemUI } from '@gen/ui/manor/SubItemUI';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ManorProxy } from '../ManorProxy';

/** Every furniture of a type; what the player lacks is grey. */
export class SubItem extends BaseSubMediator<SubItemUI> {
  static readonly NAME = 'SubItem';

  init() {
    this.setViewComponent(new SubItemUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  /**
   * A refresh suffices when items change: the ids in the list stay the same, and the renderer asks
   * ItemProxy for each count again.
   */
  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { list, listType } = this.ui;
    listType.renderHandler = (cell, index, type) => {
      cell.setData(type);
      cell.imgCount.visible = false;
      // The mark is worked out at render time from the list's own index, so no cell has to
      // remember it.
      cell.selected = index === listType.selectedIndex;
    };
    listType.onSelect = (_, type) => this.show(type);
    list.renderHandler = (cell, _, refId) => cell.setData(refId, ItemProxy.re.getCount(refId));
    list.onSelect = (_, refId) => ItemUtils.showCommonItemDetail(new ItemVO(refId));
    const types = ManorTypeRefMgr.it.getRefs().map(({ id }) => id);
    listType.array = types;
    listType.selectedIndex = 0;
    // Opens with the first type, which presumes that the type table isn't empty.
    this.show(types[0]!);
  }

  /**
   * Tells the proxy that the type has been seen, then returns to the top, so a position scrolled
   * to in a long type isn't carried over to the next one.
   */
  private show(type: number) {
    ManorProxy.re.seeType(type);
    this.ui.list.scrollPosition = 0;
    const furniture = ManorFurnitureRefMgr.it.getRefs().filter(({ parentType }) => parentType === type);
    this.ui.list.array = furniture.map(({ refId }) => refId);
  }
}
