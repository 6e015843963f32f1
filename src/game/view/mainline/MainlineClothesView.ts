/*
 * Lists the suits that the main line gives and, below, the parts of the selected one. Selecting a
 * suit runs `draw`, which rebuilds both lists from the current state.
 */
import { CmdCode } from '@gen/net';
import { MainlineClothesViewUI } from '@gen/ui/mainline/MainlineClothesViewUI';
import { eOpenRefId } from '@/data/constants';
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { partsOf } from './clothesState';

/** The suits that can be collected on the way. */
export class MainlineClothesView extends BaseMediator<MainlineClothesViewUI> {
  static readonly NAME = 'MainlineClothesView';
  static readonly fnId = eOpenRefId.mainlineClothes;

  init() {
    this.setViewComponent(new MainlineClothesViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { listSuit } = this.ui;
    listSuit.renderHandler = (cell, index, row) => {
      // A row is a pair of suit id and parts. The mark is set at each rendering, so it follows
      // `selectedIndex`.
      cell.setData(row);
      cell.selected = index === listSuit.selectedIndex;
    };
    listSuit.onSelect = () => this.draw();
    // Set before the first draw, which uses the index without a check to find the parts.
    listSuit.selectedIndex = 0;
  }

  override draw() {
    const { listSuit, listPart } = this.ui;
    listSuit.array = MainlineRewardClothesRefMgr.it.suitIds.map(suitId => [suitId, partsOf(suitId)]);
    listPart.array = listSuit.array[listSuit.selectedIndex]![1];
  }
}
