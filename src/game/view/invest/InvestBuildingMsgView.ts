/*
 * Shows one guild building in a dialog with two tabs. The `refId` in the arguments picks the
 * building and is handed on to both sub views by `getSubArgs`. `draw` fills the part that doesn't
 * depend on the tab: name, icon, level, effect, text and the bar of what was given.
 */
import { CmdCode } from '@gen/net';
import { InvestBuildingMsgViewUI } from '@gen/ui/invest/InvestBuildingMsgViewUI';
import { Language } from '@/data/Language';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { buildingIcon, drawDonated, effectText } from './buildingTexts';
import { InvestProxy } from './InvestProxy';
import { RPInvestGuild } from './investCtrl';
import { InvestBuildingDonateView } from './sub/InvestBuildingDonateView';
import { InvestBuildingMsgSub } from './sub/InvestBuildingMsgSub';

/** One of the guild's buildings: to give something to it, and to read who has. */
export class InvestBuildingMsgView extends BaseTabMediator<InvestBuildingMsgViewUI, { refId: number }> {
  static readonly NAME = 'InvestBuildingMsgView';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestBuildingMsgViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestDonate, CmdCode.InvestInfo];
  }

  override getSubNameList() {
    // The order has to match the labels in `addTabItems`: giving first, then who has given.
    return [InvestBuildingDonateView, InvestBuildingMsgSub];
  }

  override getSubArgs() {
    return this.getArgs().refId;
  }

  override addTabItems() {
    for (const label of [Language.c82, '谁出的力']) this.tab.addItem(label);
    // The red dot goes on the first tab, the one for giving.
    RPMgr.setNode(this.tab.items[0]!, RPInvestGuild.building);
  }

  override draw() {
    const { ui } = this;
    const ref = InvestBuildingRefMgr.it.getRef(this.getArgs().refId)!;
    this.setTitle(ref.name);
    ui.imgIcon.skin = buildingIcon(ref);
    ui.lbLevel.text = `${Language.c80} ${InvestProxy.re.supplies.levelOf(ref.refId)}`;
    ui.lbEffect.text = effectText(ref);
    ui.lbText.text = ref.text;
    drawDonated(ui.bar, ref.refId);
  }
}
