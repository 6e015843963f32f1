/*
 * Shows a random event that needs somebody sent and sends the chosen person off. On opening, the
 * first entry of the dispatch list is taken as the default, and a tap on the talent opens a second
 * dialog to pick another. Both ways end in `take`, which is the one place that sets `chosen` and
 * redraws the talent with the success rate. `dispatch` hands the chosen id to `answerEvent` and
 * closes at once, because `answerEvent` opens the result dialog itself when the reply comes.
 */
import { CmdCode } from '@gen/net';
import { SendTalentDialogUI } from '@gen/ui/leafEvent/SendTalentDialogUI';
import { Language } from '@/data/Language';
import { PositionVO } from '@/game/view/building/PositionVO';
import { TalentAppointmentDispatchDialog } from '@/game/view/building/TalentAppointmentDispatchDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TalentUtil } from '@/game/view/talent/TalentUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { answerEvent } from './answerEvent';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { requirements } from './eventTexts';

/** An event for which somebody has to go: whoever is likeliest to succeed, unless the player sends another one. */
export class SendTalentDialog extends BaseMediator<SendTalentDialogUI, [event: BuildingRandomEventVO]> {
  static readonly NAME = 'SendTalentDialog';

  private chosen?: PositionVO;
  private isLocked = false;

  init() {
    this.toDialog();
    this.setViewComponent(new SendTalentDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [event] = this.getArgs();
    ui.txtInfo.text = event.eventRef.title;
    ui.list.renderHandler = ({ html }, _, line: string) => {
      html.innerHTML = line;
    };
    ui.list.array = requirements(event);
    // Cleared first because the dispatch list may be empty: then no talent and no rate are shown
    // until the player picks somebody.
    TalentUtil.clearBase(ui.uiTalent);
    ui.boxSuccessRate.visible = false;
    const [likeliest] = TalentProxy.re.getDispatchScreen(event.eventRef.id);
    if (likeliest) this.take(new PositionVO(likeliest.talentRefId));
    // The `event` in these handlers is the click and hides the random event of the same name
    // above.
    UIHelper.bindClick(ui.uiTalent, event => this.choose(event));
    UIHelper.bindClick(ui.btnDispatch, event => this.dispatch(event));
  }

  private choose({ target }: ClickEvent) {
    const candidates = TalentProxy.re.getDispatchScreen(this.getArgs()[0].eventRef.id);
    BeMgr.it.bindView(TalentAppointmentDispatchDialog.NAME, BeTransVO.create(target));
    ViewMgr.it.push(TalentAppointmentDispatchDialog, [candidates, chosen => this.take(chosen)]);
  }

  private take(chosen: PositionVO) {
    const talent = chosen.talentInfoVO;
    // The picking dialog holds this callback and can outlive this one, so the ui is not touched
    // once it is shut. A position without talent info leaves the earlier choice as it was.
    if (!talent || this.isShut) return;
    const { ui } = this;
    this.chosen = chosen;
    TalentUtil.setBase(ui.uiTalent, talent, talent.star);
    ui.aniAdd.visible = false;
    ui.boxSuccessRate.visible = true;
    ui.lbRate.text = `${TalentProxy.re.isTalentProbability(talent, this.getArgs()[0].eventRef.id)}%`;
  }

  private dispatch({ target }: ClickEvent) {
    if (this.isLocked) return;
    if (!this.chosen) return UIHelper.showTips(Language.Lang.l27);
    // Set before sending, so a second tap cannot answer twice. It is not reset, since the dialog
    // closes in the same call.
    this.isLocked = true;
    BeMgr.it.bindCode(target, CmdCode.BuildingRandomEventComplete);
    answerEvent(this.getArgs()[0], this.chosen.refId);
    this.onBtnClose();
  }
}
