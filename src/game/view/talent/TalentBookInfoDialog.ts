/*
 * Shows a talent's page in the book as it stands and offers the way to his detailed view, without
 * raising anything. The talent must be one the player has, which TalentBookDialog makes sure of
 * before it opens this.
 */
import { TalentBookLookDialogUI } from '@gen/ui/talent/TalentBookLookDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { bookText } from './TalentAttrUtil';
import { TalentDetailedView } from './TalentDetailedView';
import { TalentProxy } from './TalentProxy';
import { TalentUtil } from './TalentUtil';

/** A look at a talent's page in the book: how far it is raised, what that gives, and when it goes on. */
export class TalentBookInfoDialog extends BaseMediator<TalentBookLookDialogUI, number> {
  static readonly NAME = 'TalentBookInfoDialog';
  static readonly fnId = eOpenRefId.talentBook;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentBookLookDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const talentRefId = this.getArgs();
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    const { star, bookLevel } = talent;
    // A missing row for the next star means that the last one is reached. With 3 stars the row for
    // 4 is looked up, and if it exists lbNext names star 4 as the goal.
    const hasNext = !!TalentStarRefMgr.it.getTalentStarRefById(talentRefId, star + 1);
    TalentUtil.setBase(ui.talent, talent, star);
    ui.lbLevel.text = `图鉴 ${bookLevel}级`;
    ui.lbEffect.text = bookText(talent);
    ui.lbNext.text = hasNext ? `升到${star + 1}星，图鉴可再提升一级` : Language.y110;
    UIHelper.bindClick(ui.btnInfo, () => ViewMgr.it.push(TalentDetailedView, talentRefId));
  }
}
