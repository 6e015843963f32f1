/*
 * Draws one team slot in one of three states: empty, out at a point, or at home. setData first
 * drops what the last state left behind, then switches on the nodes and the tap of the new one.
 * Out at a point, tick rewrites the time left every second from this.point until it has run out.
 * At home the break-up button appears and gets its action through the breakUp field.
 */
import type { net } from '@gen/net';
import { MyTeamItemUI } from '@gen/ui/invest/item/MyTeamItemUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { EventCenter } from '@/qj/facade/EventCenter';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { InvestPointInfoVO } from '../InvestPointInfoVO';
import { InvestProxy } from '../InvestProxy';
import { InvestSelectTalent } from '../InvestSelectTalent';
import { InvestUtils } from '../InvestUtils';

const [WORKING, IDLE] = ['#2E8B45', '#94674A'];

/** One of the player's teams: where it works, or that it could. */
export class MyTeamItem extends MyTeamItemUI {
  private point?: InvestPointInfoVO;

  constructor() {
    super();
    // Bound once. The handler reads breakUp when it is tapped, so setData can change the action
    // without binding again.
    this.btnBreakup.onClick(() => this.breakUp?.());
  }

  private breakUp?: () => void;

  setData(team?: net.ICmdInvestTeam) {
    // tick reads this.point unchecked, so a loop from an earlier team must not outlive the point
    // that is cleared next.
    this.timer.clear(this.tick);
    this.point = undefined;
    const { imgEmpty, imgAdd, lbAdd, imgFrame, imgHead, lbName, lbTime, btnBreakup } = this;
    for (const node of [imgEmpty, imgAdd, lbAdd, imgFrame, imgHead, lbName, lbTime, btnBreakup]) node.visible = false;
    const first = TalentRefMgr.it.getTalentRefById(team?.talents?.[0]?.talentId ?? 0);
    this.imgCard.skin = first ? 'card' : 'card-off';
    if (!team || !first) {
      imgEmpty.visible = imgAdd.visible = lbAdd.visible = true;
      // A slot without a team opens the selection with id 1.
      return UIHelper.bindClick(this, () => ViewMgr.it.push(InvestSelectTalent, team ?? { id: 1 }));
    }
    imgFrame.visible = imgHead.visible = lbName.visible = lbTime.visible = true;
    imgFrame.skin = PathUtil.getItemQualityBg(first.order);
    PathUtil.getPaintingHeadBg(first, imgHead);
    const id = team.id!;
    const point = InvestProxy.re.getPointInfoVOById(id);
    if (point) {
      this.point = point;
      lbName.text = point.getCityRef().name + point.getPointRef().name;
      UIHelper.bindClick(this, () => EventCenter.eventAll(NotifyName.InvestCityLocation, point.getCityId()));
      this.timer.loop(1000, this.tick);
      // Writes the time at once instead of waiting for the loop.
      return this.tick();
    }
    // The cell may have been tappable in its last state; at home only the button acts.
    this.onClick(null);
    this.pressedScale = 1;
    lbName.text = InvestUtils.teamName(id);
    lbTime.text = Language.m131;
    lbTime.color = IDLE;
    btnBreakup.visible = true;
    this.breakUp = () =>
      UIHelper.showGameTipsDialog({
        content: Language.zz119,
        confirmCallback: () => InvestProxy.re.sendInvestBreakupTeam(id),
      });
  }

  /** Every other one is a little warmer. */
  setBg(index: number) {
    this.imgBg.visible = index % 2 === 1;
  }

  /**
   * An arrow field, so that loop and clear get the same function and it keeps its this.
   */
  private readonly tick = () => {
    // An end time of 100000 at server time 40000 leaves 60000. A point that isn't working counts
    // as 0, which shows the finished text and stops the loop.
    const left = this.point!.isWorking ? this.point!.outputEndTime() - TimerUtils.serverTime : 0;
    this.lbTime.text = left > 0 ? TimerUtils.leftTime(left) : Language.p181;
    this.lbTime.color = left > 0 ? WORKING : IDLE;
    if (left <= 0) this.timer.clear(this.tick);
  };
}
