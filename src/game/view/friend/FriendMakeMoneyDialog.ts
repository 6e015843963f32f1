/*
 * Shows the income of another player's shops, the talents stationed in them and three bonus
 * ratios. prepare asks IndustryProxy for the player given as argument, and draw reads the answer
 * back through host, so the two must use the same id. The dialog keeps no copy of its own.
 */
import { CmdCode } from '@gen/net';
import { BuildingMakeMoneyDialogUI } from '@gen/ui/building/BuildingMakeMoneyDialogUI';
import { eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { IndustryInfoVO } from '@/game/view/building/IndustryInfoVO';
import { percent } from '@/game/view/building/incomeSections';
import { bindView } from '@/game/view/common/bindView';
import { fitDialog } from '@/game/view/common/fitDialog';
import { IndustryProxy } from '@/game/view/industry/IndustryProxy';
import { IndustryViewOthers } from '@/game/view/industry/IndustryViewOthers';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What another player's shops earn, and who helps him. Opened with his id. */
export class FriendMakeMoneyDialog extends BaseMediator<BuildingMakeMoneyDialogUI, number> {
  static readonly NAME = 'FriendMakeMoneyDialog';
  static readonly fnId = eOpenRefId.industry;

  override prepare() {
    return IndustryProxy.re.sendIndustryOthers(this.getArgs());
  }

  init() {
    this._atlasNames = ['shop'];
    this.toDialog();
    this.setViewComponent(new BuildingMakeMoneyDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.IndustryOthers];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTalentTips.visible = ui.lbNobody.visible = false;
    ui.listBuilding.renderHandler = (cell, index, shop) => {
      cell.imgBuilding.skin = `shop/${BuildingUtil.getLook(shop)}`;
      cell.lbName.text = `${shop.ref.name} ${shop.level}级`;
      // Income belongs to a shop by position alone. draw maps the industry one to one, so row 2
      // reads income[2]; sorting or filtering the shops there would put sums beside the wrong
      // names.
      cell.lbIncome.text = `${MathUtil.brief(this.host.income[index]!)}/分`;
      cell.btnGo.label = '参观';
      bindView(cell.btnGo, IndustryViewOthers, () => this.getArgs());
    };
    ui.listTalent.renderHandler = (cell, _, talentRefId) => {
      cell.talent.setTalent(talentRefId);
      cell.lbBonus.text = '';
    };
  }

  /**
   * Looked up at each use, so a newer reply is seen without further care. The assertion counts on
   * sendIndustryOthers having been answered.
   */
  private get host() {
    return IndustryProxy.re.getOthers(this.getArgs())!;
  }

  override draw() {
    const { ui, host } = this;
    const shops = host.industry.map(info => new IndustryInfoVO(info));
    // The order is part of the agreement with the server: skill, identity, council. The cast
    // checks nothing at run time.
    const [skill, identity, council] = host.ratios as [number, number, number];
    this.setTitle(host.playerName);
    // Incomes of 30 and 12 add up to 42 before they are shortened; without shops the sum starts
    // and ends at 0.
    ui.lbTotal.text = `${MathUtil.brief(host.income.reduce((sum, income) => sum + income, 0))}/分`;
    ui.listBuilding.array = shops;
    ui.listTalent.array = shops.flatMap(({ stationed }) => stationed);
    // Must follow the filling of listTalent, whose length decides.
    ui.lbNobody.visible = !ui.listTalent.array.length;
    ui.lbSkill.text = percent(skill);
    ui.lbIdentity.text = percent(identity);
    ui.lbCouncil.text = percent(council);
    fitDialog(ui, ui.listBuilding);
  }
}
