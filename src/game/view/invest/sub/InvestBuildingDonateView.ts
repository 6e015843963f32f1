/*
 * Lets the player choose how many goods to give to the building whose ref id is the view's
 * argument. A change in the picker redraws the score, and the button sends the chosen count. The
 * level is read before and after the request to decide which tip to show.
 */
import { CmdCode } from '@gen/net';
import { InvestBuildingDonateViewUI } from '@gen/ui/invest/InvestBuildingDonateViewUI';
import { Language } from '@/data/Language';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { InvestProxy } from '../InvestProxy';
import { DONATION_SCORE, TOP_LEVEL } from '../investRules';

/** Gives goods from the islands to a building. */
export class InvestBuildingDonateView extends BaseSubMediator<InvestBuildingDonateViewUI, number> {
  static readonly NAME = 'InvestBuildingDonateView';

  /** All of it is chosen at first, and again when there is more or less. */
  private held = -1;

  init() {
    this.setViewComponent(new InvestBuildingDonateViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.InvestDonate];
  }

  private get ref() {
    return InvestBuildingRefMgr.it.getRef(this.getArgs())!;
  }

  override onInitUI() {
    const { picker, btnDonate } = this.ui;
    picker.onChange = count => this.drawScore(count);
    btnDonate.onClick(event => this.donate(event));
  }

  override draw() {
    const { ui, ref } = this;
    const goods = new ItemVO(ref.goods);
    const held = goods.getBagCount();
    ui.item.setData(goods);
    ui.item.setLabNum('');
    ui.lbOwned.text = `${held}`;
    // The starting value of -1 matches no bag count, so the first draw sets the range even when 0
    // are held. A redraw with the same count leaves the player's choice alone.
    if (held !== this.held) ui.picker.setRange(held, held);
    this.held = held;
    ui.btnDonate.skin = held ? 'btn-yellow' : 'btn-grey';
    ui.lbText.text = InvestProxy.re.supplies.levelOf(ref.refId) < TOP_LEVEL ? ref.donate : Language.c88;
  }

  private drawScore(count: number) {
    this.ui.lbScore.text = `${Language.c76} +${count * DONATION_SCORE}`;
  }

  private async donate({ target }: ClickEvent) {
    const { ref } = this;
    // Read before the request, so the tip names the amount that was sent even if the picker has
    // been reset by then.
    const { count } = this.ui.picker;
    // With nothing chosen, the player is shown where to get the goods and no request goes out.
    if (!count) return UIHelper.showItemGetWay(new ItemVO(ref.goods), 'InvestBuildingMsgView');
    const level = InvestProxy.re.supplies.levelOf(ref.refId);
    BeMgr.it.bindCode(target, CmdCode.InvestDonate);
    await InvestProxy.re.supplies.sendInvestDonate(ref.refId, count);
    // A level of 3 before and 4 after shows the levelUp text; 3 and 3 shows the score gained.
    const risen = InvestProxy.re.supplies.levelOf(ref.refId) > level;
    UIHelper.showTips(risen ? ref.levelUp : `${Language.c76}+${count * DONATION_SCORE}`);
  }
}
