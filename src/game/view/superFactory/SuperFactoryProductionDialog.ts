/*
 * Prepares a trip for one free workshop, whose refId is the argument: the player chooses a product
 * and a crew, then sends them off. Everything shown follows from productId and crew, which begin
 * with those of the last trip; the handlers change one of them and call draw. Starting hands both
 * to SuperFactoryProxy and closes the dialog once the reply is there.
 */
import { CmdCode } from '@gen/net';
import type { SuperFactoryProductRef } from '@gen/refs';
import { SuperFactoryProductionDialogUI } from '@gen/ui/superFactory/SuperFactoryProductionDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { SuperFactoryProductRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { bestTravellers, isHome } from './crews';
import { CREW } from './factoryRules';
import { goodsOf } from './goods';
import { SuperFactoryDispatchDialog } from './SuperFactoryDispatchDialog';
import { SuperFactoryProxy } from './SuperFactoryProxy';
import { tellTrip } from './tellTrip';

/**
 * In the order of the workshops' refIds, which count from 1; hence the - 1 when the title is set.
 */
const WORKSHOPS = [Language.p733, Language.p734, Language.p735];

/** What a free workshop is to make, and who goes to buy what that needs. */
export class SuperFactoryProductionDialog extends BaseMediator<SuperFactoryProductionDialogUI, number> {
  static readonly NAME = 'SuperFactoryProductionDialog';
  static readonly fnId = eOpenRefId.supper;

  private productId = 1;
  private crew: readonly number[] = [];

  init() {
    this.toDialog();
    // Needs a workshop that is already open, since the proxy has no entry for others.
    const { productId, talentRefId } = SuperFactoryProxy.re.getWorkshop(this.getArgs())!;
    this.productId = productId || 1;
    // Whoever is busy by now is left out: if two of the last five are away, three remain and the
    // player has to fill up before starting.
    this.crew = talentRefId.filter(isHome);
    this.setViewComponent(new SuperFactoryProductionDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.setTitle(WORKSHOPS[this.getArgs() - 1]!);
    // Reads productId while rendering, so the refresh in draw is enough to move the highlight.
    ui.listProducts.renderHandler = (cell, _, product: SuperFactoryProductRef) =>
      cell.show(product, product.refId === this.productId);
    ui.listProducts.onSelect = (_, product: SuperFactoryProductRef) => this.choose(product);
    ui.listProducts.array = SuperFactoryProductRefMgr.it.getRefs();
    // Leaves room before the chosen product: 7 scrolls to 4, while 1 to 3 stay at the top, as
    // Math.max allows nothing below 0.
    ui.listProducts.scrollTo(Math.max(this.productId - 3, 0));
    ui.listCrew.renderHandler = (cell, _, talentRefId: number) =>
      talentRefId ? cell.setTalent(talentRefId) : cell.setEmpty(true, '派一位');
    ui.listCrew.onSelect = () => ViewMgr.it.push(SuperFactoryDispatchDialog, [this.crew, crew => this.send(crew)]);
    // Spares the strongest for ambushes where it can: of 12 at home it takes the sixth to the
    // tenth, of 7 the last five, and of fewer than five everybody.
    UIHelper.bindClick(ui.btnBest, () => this.send(bestTravellers()));
    UIHelper.bindClick(ui.btnStart, event => this.start(event));
  }

  private choose({ refId, level }: SuperFactoryProductRef) {
    // A refusal leaves the earlier choice as it was, so productId does not move to a product above
    // the player's level.
    if (level > GlobalData.player.level) return UIHelper.showTips(`${Language.p747}${level}级开启`);
    this.productId = refId;
    this.draw();
  }

  private send(crew: readonly number[]) {
    this.crew = crew;
    this.draw();
  }

  override draw() {
    const { ui, crew, productId } = this;
    const { name, hours, text } = SuperFactoryProductRefMgr.it.getProduct(productId)!;
    ui.listProducts.refresh();
    ui.lbName.text = name;
    ui.lbHours.text = `来回${hours}小时`;
    ui.lbText.text = text;
    // The level counts as well as the product: at 130 the coins are worth 1 + 20 / 100 / 2 = 1.1
    // times those up to level 110.
    ui.listGoods.array = goodsOf(productId, GlobalData.player.level);
    // Vacant places become 0, which the render handler shows as an invitation to send somebody.
    ui.listCrew.array = Array.from({ length: CREW }, (_, i) => crew[i] ?? 0);
    ui.btnStart.skin = crew.length === CREW ? 'btn-yellow' : 'btn-grey';
  }

  private async start({ target }: ClickEvent) {
    const refId = this.getArgs();
    if (this.crew.length < CREW) return UIHelper.showTips(Language.p746);
    BeMgr.it.bindCode(target, CmdCode.SuperFactoryStart);
    const { info } = await SuperFactoryProxy.re.sendStart(refId, [...this.crew], this.productId);
    tellTrip('out', info);
    // The player may have closed the dialog while the reply was on its way.
    if (this.isOpen) this.onBtnClose();
  }
}
