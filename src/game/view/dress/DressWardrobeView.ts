/*
 * Shows the player's clothes one main type at a time, with a count of how many of that type he
 * has. `mainType` is the state that the type list and `draw` share: choosing a type stores it,
 * scrolls back to the top and redraws. From here he also reaches the details of a piece, the
 * search and the decomposing screen.
 */
import { CmdCode } from '@gen/net';
import type { ClothingTypeRef } from '@gen/refs';
import { DressWardrobeViewUI } from '@gen/ui/dress/DressWardrobeViewUI';
import { eOpenRefId } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressDecomposeView } from './DressDecomposeView';
import { DressProxy } from './DressProxy';
import { DressSearchView } from './DressSearchView';
import { DressUtil } from './DressUtil';
import { RPDressPath } from './dressCtrl';
import { mainTypeOf } from './dressRules';

/** Every piece that the player owns, by type. */
export class DressWardrobeView extends BaseMediator<DressWardrobeViewUI> {
  static readonly NAME = 'DressWardrobeView';
  static readonly fnId = eOpenRefId.LEAF_CLOTHES;

  private mainType = 1;

  init() {
    this.setViewComponent(new DressWardrobeViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.listType.renderHandler = (cell, _, { refId, name }: ClothingTypeRef) => {
      cell.imgOn.visible = refId === this.mainType;
      cell.lbType.text = name;
      cell.lbType.color = refId === this.mainType ? '#FFFFFF' : '';
      // Each type carries its own decompose node; the button below uses the one without a type.
      RPMgr.setNode(cell, RPDressPath.decompose(refId));
    };
    ui.listType.onSelect = (_, { refId }) => {
      this.mainType = refId;
      // Otherwise a short type could open at the scroll position left by a long one.
      ui.list.scrollPosition = 0;
      this.draw();
    };
    ui.listType.array = DressProxy.re.getTypeList();
    ui.list.onSelect = (_, { refId }) => DressUtil.openDressDetailView(refId);
    // The search gets nothing that takes a piece, so choosing a result there opens its details.
    bindView(ui.btnSearch, DressSearchView, () => undefined);
    bindView(ui.btnDecompose, DressDecomposeView);
    RPMgr.setNode(ui.btnDecompose, RPDressPath.decompose());
  }

  override draw() {
    const { ui } = this;
    const own = DressProxy.re.getMyClothesByType(this.mainType);
    // The total covers the chosen type alone, owned or not: 12 owned out of 80 reads 12/80.
    const all = ClothingRefMgr.it.getRefs().filter(ref => mainTypeOf(ref) === this.mainType);
    // The cells compare themselves with `mainType` when drawn, so they need a refresh to move the
    // highlight.
    ui.listType.refresh();
    ui.list.array = own;
    ui.boxEmpty.visible = !own.length;
    ui.lbCount.text = `收集 ${own.length}/${all.length}`;
  }
}
