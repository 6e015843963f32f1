/*
 * Lists the pieces of which the player has more than one, lets him mark them, and previews what
 * taking them apart gives. `mainType` and `chosen` are the whole state: clicks change them and
 * then call `draw`, which works out list and gain from the bag again. `decompose` sends the same
 * `selection` that the preview is made from, so the two agree.
 */
import { CmdCode } from '@gen/net';
import type { ClothingTypeRef } from '@gen/refs';
import { DressDecomposeViewUI } from '@gen/ui/dress/DressDecomposeViewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';
import { decomposed } from './decomposed';
import { RPDressPath } from './dressCtrl';
import { mainTypeOf } from './dressRules';

const ALL: Pick<ClothingTypeRef, 'refId' | 'name'> = { refId: 0, name: '全部' };

/** Takes copies apart; one of each piece stays. */
export class DressDecomposeView extends BaseMediator<DressDecomposeViewUI> {
  static readonly NAME = 'DressDecomposeView';

  /**
   * 0 means no filter, matching the `refId` of `ALL`.
   */
  private mainType = 0;
  /**
   * Ref ids of marked pieces. They outlast a change of tab, so pieces marked under one type still
   * count while another is shown.
   */
  private readonly chosen = new Set<number>();

  init() {
    this.toDialog();
    this.setViewComponent(new DressDecomposeViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.listType.renderHandler = (cell, _, { refId, name }: ClothingTypeRef) => {
      const isOn = refId === this.mainType;
      Object.assign(cell, {
        label: name,
        skin: isOn ? 'pill-on' : '',
        style: isOn ? 'btnSmall btn-red' : 'caption',
      });
      cell.onClick(() => {
        this.mainType = refId;
        this.draw();
      });
      // The tab for everything has id 0 and so gets no red point of its own.
      if (refId) RPMgr.setNode(cell, RPDressPath.decompose(refId));
    };
    ui.listType.array = [ALL, ...DressProxy.re.getTypeList()];
    ui.list.renderHandler = (cell, _, piece) => cell.setData(piece, this.chosen.has(piece.refId));
    ui.list.onSelect = (_, { refId }) => {
      // `delete` answers false when the id was not in the set, so one line both marks and unmarks.
      if (!this.chosen.delete(refId)) this.chosen.add(refId);
      this.draw();
    };
    ui.btnAll.onClick(() => this.chooseAll());
    ui.btnDecompose.onClick(() => this.decompose());
  }

  private get copies() {
    return DressProxy.re.myClothes.filter(
      piece => new ItemVO(piece.refId).getBagCount() > 1 && (!this.mainType || mainTypeOf(piece) === this.mainType),
    );
  }

  override draw() {
    const { ui } = this;
    ui.listType.refresh();
    ui.list.array = this.copies;
    ui.boxEmpty.visible = !ui.list.array.length;
    const items: ItemVO[] = [];
    // Goes through the whole selection, including pieces that the current tab hides.
    for (const { refId, count } of this.selection) {
      ItemUtils.addItem(items, ItemUtils.design2itemList(decomposed({ order: new ItemVO(refId).order }, count)));
    }
    ui.listReward.array = items;
    ui.lbGain.visible = !!items.length;
    ui.lbHint.visible = !items.length;
  }

  /** All copies of the chosen pieces but one. */
  private get selection() {
    // With 5 in the bag the count is 4. A marked piece that has meanwhile shrunk to a single copy
    // gives 0 and drops out, so an old mark never costs the last one.
    return [...this.chosen]
      .map(refId => ({ refId, count: new ItemVO(refId).getBagCount() - 1 }))
      .filter(({ count }) => count > 0);
  }

  private chooseAll() {
    const { copies } = this;
    if (!copies.length) return UIHelper.showTips(Language.p321);
    // Once everything in this tab is marked, the button unmarks it; otherwise it adds what is
    // lacking. Marks in other tabs stay.
    const isAll = copies.every(({ refId }) => this.chosen.has(refId));
    for (const { refId } of copies) isAll ? this.chosen.delete(refId) : this.chosen.add(refId);
    this.draw();
  }

  private async decompose() {
    const { selection, copies } = this;
    // The hint differs between copies that are there but unmarked and no copies at all.
    if (!selection.length) return UIHelper.showTips(copies.length ? Language.w83 : Language.p321);
    const { reward } = await DressProxy.re.requestDecompose(selection);
    // Comes after the reply, so a rejected request leaves the marks in place.
    this.chosen.clear();
    showReward(reward);
    // The dialog may have been closed while the request was on its way; the reward is shown either
    // way.
    if (this.isOpen) this.draw();
  }
}
