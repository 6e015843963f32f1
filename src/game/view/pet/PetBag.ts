/*
 * Shows the player's pets in one list with two modes, browsing and selling. `isSelling` decides
 * what a tap on a card and the three buttons do, and draw() words the buttons to match. Choices
 * gather in `chosen` through toggle() or chooseByOrder(), both of which leave out what whyKept()
 * names a reason for, and sell() sends them. Every change of mode or choice ends in draw(),
 * because the cards read `chosen` while they are rendered.
 */
import { CmdCode } from '@gen/net';
import { PetBagViewUI } from '@gen/ui/pet/PetBagViewUI';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemSelectOrderDialog } from '@/game/view/item/ItemSelectOrderDialog';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { PetInfoVO } from './PetInfoVO';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { isGrown, PRECIOUS } from './petRules';

const ORDERS = [1, 2, 3, 4];

/** All pets as cards. A tap leads to one of them, or chooses it while pets are being sold. */
export class PetBag extends BaseMediator<PetBagViewUI> {
  static readonly NAME = 'PetBag';

  private isSelling = false;
  /**
   * Unique ids, not pets, so a choice still holds when the list is filled with new objects.
   */
  private chosen = new Set<number>();

  init() {
    this._atlasNames = ['talent', 'pet'];
    this.setViewComponent(new PetBagViewUI());
  }

  override listNotificationInterests() {
    const { PetAddBc, PetLevelUp, PetInject, PetInjectUp, PetBreak, PetReset, PetSell, PetWear } = CmdCode;
    return [PetAddBc, PetLevelUp, PetInject, PetInjectUp, PetBreak, PetReset, PetSell, PetWear];
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.renderHandler = (cell, _, pet: PetInfoVO) => cell.show(pet, this.chosen.has(pet.uniqueId));
    ui.list.onSelect = (_, pet) => (this.isSelling ? this.toggle(pet) : this.visit(pet));
    UIHelper.bindClick(ui.btnLeft, () => this.sellMode(!this.isSelling));
    UIHelper.bindClick(ui.btnMiddle, () => (this.isSelling ? this.chooseByOrder() : this.toBook()));
    UIHelper.bindClick(ui.btnRight, event => (this.isSelling ? this.sell(event) : this.toNest()));
  }

  override draw() {
    const { ui, isSelling, chosen } = this;
    const pets = PetProxy.re.all.sort(PetUtil.getCommonSortResult);
    ui.list.array = pets;
    ui.boxEmpty.visible = !pets.length;
    ui.lbCount.text = isSelling ? `已选${chosen.size}只` : `共${pets.length}只`;
    ui.btnLeft.label = isSelling ? '取消' : '出售';
    ui.btnMiddle.label = isSelling ? '按品质选' : '图鉴';
    ui.btnRight.label = isSelling ? '出售' : '去孵化';
    ui.btnRight.skin = isSelling ? (chosen.size ? 'btn-yellow' : 'btn-grey') : 'btn-green';
    const book = PetProxy.re.getRPPathLotteryBook();
    // While selling, the middle button chooses by quality, so the red dot of the book must not
    // hang on it.
    if (isSelling) RPMgr.removeNode(book, true, ui.btnMiddle);
    else RPMgr.setNode(ui.btnMiddle, book);
  }

  /**
   * Clears the choice both ways, so neither cancelling nor a finished sale leaves ids behind for
   * the next one.
   */
  private sellMode(isSelling: boolean) {
    this.isSelling = isSelling;
    this.chosen.clear();
    this.draw();
  }

  private async visit({ uniqueId }: PetInfoVO) {
    openView(async () => (await import('./PetDetailView')).PetDetailView, [uniqueId]);
  }

  private toBook() {
    openView(async () => (await import('./PetBookView')).PetBookView);
  }

  private toNest() {
    openView(async () => (await import('./PetLotteryView')).PetLotteryView);
  }

  private toggle(pet: PetInfoVO) {
    const { uniqueId } = pet;
    const reason = whyKept(pet);
    if (reason) return UIHelper.showTips(reason);
    // Set.delete() says whether the id was there: a chosen pet is dropped, and one that wasn't is
    // added.
    if (!this.chosen.delete(uniqueId)) this.chosen.add(uniqueId);
    this.draw();
  }

  private chooseByOrder() {
    // The same filtered list serves the counts and the later choice, so the dialog counts just
    // what it can choose.
    const forSale = PetProxy.re.all.filter(pet => !whyKept(pet));
    // One count for each entry of ORDERS, in its order: two pets of order 1 and one of order 3
    // give [2, 0, 1, 0].
    const held = ORDERS.map(order => forSale.filter(({ ref }) => ref.order === order).length);
    ViewMgr.it.push(ItemSelectOrderDialog, [
      held,
      orders => {
        // Adds to what was tapped before and takes nothing away; an id that is already in the set
        // stays there once.
        for (const { uniqueId, ref } of forSale) if (orders.includes(ref.order)) this.chosen.add(uniqueId);
        this.draw();
      },
    ]);
  }

  private sell({ target }: ClickEvent) {
    const { petNoSelectSellItem, petSellMsg } = Language.languagePet;
    if (!this.chosen.size) return UIHelper.showTips(petNoSelectSellItem);
    UIHelper.showConfirmView(petSellMsg, async () => {
      BeMgr.it.bindCode(target, CmdCode.PetSell);
      const { reward } = await PetProxy.re.sendSell([...this.chosen]);
      // Runs after the reply, so a request that fails leaves the mode and the choice as they were.
      this.sellMode(false);
      showReward(reward);
    });
  }
}

/** Why a pet can't be sold; nothing when it can. */
function whyKept(pet: PetInfoVO) {
  const { petIsEquipped, petCantSell, petResetMsg } = Language.languagePet;
  // The first reason that fits is the one shown: worn, then too precious, then grown. The empty
  // string at the end counts as false, which callers read as free to sell.
  if (pet.talentRefId) return petIsEquipped;
  if (pet.ref.order >= PRECIOUS) return petCantSell;
  return isGrown(pet) ? petResetMsg : '';
}
