/*
 * Shows a road event that a talent can help with, and sends the chosen talent to deal with it. The
 * event comes in as the window's argument; without a reward row for it the window closes at once.
 * A click on the talent slot opens the picker, which hands its choice back through take(), and
 * send() needs that choice before it asks the server. The reply decides which text and reward
 * ResultDialog then shows, while giving up goes through passOn() and then just closes the window.
 */
import { CmdCode, type net } from '@gen/net';
import { EventSendDialogUI } from '@gen/ui/silkRoad/EventSendDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import type { PositionVO } from '@/game/view/building/PositionVO';
import { TalentAppointmentDispatchDialog } from '@/game/view/building/TalentAppointmentDispatchDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { TalentUtil } from '@/game/view/talent/TalentUtil';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ResultDialog } from './ResultDialog';
import { meet, passOn } from './roadFrame';
import { SilkRoadProxy } from './SilkRoadProxy';
import { helpRate, rewardRowOf } from './silkRules';

/** Somebody on the road needs a hand. */
export class EventSendDialog extends BaseMediator<EventSendDialogUI, net.CmdSilkRoadEventInfo> {
  static readonly NAME = 'EventSendDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  /**
   * Stays undefined until take() accepts a talent; until then send() only shows a tip.
   */
  private chosen?: PositionVO;

  init() {
    this.toDialog();
    this.setViewComponent(new EventSendDialogUI());
  }

  private get event() {
    return SilkRoadRefMgr.it.getWeightRef(this.getArgs().eventRefId)!;
  }

  override onInitUI() {
    const { ui, event } = this;
    if (!rewardRowOf(this.getArgs())) return this.destroy();
    meet(this);
    ui.lbTrade.text = `${BuildingRefMgr.it.getBuildingRefById(event.trade)!.name}的人最拿手`;
    ui.lbWho.text = Language.y71;
    TalentUtil.clearBase(ui.uiTalent);
    // In these handlers event is the click, which hides the road event taken from this above.
    UIHelper.bindClick(ui.uiTalent, event => this.choose(event));
    ui.btnSend.onClick(event => this.send(event));
    ui.btnGiveUp.onClick(async event => {
      await passOn(this.getArgs(), event);
      this.destroy();
    });
  }

  private choose({ target }: ClickEvent) {
    // Talents that already have a duty are left out. The list is built at the click, so it follows
    // their duties as they are then.
    const candidates = TalentProxy.re.talentInfoVOs
      .filter(({ talentRefId }) => !dutyOf(talentRefId))
      .map(({ talentRefId, ref }) => ({ talentRefId, successRate: helpRate(ref, this.event.trade) }));
    BeMgr.it.bindView(TalentAppointmentDispatchDialog.NAME, BeTransVO.create(target));
    ViewMgr.it.push(TalentAppointmentDispatchDialog, [candidates, chosen => this.take(chosen)]);
  }

  private take(chosen: PositionVO) {
    const talent = chosen.talentInfoVO;
    // The picker can answer with a slot that holds no talent, or after this window has shut; both
    // leave the earlier choice as it was.
    if (!talent || this.isShut) return;
    const { ui } = this;
    this.chosen = chosen;
    TalentUtil.setBase(ui.uiTalent, talent, talent.star);
    ui.aniAdd.visible = false;
    ui.lbWho.text = `${talent.ref.name}挽起了袖子`;
    ui.lbRate.text = `成功率 ${helpRate(talent.ref, this.event.trade)}%`;
  }

  private async send({ target }: ClickEvent) {
    if (!this.chosen) return UIHelper.showTips(Language.y71);
    const { eventUniqueId } = this.getArgs();
    BeMgr.it.bindCode(target, CmdCode.SilkRoadDealEvent);
    const reply = await SilkRoadProxy.re.send7005(eventUniqueId, false, 0, { talentRefId: this.chosen.refId });
    // Both texts are read before destroy(); a success takes good, a failure fair.
    const { good, fair } = this.event;
    this.destroy();
    ViewMgr.it.push(ResultDialog, [reply.success ? good : fair, reply.success, reply.reward]);
  }
}
