/*
 * Gives the shared growth dialog what is special to stars: the cost, the command and the track of
 * five stages. step answers with all that one more step needs or, after the last row, with a text
 * in its place. drawState reads the stage to count down to the next star, and onTaken reads it to
 * notice that one was won.
 */
import { CmdCode } from '@gen/net';
import { TalentFurtherDialogUI } from '@gen/ui/talent/TalentFurtherDialogUI';
import { Language } from '@/data/Language';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { TalentFurtherSucDialog } from './TalentFurtherSucDialog';
import { type GrowthStep, TalentGrowthDialog } from './TalentGrowthDialog';
import { TalentProxy } from './TalentProxy';
import { TalentStarAddDialog } from './TalentStarAddDialog';
import { fragmentOf } from './talentGrowth';

/** Further study: five steps with his own fragments to the next star. */
export class TalentFurtherDialog extends TalentGrowthDialog<TalentFurtherDialogUI> {
  static readonly NAME = 'TalentFurtherDialog';

  protected readonly verb = Language.w31;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentFurtherDialogUI());
  }

  override onInitUI() {
    super.onInitUI();
    bindView(this.ui.btnInfo, TalentStarAddDialog, () => this.getArgs());
  }

  protected get step(): GrowthStep | string {
    const { talentRefId, starRefId, starRef } = this.talent;
    // Stages and stars share one run of ids, so the next step is the next id, whether or not it
    // brings a star.
    const next = TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId + 1);
    if (!next) return Language.p764;
    return {
      changed: { starRefId: next.lv },
      cost: new ItemVO(fragmentOf(talentRefId), starRef.cost),
      code: CmdCode.TalentStarUp,
      take: () => TalentProxy.re.sendTalentStarUp(talentRefId),
    };
  }

  protected drawState() {
    const { stars, track, lbNext } = this.ui;
    const { star, starRef } = this.talent;
    stars.show(star);
    track.show(starRef.cost ? starRef.stage : 5);
    // A row without a cost is taken as the end, and the track is shown full. Otherwise stage 3
    // leaves 5 - 3 = 2 steps to go.
    lbNext.text = starRef.cost ? `再进修${5 - starRef.stage}次，升至${star + 1}星` : '满天的星都给他了';
  }

  protected override onTaken() {
    const { talentRefId, starRef } = this.talent;
    // Stage 0 after a step means that the fifth one was taken and a star was won; after any other
    // step no dialog opens.
    if (!starRef.stage) ViewMgr.it.push(TalentFurtherSucDialog, talentRefId);
  }
}
