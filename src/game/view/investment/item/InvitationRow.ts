/*
 * Runs the invite and cancel buttons of a host view together with a countdown. Showing a product
 * and player binds both buttons and works out when the invitation ends; a redraw each second then
 * picks the button that fits the time left. The end time is the state that both steps share.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, Label, UIComponent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestmentProxy } from '../InvestmentProxy';
import { elistType } from '../investmentRules';

const SECOND = 1000;

interface Controls extends UIComponent {
  lblTime: Label;
  btnInvitation: Button;
  btnCancel: Button;
  /** Around the time, where it has a place of its own. */
  box?: UIComponent;
}

/** The invitation between a product and a player: to send, or standing for some time yet. */
export class InvitationRow {
  private end = 0;

  constructor(private readonly ui: Controls) {}

  show(uniqueId: number, playerId: number) {
    const { re } = InvestmentProxy;
    const { btnInvitation, btnCancel, timer } = this.ui;
    btnInvitation.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.InvestmentSendInvitation);
      re.send1658(elistType.Friend, uniqueId, playerId);
      UIHelper.showTips(Language.p17);
    });
    btnCancel.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.InvestmentCancelInvitation);
      re.send1669(uniqueId, playerId);
    });
    // The proxy gives a remaining time, so it is added to the server's present time. Without such
    // a project the end is now, nothing is left, and the invite button shows.
    this.end = TimerUtils.serverTime + (re.projects.getInvestmentInfoVO(uniqueId)?.invitedFor(playerId) ?? 0);
    // Loop first, then draw: when no invitation stands, draw clears the loop at once instead of a
    // second later.
    timer.loop(SECOND, this.draw);
    this.draw();
  }

  private readonly draw = () => {
    const { lblTime, btnInvitation, btnCancel, box, timer } = this.ui;
    const left = this.end - TimerUtils.serverTime;
    const isStanding = left > 0;
    if (!isStanding) timer.clear(this.draw);
    lblTime.text = isStanding ? TimerUtils.leftTime(left) : '';
    btnCancel.visible = isStanding;
    btnInvitation.visible = !isStanding;
    if (box) box.visible = isStanding;
  };
}
