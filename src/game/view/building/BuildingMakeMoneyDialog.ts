/*
 * Sums up the city's income and lists the shops, the talents stationed in them and the bonuses
 * from skills, identity and manager level. Each draw gathers the figures again from BuildingProxy,
 * TalentProxy and the player's data, and SHOP_CHANGES names the news that concerns them.
 */
import { BuildingMakeMoneyDialogUI } from '@gen/ui/building/BuildingMakeMoneyDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { ManagerLevelRefMgr } from '@/data/ref/ManagerLevelRefMgr';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { talentSkill } from '@/game/view/talent/talentIncome';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { percent } from './incomeSections';
import { SHOP_CHANGES } from './shopChanges';
import { TalentDescDialog } from './TalentDescDialog';

/** What all shops earn, and who helps. */
export class BuildingMakeMoneyDialog extends BaseMediator<BuildingMakeMoneyDialogUI> {
  static readonly NAME = 'BuildingMakeMoneyDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this._atlasNames = ['shop'];
    this.toDialog();
    this.setViewComponent(new BuildingMakeMoneyDialogUI());
  }

  override listNotificationInterests() {
    return SHOP_CHANGES;
  }

  override onInitUI() {
    bindView(this.ui.btnTalentTips, TalentDescDialog);
  }

  override draw() {
    const { ui } = this;
    const { identityRefId, managerLevel } = GlobalData.player;
    const { boughtShops, industryInfoVOs } = BuildingProxy.re;
    const skills = boughtShops.flatMap(({ refId, stationed }) =>
      stationed.map(id => talentSkill(TalentProxy.re.getTalentInfoVO(id)!, refId)),
    );
    ui.lbTotal.text = `${MathUtil.brief(BuildingUtil.getCityIncome())}/分`;
    // This list takes in shops that are not bought yet, whereas the total above and the talents
    // below come from bought ones alone.
    ui.listBuilding.array = industryInfoVOs;
    ui.listTalent.array = boughtShops.flatMap(({ stationed }) => stationed);
    ui.lbNobody.visible = !ui.listTalent.array.length;
    // The ratios are added up, not multiplied: 0.1 and 0.25 give 0.35. Starting from 0 keeps the
    // sum valid when nobody is stationed.
    ui.lbSkill.text = percent(skills.reduce((sum, skill) => sum + skill, 0));
    // An identity without a table row counts as no bonus, and so does a manager level on the next
    // line.
    ui.lbIdentity.text = percent(PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.ratio ?? 0);
    ui.lbCouncil.text = percent(ManagerLevelRefMgr.it.getManagerLevelRef(managerLevel)?.ratio ?? 0);
  }
}
