/*
 * Lets the player choose whom to send to an event on the road and shows the chance of success.
 * `chosen` is the shared state: the best-choice button and the selection dialog replace it and
 * call `draw`, and `dispatch` sends it. The same `rateOf` serves the current team and the
 * candidates, so their numbers can be compared. After the answer the outcome opens and this dialog
 * closes.
 */
import { CmdCode } from '@gen/net';
import { MainlineDispatchPersonViewUI } from '@gen/ui/mainline/MainlineDispatchPersonViewUI';
import { MainlineEventRefMgr } from '@/data/ref/MainlineEventRefMgr';
import { TalentAppointmentDispatchDialog } from '@/game/view/building/TalentAppointmentDispatchDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { showOutcome } from './eventShow';
import { personPicture } from './item/MainlineRoad';
import { MainlineProxy } from './MainlineProxy';
import { dispatchRate, knowEachOther, SAME_TRADE, SENT_AT_MOST } from './mainlineRules';
import { strangerOf } from './people';
import { freeTalents, NOBODY_FREE, strongest } from './strongest';

/** Something on the way for which somebody has to go. */
export class MainlineDispatchPersonView extends BaseMediator<MainlineDispatchPersonViewUI> {
  static readonly NAME = 'MainlineDispatchPersonView';

  /**
   * Begins with the strongest team, so the player can send it at once. It may be empty when nobody
   * is free.
   */
  private chosen = strongest();

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineDispatchPersonViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { place, eventId } = MainlineProxy.re;
    ui.imgPerson.skin = personPicture(strangerOf(place, eventId));
    ui.lbInfo.text = MainlineEventRefMgr.it.getEventRefById(eventId)!.desc;
    ui.list.renderHandler = (cell, _, talentRefId: number) => {
      // A 0 stands for a place that is not filled and shows the invitation to choose.
      if (talentRefId) cell.setTalent(talentRefId);
      else cell.setEmpty(true, '选人');
    };
    ui.list.onSelect = index => this.choose(index);
    UIHelper.bindClick(ui.btnBest, () => {
      this.chosen = strongest();
      this.draw();
    });
    UIHelper.bindClick(ui.btnDispatch, event => this.dispatch(event));
  }

  override draw() {
    const { list, lbRate, lbBonus } = this.ui;
    // Fills up to the full number of places with 0: with two places, [12] becomes [12, 0].
    list.array = Array.from({ length: SENT_AT_MOST }, (_, i) => this.chosen[i] ?? 0);
    const rate = this.rateOf(this.chosen);
    lbRate.text = `成功率 ${rate}%`;
    lbBonus.text = knowEachOther(this.chosen.map(asSent))
      ? `同行默契：成功率+${SAME_TRADE}%`
      : rate < 100
        ? '两位同行一起去，成功率更高'
        : '万事俱备，放心去吧';
  }

  private rateOf(ids: number[]) {
    // Needs the current step to have its data, as the required power is read from it without a
    // check.
    return dispatchRate(ids.map(asSent), MainlineProxy.re.stepRef!.powerRequire);
  }

  /** A place is filled, or given to somebody else. */
  private choose(index: number) {
    // Whoever holds the tapped place is left out here, so he can be offered again, while the
    // others cannot be chosen twice. With [12, 15] and a tap on the first place, `others` is [15],
    // and each candidate is rated together with 15.
    const others = this.chosen.filter((_, i) => i !== index);
    const candidates = freeTalents()
      .filter(id => !others.includes(id))
      .map(talentRefId => ({ talentRefId, successRate: this.rateOf([...others, talentRefId]) }));
    ViewMgr.it.push(TalentAppointmentDispatchDialog, [
      candidates,
      ({ refId }) => {
        // The choice can arrive after this view has closed; then it is ignored.
        if (this.isShut) return;
        // The new person goes to the end, not into the tapped place: [12, 15] with the first
        // replaced by 18 becomes [15, 18].
        this.chosen = [...others, refId];
        this.draw();
      },
    ]);
  }

  private async dispatch({ target }: ClickEvent) {
    const { btnDispatch } = this.ui;
    // An empty team gets a hint and no request.
    if (!this.chosen.length) return UIHelper.showTips(NOBODY_FREE);
    const event = MainlineEventRefMgr.it.getEventRefById(MainlineProxy.re.eventId)!;
    // Blocks a second sending while the answer is awaited. It is not enabled again, because the
    // view closes in either case.
    btnDispatch.disabled = true;
    BeMgr.it.bindCode(target, CmdCode.MainTalentSelect);
    try {
      const { result, itemList } = await MainlineProxy.re.sendTalentSelect(this.chosen);
      // Here the two texts mean success and failure, whereas the decision dialog uses them for its
      // first and second answer.
      const text = result ? event.result1 : event.result2;
      showOutcome({ text, items: itemList, failed: !result });
    } finally {
      this.onBtnClose();
    }
  }
}

const asSent = (talentRefId: number) => {
  // The id must belong to a talent the player has, since the lookup is used without a check.
  const { power, ref } = TalentProxy.re.getTalentInfoVO(talentRefId)!;
  return { power, trade: ref.trade };
};
