/*
 * Lists bonds by their ids, in the order that sortedBonds gives them, and fits the window to the
 * list.
 */
import { TalentFettersDialogUI } from '@gen/ui/talent/TalentFettersDialogUI';
import { FettersSkillRefMgr } from '@/data/ref/FettersSkillRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { sortedBonds } from './bonds';

/** The bonds among all talents, or those of one. */
export class TalentFettersDialog extends BaseMediator<TalentFettersDialogUI, number | undefined> {
  static readonly NAME = 'TalentFettersDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentFettersDialogUI());
  }

  override onInitUI() {
    const talentRefId = this.getArgs();
    // An id of 0 counts as no id, just like undefined; sortedBonds is then called with undefined
    // instead of one talent's bonds.
    const bonds = talentRefId ? FettersSkillRefMgr.it.getSkillsOfTalent(talentRefId) : undefined;
    this.ui.list.array = sortedBonds(bonds).map(({ refId }) => refId);
    fitDialog(this.ui, this.ui.list);
  }
}
