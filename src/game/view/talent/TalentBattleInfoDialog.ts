/*
 * Lists a talent's summed attributes with the sources that feed them, and lets the player raise
 * his aptitude for fragments. The talent is fetched again on each read, so draw and the click
 * handler work from what the proxy holds at that moment. One text, barrier, joins the two: draw
 * turns it into a note and a grey button, and raise shows it as a tip and stops. Stars and
 * training are only led to, through buttons that open their own dialogs.
 */
import { CmdCode } from '@gen/net';
import { TalentBattleInfoDialogUI } from '@gen/ui/talent/TalentBattleInfoDialogUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { TalentProficiencyRefMgr, TalentTrainingItemRefMgr } from '@/data/ref/TalentGrowthRefs';
import { bindView } from '@/game/view/common/bindView';
import { fitDialog } from '@/game/view/common/fitDialog';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightUtil } from '../fight/FightUtil';
import { attrText } from './gains';
import { showPowerUp } from './showPowerUp';
import { TalentFurtherDialog } from './TalentFurtherDialog';
import { TalentItemUseDialog } from './TalentItemUseDialog';
import { TalentProxy } from './TalentProxy';
import { RPTalentPath } from './talentCtrlFn';
import { fragmentOf, PROFICIENCY_STAR } from './talentGrowth';

/** The one that the player has most of. */
const trainingItem = () =>
  TalentTrainingItemRefMgr.it
    .getAllRefs()
    .map(({ itemRefId }) => new ItemVO(itemRefId, ItemUtils.getResItemNum(itemRefId)))
    .reduce((most, item) => (item.count > most.count ? item : most));

/** All attributes of a talent, where they come from, and his aptitude, which raises them all. */
export class TalentBattleInfoDialog extends BaseMediator<TalentBattleInfoDialogUI, number> {
  static readonly NAME = 'TalentBattleInfoDialog';
  static readonly fnId = eOpenRefId.talent;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentBattleInfoDialogUI());
  }

  override listNotificationInterests() {
    return [NotifyName.FIGHT_ATTR_CHANGE, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { btnTips, viewRes, viewRes1, btnProficiency, btnFurther, btnTraining } = this.ui;
    const talentRefId = this.getArgs();
    btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.talentAttr;
    viewRes.dataSource = fragmentOf(talentRefId);
    // On equal counts the earlier item of the table wins: with 3, 7 and 7 held, the second one is
    // taken. The table needs at least one row, since reduce without a start value throws on an
    // empty array.
    viewRes1.dataSource = trainingItem().itemRefId;
    RPMgr.setNode(btnProficiency, RPTalentPath.proficiency(talentRefId));
    RPMgr.setNode(btnFurther, RPTalentPath.star(talentRefId));
    UIHelper.bindClick(btnProficiency, event => this.raise(event));
    bindView(btnFurther, TalentFurtherDialog, () => talentRefId);
    showLock(btnTraining, eOpenRefId.talentTraining, 'btn-white');
    // The item is picked again at the click, because the counts may have changed since the window
    // opened.
    UIHelper.bindClick(btnTraining, event => {
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.talentTraining, event))
        ViewMgr.it.push(TalentItemUseDialog, trainingItem());
    });
  }

  private get talent() {
    return TalentProxy.re.getTalentInfoVO(this.getArgs())!;
  }

  /**
   * The row of the present level says what the next rise costs, paid in the talent's own
   * fragments. A count of 0 there is read by barrier as a reason to stop.
   */
  private get cost() {
    const { talentRefId, proficiencyLevel } = this.talent;
    return new ItemVO(fragmentOf(talentRefId), TalentProficiencyRefMgr.it.getProficiencyRef(proficiencyLevel)!.cost);
  }

  /** Why his aptitude cannot rise now. */
  private get barrier() {
    // The star is checked before the cost, so a talent below PROFICIENCY_STAR hears of that first.
    // An empty text means that nothing stands in the way. A lack of fragments is no barrier; raise
    // deals with it.
    if (this.talent.star < PROFICIENCY_STAR) return StringUtil.format(Language.p766, PROFICIENCY_STAR);
    return this.cost.count ? '' : Language.p764;
  }

  override draw() {
    const { ui, talent, cost, barrier } = this;
    const total = FightUtil.getTalentAttrs(talent.talentRefId);
    ui.listAttr.array = total.attrs
      .filter(({ isFilter }) => !isFilter)
      .map(({ attrRefId, attrName }) => ({ name: attrName, value: attrText(total, attrRefId) }));
    // Sources without a single filled attribute are left out.
    ui.listSource.array = FightUtil.getTalentSources(talent.talentRefId).filter(
      ({ set }) => set.getNotEmptyAttributions().length,
    );
    fitDialog(ui, ui.listSource);
    ui.lbQualification.text = `${Language.p136} ${talent.qualification}`;
    ui.lbQualificationNote.text = barrier || `${cost.itemName} ${cost.heldOfCount}`;
    // Grey stands for a barrier alone. With too few fragments the button stays green, and the
    // click reports the shortage.
    ui.btnProficiency.skin = barrier ? 'btn-grey' : 'btn-green';
  }

  private async raise({ target }: ClickEvent) {
    const { barrier, cost, talent } = this;
    if (barrier) return UIHelper.showTips(barrier);
    // Both checks return before bindCode, so the button is tied to the command only when one is
    // really about to go out.
    if (!ItemUtils.checkAndShowConsumeEnough([cost], TalentBattleInfoDialog.NAME)) return;
    BeMgr.it.bindCode(target, CmdCode.TalentProficiencyLevelUp);
    await showPowerUp(talent.talentRefId, () => TalentProxy.re.sendTalentProficiencyLevelUp(talent.talentRefId));
    UIHelper.showTips(Language.p751);
  }
}
