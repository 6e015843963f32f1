/*
 * Shows how far a talent has got in his studies and offers two ways on: a lesson at the shown
 * success rate, or a tutor at `TUTOR_TIMES` the cost. Both rest on `step`, which yields either the
 * next growth step or a text that says why there is none. The lesson is handed to the base class
 * as `take`, while `askTutor` does its own cost check, sending and redrawing.
 */
import { CmdCode, type net } from '@gen/net';
import { TalentStudyDialogUI } from '@gen/ui/talent/TalentStudyDialogUI';
import { TalentChapter } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { TalentStudyRefMgr } from '@/data/ref/TalentGrowthRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { showPowerUp } from './showPowerUp';
import { type GrowthStep, TalentGrowthDialog } from './TalentGrowthDialog';
import { TalentProxy } from './TalentProxy';
import { StudyType, studyRate, TUTOR_TIMES } from './talentGrowth';

/** Study: lessons that may fail, or a tutor with whom they cannot. */
export class TalentStudyDialog extends TalentGrowthDialog<TalentStudyDialogUI> {
  static readonly NAME = 'TalentStudyDialog';

  protected readonly verb = '研读';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentStudyDialogUI());
  }

  override onInitUI() {
    this.ui.btnGrow.x = 34;
    UIHelper.bindClick(this.ui.btnTutor, ({ target }) => this.askTutor(target));
    super.onInitUI();
  }

  private get row() {
    return TalentStudyRefMgr.it.getStudyRef(this.talent.studyInfo.studyLevel)!;
  }

  protected get step(): GrowthStep | string {
    const { row, talent } = this;
    if (row.studyLevel >= TalentStudyRefMgr.it.topLevel) return Language.p785;
    // A row that asks for level 50 turns a talent of level 49 away with that number in the text,
    // and lets level 50 through.
    if (talent.level < row.talentLevel) return StringUtil.format(Language.p786, row.talentLevel);
    // Describes him one whole study level higher, not one lesson further, so steps and failures
    // are back at zero.
    const studyInfo = { studyLevel: row.studyLevel + 1, studyStep: 0, studyStepFailure: 0 };
    return {
      changed: { studyInfo },
      cost: ItemUtils.design2itemList(row.cost)[0]!,
      code: CmdCode.TalentStudy,
      take: () => TalentProxy.re.sendTalentStudy(talent.talentRefId, StudyType.lesson),
    };
  }

  protected drawState() {
    const { ui, row, step } = this;
    const { studyStep, studyStepFailure } = this.talent.studyInfo;
    const isOpen = typeof step !== 'string';
    ui.lbChapter.text = `${TalentChapter[row.chapter]} ${row.studyLevel}级`;
    ui.track.show(studyStep);
    ui.lbRate.text = `成功率 ${studyRate(row.rate, studyStepFailure)}%`;
    ui.lbTutor.text = '没听懂也不白听，下一回更容易懂';
    ui.btnTutor.visible = ui.lbTutorCost.visible = isOpen;
    // Without a next step the tutor button is hidden, and the remaining button moves over.
    ui.btnGrow.x = isOpen ? 34 : 170;
    if (isOpen)
      ui.lbTutorCost.text = `${step.cost.itemName} ${MathUtil.brief(step.cost.count * TUTOR_TIMES)}，必定学会`;
  }

  protected override onTaken({ success }: net.CmdTalentStudyRspMsg) {
    UIHelper.showTips(success ? Language.p40 : Language.p41);
  }

  private async askTutor(target: UIComponent) {
    // The getter builds its result anew on each access, so it is read once: the cost multiplied
    // below is then the one checked and not a fresh one at lesson price.
    const { step } = this;
    if (typeof step === 'string') return;
    step.cost.count *= TUTOR_TIMES;
    if (!ItemUtils.checkAndShowConsumeEnough([step.cost], TalentStudyDialog.NAME)) return;
    BeMgr.it.bindCode(target, CmdCode.TalentStudy);
    const id = this.getArgs();
    this.onTaken(await showPowerUp(id, () => TalentProxy.re.sendTalentStudy(id, StudyType.tutor)));
    // The dialog may have been closed while the answer was awaited, so it is drawn only if still
    // open.
    if (this.isOpen) this.draw();
  }
}
