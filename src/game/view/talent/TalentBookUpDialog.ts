/*
 * Shows what a talent's page gives one level higher and sends the command that raises it. It does
 * not ask whether the page may rise; TalentBookDialog opens it only when the page's red point is
 * on.
 */
import { CmdCode } from '@gen/net';
import { TalentBookUpDialogUI } from '@gen/ui/talent/TalentBookUpDialogUI';
import { eOpenRefId } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { showPowerUp } from './showPowerUp';
import { bookText } from './TalentAttrUtil';
import { TalentProxy } from './TalentProxy';
import { TalentUtil } from './TalentUtil';

/** Raises a talent's page in the book. */
export class TalentBookUpDialog extends BaseMediator<TalentBookUpDialogUI, number> {
  static readonly NAME = 'TalentBookUpDialog';
  static readonly fnId = eOpenRefId.talentBook;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentBookUpDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const talentRefId = this.getArgs();
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    TalentUtil.setBase(ui.talent, talent, talent.star);
    ui.lbLevel.text = `图鉴 ${talent.bookLevel}级 › ${talent.bookLevel + 1}级`;
    // bookText needs no more than an id and a level, so the coming effect is worked out without
    // touching the talent: at level 2 it describes level 3.
    ui.lbEffect.text = bookText({ talentRefId, bookLevel: talent.bookLevel + 1 });
    UIHelper.bindClick(ui.btnUp, event => this.raise(event));
  }

  private async raise({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.TalentBookLevelUp);
    await showPowerUp(this.getArgs(), () => TalentProxy.re.sendTalentBookLevelUp(this.getArgs()));
    // The player may have closed the window during the wait.
    if (this.isOpen) this.onBtnClose();
  }
}
