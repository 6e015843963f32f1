/*
 * Shows the owned pieces of one main type, with tabs for its subtypes. `show` is the way in: a new
 * type rebuilds the tabs, and selecting one slides the list in; a changed figure only redraws, and
 * anything else just refreshes the cells. Taps are handed to `onChoose`.
 */
import type { ClothingRef } from '@gen/refs';
import { DressClothesSelectViewUI } from '@gen/ui/dress/DressClothesSelectViewUI';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { Tween, wantsStillness } from '@/qj/engine';
import { DressProxy } from './DressProxy';
import { mainTypeOf } from './dressRules';

const ALL = '全部';
const SLIDE = 24;
const STEP_MS = 30;

const stars = ({ refId }: ClothingRef) => ItemRefMgr.it.getItemRef(refId)!.order;

/** The sheet of the dressing room: the player's pieces of a type. */
export class DressClothesSelectView extends DressClothesSelectViewUI {
  /** A piece was tapped. */
  onChoose: ((piece: ClothingRef) => void) | null = null;
  private mainType = 0;
  private male = 0;

  /** Pieces of a main type that fit the figure. */
  show(mainType: number, isMale: boolean) {
    // The table keeps the figure as a number, so the flag is turned into one for comparing.
    const male = isMale ? 1 : 0;
    if (mainType !== this.mainType) {
      this.mainType = mainType;
      const subTypes = ClothingTypeRefMgr.it.getSubTypes(mainType).map(({ name }) => name);
      this.tabSub.itemWidth = subTypes.length > 3 ? 84 : 104;
      this.tabSub.labels = (subTypes.length > 1 ? [ALL, ...subTypes] : subTypes).join(',');
      this.tabSub.onSelect = () => this.slideIn();
      this.list.onSelect = (_, piece) => this.onChoose?.(piece);
      // Unselecting first makes the 0 below a change even if the first tab was already open. The
      // figure is set in between, since `draw` filters by it.
      this.tabSub.selectedIndex = -1;
      this.male = male;
      this.tabSub.selectedIndex = 0;
      return;
    }
    // Only the ticks have changed.
    if (male === this.male) return this.list.refresh();
    this.male = male;
    this.draw();
  }

  draw() {
    // Tab 0 finds nothing at index -1, so the whole main type is shown; tab 2 takes the second
    // subtype, at index 1. A lone subtype has no tab for all, and its tab 0 shows the whole type
    // too.
    const subType = ClothingTypeRefMgr.it.getSubTypes(this.mainType)[this.tabSub.selectedIndex - 1]?.refId;
    const fits = (ref: ClothingRef) =>
      ref.male === this.male && (subType ? ref.typeRefId === subType : mainTypeOf(ref) === this.mainType);
    const { re } = DressProxy;
    const own = re.myClothes.filter(fits);
    // Being new outweighs the stars: a new piece with 3 gets 13 and stands before an old one with
    // 5. Equal ranks go by id.
    const rank = (ref: ClothingRef) => (re.isNew(ref.refId) ? 10 : 0) + stars(ref);
    this.list.array = own.sort((a, b) => rank(b) - rank(a) || a.refId - b.refId);
    this.boxEmpty.visible = !own.length;
    this.lbCount.text = `${own.length}/${ClothingRefMgr.it.getRefs().filter(fits).length}`;
  }

  private slideIn() {
    this.list.scrollPosition = 0;
    this.draw();
    if (wantsStillness()) return;
    // Each cell starts lower and takes longer than the one before: the third begins 24 + 2 × 4 =
    // 32 below its place and needs 180 + 2 × 30 = 240 ms.
    this.list.cells.forEach((cell, i) => {
      const { y } = cell;
      cell.y += SLIDE + i * (SLIDE / 6);
      Tween.to(cell, { y }, 180 + i * STEP_MS);
    });
  }
}
