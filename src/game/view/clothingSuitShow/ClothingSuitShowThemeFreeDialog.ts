/*
 * Offers the player's available suits for one seat and puts the tapped one there, or clears the
 * seat. The seat and its show come as arguments, and the proxy does the sending. Subclasses change
 * the title and the order of the suits by overriding the members they need.
 */
import type { ClothingSuitShowRef } from '@gen/refs';
import { ClothingSuitShowThemeFreeDialogUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowThemeFreeDialogUI';
import { Language } from '@/data/Language';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { headOf } from '@/game/view/bargain/people';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import type { Exhibit } from './suitShowRules';

/** Chooses the suit of a seat: what earns most stands first. */
export class ClothingSuitShowThemeFreeDialog extends BaseMediator<
  ClothingSuitShowThemeFreeDialogUI,
  [seatRefId: number, show: ClothingSuitShowRef]
> {
  /**
   * The type is widened to string here and on the title, because a readonly literal would keep its
   * exact value as its type and a subclass could not give another.
   */
  static readonly NAME: string = 'ClothingSuitShowThemeFreeDialog';
  protected readonly title: string = '自由展位';

  init() {
    this.toDialog();
    this.setViewComponent(new ClothingSuitShowThemeFreeDialogUI());
  }

  override onInitUI() {
    const { ui, bo, place } = this;
    const { name, desc, host } = bo.theme;
    ui.lbTitle.text = this.title;
    ui.imgHost.skin = headOf(host);
    ui.lbTheme.text = `今天的主题：${name}`;
    ui.lbWords.text = desc;
    const exhibits = this.getExhibits();
    ui.list.renderHandler = (cell, _, exhibit) => cell.setData(exhibit, place);
    ui.list.onSelect = (_, exhibit) => this.choose(exhibit);
    ui.list.array = exhibits;
    ui.boxEmpty.visible = !exhibits.length;
    ui.lbIdle.text = `${Language.p385} ${bo.getIdleExhibits().length}`;
    fitDialog(ui, ui.list);
    // Clearing is offered when the seat is not among the empty ones of its show.
    ui.btnClear.visible = !bo.getEmptySeats(place.showRefId).some(({ seatRefId }) => seatRefId === place.seatRefId);
    ui.btnClear.onClick(async () => {
      await ClothingSuitShowProxy.re.clearSeat(place);
      this.onBtnClose();
    });
  }

  protected get bo() {
    return ClothingSuitShowProxy.re.getClothingSuitShowBO();
  }

  private get place() {
    const [seatRefId, { refId: showRefId }] = this.getArgs();
    return { seatRefId, showRefId };
  }

  protected getExhibits(): Exhibit[] {
    return this.bo.getExhibits();
  }

  private async choose(exhibit: Exhibit) {
    const { place } = this;
    const old = this.bo.placeOf(exhibit);
    const take = async () => {
      // Tapping the suit that already stands on this seat sends nothing and just closes the
      // dialog.
      if (old?.seatRefId !== place.seatRefId) await ClothingSuitShowProxy.re.takeSuit(place, exhibit);
      this.onBtnClose();
    };
    // An idle suit, or one from another seat of the same show, moves at once. For a suit in
    // another show the player is asked first, because that show loses it, and take runs when he
    // confirms.
    if (!old || old.showRefId === place.showRefId) return take();
    const { name } = ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(old.showRefId)!;
    UIHelper.showConfirmView(`${StringUtil.format(Language.x10, name)}${Language.x11}，请它过来吗？`, take);
  }
}
