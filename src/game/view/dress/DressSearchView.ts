/*
 * Looks up clothes by word, style and stars, and lists them with the player's own pieces first.
 * `style` and `stars` hold the chosen keys, 0 for none, while the word stays in the input field.
 * Keys and remembered words go straight to `find`, which rebuilds the list from all three; the
 * search button goes through `search`, which also records the word and tells the player when
 * nothing matches. A chosen piece goes to the taker given as the argument, or else to its detail
 * screen.
 */
import type { ClothingRef } from '@gen/refs';
import { DressSearchViewUI } from '@gen/ui/dress/DressSearchViewUI';
import { Language } from '@/data/Language';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import type { Button } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressUtil } from './DressUtil';
import { scoresOf } from './dressRules';
import { SearchHistory } from './searchHistory';

const STARS = [1, 2, 3, 4, 5, 6, 7];
const history = new SearchHistory('dressSearch');

const drawKey = (button: Button, label: string, isOn: boolean) =>
  Object.assign(button, { label, skin: isOn ? 'pill-on' : '', style: isOn ? 'btnSmall btn-red' : 'rowTitle' });

/** Takes a piece that was found; false when it can't, and the player sees what it is and where it comes from. */
type Taker = (refId: number) => boolean;

/** Finds clothes by name or suit, by style and by stars. */
export class DressSearchView extends BaseMediator<DressSearchViewUI, Taker | undefined> {
  static readonly NAME = 'DressSearchView';

  private style = 0;
  private stars = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new DressSearchViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    // `this.style` is read when a cell is drawn, so the `refresh` in `find` is enough to move the
    // highlight. Tapping the lit key puts 0 back and so drops the choice.
    ui.listStyle.renderHandler = (cell, _, { refId, name }: { refId: number; name: string }) => {
      drawKey(cell, name, refId === this.style);
      cell.onClick(() => {
        this.style = refId === this.style ? 0 : refId;
        this.find();
      });
    };
    ui.listStyle.array = ClothingStyleRefMgr.it.getRefs();
    ui.listStar.renderHandler = (cell, _, stars: number) => {
      drawKey(cell, `${stars}星`, stars === this.stars);
      cell.onClick(() => {
        this.stars = stars === this.stars ? 0 : stars;
        this.find();
      });
    };
    ui.listStar.array = STARS;
    ui.listHistory.renderHandler = (cell, _, word: string) => {
      cell.label = word;
      cell.onClick(() => {
        ui.input.text = word;
        this.find();
      });
    };
    ui.btnClear.onClick(() => {
      history.clear();
      this.drawHistory();
    });
    ui.btnSearch.onClick(() => this.search());
    ui.input.button = ui.btnSearch;
    ui.list.onSelect = (_, piece) => this.choose(piece);
    ui.boxEmpty.visible = false;
    this.drawHistory();
  }

  private drawHistory() {
    const { words } = history;
    this.ui.boxHistory.visible = words.length > 0;
    this.ui.listHistory.array = words.slice(0, 3);
  }

  private search() {
    const word = this.ui.input.text.trim();
    if (!word && !this.style && !this.stars) return UIHelper.showTips(history.hint);
    history.add(word);
    this.drawHistory();
    this.find();
    // Reads the list that `find` has just filled, so it has to come after that call.
    if (!this.ui.list.array.length) UIHelper.showTips(Language.languageDress.dressNoSearchResult);
  }

  private find() {
    const { input, list, listStyle, listStar, boxEmpty } = this.ui;
    const word = input.text.trim();
    // An empty word is part of every name, so it lets all pieces through and leaves the choice to
    // the stars. The style shuts nothing out; it counts only in `rank`.
    const isWanted = (piece: ClothingRef) => {
      const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(piece.suitRefId);
      const stars = ItemRefMgr.it.getItemRef(piece.refId)!.order;
      return (piece.name.includes(word) || !!suit?.name.includes(word)) && (!this.stars || stars === this.stars);
    };
    // Style ids start at 1, the scores at 0: style 3 reads entry 2.
    const score = (piece: ClothingRef) => (this.style ? scoresOf(piece)[this.style - 1]! : 0);
    // Owned pieces lead as long as scores stay below 10,000: an owned piece with 50 ranks 10,050,
    // a missing one with 900 ranks 900.
    const rank = (piece: ClothingRef) => (ItemProxy.re.hasItem(piece.refId) ? 10_000 : 0) + score(piece);
    const isIdle = !word && !this.style && !this.stars;
    list.array = isIdle
      ? []
      : ClothingRefMgr.it
          .getRefs()
          .filter(isWanted)
          .sort((a, b) => rank(b) - rank(a));
    list.scrollPosition = 0;
    boxEmpty.visible = !isIdle && !list.array.length;
    listStyle.refresh();
    listStar.refresh();
  }

  private choose({ refId }: ClothingRef) {
    if (this.getArgs()?.(refId)) this.onBtnClose();
    else DressUtil.openDressDetailView(refId);
  }
}
