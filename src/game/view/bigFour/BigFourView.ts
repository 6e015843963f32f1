/*
 * Lists everyone who can be won for one kind of token. The kind is the argument of the view, and
 * it picks the currency bar, the title and the refs of the list.
 */
import { CmdCode } from '@gen/net';
import { BigFourViewUI } from '@gen/ui/bigFour/BigFourViewUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { BigFourRefMgr } from '@/data/ref/BigFourRefMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Who follows the tokens of one kind: 1 the masters, 2 the beauties. */
export class BigFourView extends BaseMediator<BigFourViewUI, number> {
  static readonly NAME = 'BigFourView';

  init() {
    this._atlasNames = ['talent'];
    this.setViewComponent(new BigFourViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.TalentActiveBc];
  }

  /**
   * Both notifications end here: new items change what can be paid, a new talent changes the text
   * of a cell, and BigFourItem works out both when it is updated.
   */
  override handleNotification() {
    this.ui.itemList.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    const isMasters = this.getArgs() === 1;
    showCurrencies(ui, [isMasters ? Item.BigFour1 : Item.BigFour2]);
    this.setTitle(isMasters ? Language.p836 : Language.w54);
    ui.btnTips.visible = false;
    ui.itemList.renderHandler = (cell, _, ref) => cell.update(ref);
    ui.itemList.array = BigFourRefMgr.it.getAllRefs(this.getArgs());
  }
}
