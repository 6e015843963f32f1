/*
 * Builds one list for the style ids it is opened with: the player's best pieces for the figure in
 * the mirror, then up to `WISHES` pieces of that figure he lacks. The list is put together once,
 * on opening. Later notifications redraw its cells but neither sort nor choose anew.
 */
import { CmdCode } from '@gen/net';
import type { ClothingRef } from '@gen/refs';
import { DressCollocationTipsVIewUI } from '@gen/ui/dress/DressCollocationTipsVIewUI';
import { NotifyName } from '@/data/NotifyName';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';
import { isMaleLook, scoresOf } from './dressRules';

/** Pieces that the player does not have, but would shine in. */
const WISHES = 6;

/** What suits the occasion: the best of the player's own clothes, then some that are worth having. */
export class DressCollocationTipsVIew extends BaseMediator<DressCollocationTipsVIewUI, readonly number[]> {
  static readonly NAME = 'DressCollocationTipsVIew';

  init() {
    this.toDialog();
    this.setViewComponent(new DressCollocationTipsVIewUI());
  }

  override listNotificationInterests() {
    return [NotifyName.DRESS_SUIT_ON_REFRESH, CmdCode.ItemBc];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { lbStyles, list, boxEmpty } = this.ui;
    const names = this.getArgs().map(id => ClothingStyleRefMgr.it.getRef(id)!.name);
    lbStyles.text = `${names.join('、')}的衣服最加分，贵不贵倒在其次`;
    // Serves both as index into the pair from `getBestList` and as the value to compare with
    // `piece.male`.
    const male = isMaleLook(DressProxy.re.look) ? 1 : 0;
    const own = DressProxy.re.getBestList(this.getArgs())[male] ?? [];
    list.renderHandler = (cell, _, piece) => cell.setData(piece);
    list.array = [...own, ...this.wishes(male)];
    boxEmpty.visible = !list.array.length;
  }

  private wishes(male: number) {
    // The set compares ref objects, not ids, which works because `myClothes` is filtered from the
    // same manager's refs.
    const owned = new Set(DressProxy.re.myClothes);
    // Style ids count from 1, the scores from 0. For styles 2 and 3, a piece with scores 10, 40,
    // 30 is worth 40 + 30 = 70.
    const worth = (piece: ClothingRef) => this.getArgs().reduce((sum, style) => sum + scoresOf(piece)[style - 1]!, 0);
    return ClothingRefMgr.it
      .getRefs()
      .filter(piece => piece.male === male && !owned.has(piece))
      .sort((a, b) => worth(b) - worth(a))
      .slice(0, WISHES);
  }
}
