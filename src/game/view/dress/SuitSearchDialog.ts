/*
 * Searches the suits for a typed word and remembers the words that were searched. The button and
 * the cells of the history all end in `search`, which reads the word from the input, fills the
 * list and refreshes the history. The history lives outside the dialog, while the results belong
 * to its view.
 */
import { SuitSearchDialogUI } from '@gen/ui/dress/suit/SuitSearchDialogUI';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitTypeRefMgr } from '@/data/ref/ClothingSuitTypeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressUtil } from './DressUtil';
import { SearchHistory } from './searchHistory';

/**
 * Made once for the module, so every dialog that is opened works on the same words.
 */
const history = new SearchHistory('suitSearch');

/** Finds suits by their name or that of their collection. */
export class SuitSearchDialog extends BaseMediator<SuitSearchDialogUI> {
  static readonly NAME = 'SuitSearchDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SuitSearchDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.listHistory.renderHandler = (cell, _, word: string) => {
      cell.label = word;
      // The word goes into the input first, because `search` reads it from there.
      cell.onClick(() => {
        ui.input.text = word;
        this.search();
      });
    };
    ui.btnSearch.onClick(() => this.search());
    ui.input.button = ui.btnSearch;
    ui.list.renderHandler = (cell, _, suit) => cell.setData(suit);
    ui.list.onSelect = (_, { refId }) => DressUtil.openSuit(refId);
    ui.boxEmpty.visible = false;
    ui.listHistory.array = history.words.slice(0, 4);
  }

  private search() {
    const { input, list, listHistory, boxEmpty } = this.ui;
    const word = input.text.trim();
    // A blank input shows the hint and leaves the earlier results and the history as they are.
    if (!word) return UIHelper.showTips(history.hint);
    // The matching collections are gathered once as a set of ids, so a suit whose own name lacks
    // the word is still found through its `suitTypeRefId`.
    const collections = new Set(
      ClothingSuitTypeRefMgr.it
        .getRefs()
        .filter(({ name }) => name.includes(word))
        .map(({ refId }) => refId),
    );
    list.array = ClothingSuitRefMgr.it
      .getRefs()
      .filter(({ name, suitTypeRefId }) => name.includes(word) || collections.has(suitTypeRefId));
    boxEmpty.visible = !list.array.length;
    history.add(word);
    listHistory.array = history.words.slice(0, 4);
  }
}
