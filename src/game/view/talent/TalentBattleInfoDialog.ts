import { CmdCode } from '@gen/net';
import { TalentBattleInfoDialogUI } from '@gen/ui/talent/TalentBattleInfoDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentProficiencyRefMgr } from '@/data/ref/TalentGrowthRefs';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FightUtil } from '../fight/FightUtil';
import { attrText } from './gains';
import { showPowerUp } from './showPowerUp';
import { TalentProxy } from './TalentProxy';
import { RPTalentPath } from './talentCtrlFn';
import { fragmentOf, PROFICIENCY_STAR } from './talentGrowth';

/** All attributes of a talent, where they come from, and his aptitude, which raises them all. */
export class TalentBattleInfoDialog extends BaseMediator<TalentBattleInfoDialogUI, number> {
  static readonly NAME = 'TalentBattleInfoDialog';
  static readonly fnId = eOpenRefId.talent;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentBattleInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentProficiencyLevelUp, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { btnProficiency } = this.ui;
    RPMgr.setNode(btnProficiency, RPTalentPath.proficiency(this.getArgs()));
    UIHelper.bindClick(btnProficiency, event => this.raise(event));
  }

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.getArgs())!;
  }

  private get cost() {
    const { talentRefId, proficiencyLevel } = this.talent;
    return new ItemVO(fragmentOf(talentRefId), TalentProficiencyRefMgr.it.getProficiencyRef(proficiencyLevel)!.cost);
  }

  /** Why his aptitude cannot rise now. */
  private get barrier() {
    if (this.talent.star < PROFICIENCY_STAR) return StringUtil.format(Language.p766, PROFICIENCY_STAR);
    return this.cost.count ? '' : Language.p764;
  }

  override draw() {
    const { ui, talent, cost, barrier } = this;
    const total = FightUtil.getTalentAttrs(talent.talentRefId);
    ui.listAttr.array = total.attrs
      .filter(({ isFilter }) => !isFilter)
      .map(({ attrRefId, attrName }) => ({ name: attrName, value: attrText(total, attrRefId) }));
    ui.listSource.array = FightUtil.getTalentSources(talent.talentRefId).filter(
      ({ set }) => set.getNotEmptyAttributions().length,
    );
    fitDialog(ui, ui.listSource);
    ui.lbQualification.text = `${Language.p136} ${talent.qualification}`;
    ui.lbQualificationNote.text = barrier || `${cost.itemName} ${cost.getBriefBagCount()}/${cost.count}`;
    ui.btnProficiency.skin = barrier ? 'btn-grey' : 'btn-green';
  }

  private async raise({ target }: ClickEvent) {
    const { barrier, cost, talent } = this;
    if (barrier) return UIHelper.showTips(barrier);
    if (!ItemUtils.checkAndShowConsumeEnough([cost], TalentBattleInfoDialog.NAME)) return;
    BeMgr.it.bindCode(target, CmdCode.TalentProficiencyLevelUp);
    await showPowerUp(talent.talentRefId, () => TalentProxy.re.sendTalentProficiencyLevelUp(talent.talentRefId));
    UIHelper.showTips(Language.p751);
  }
}
