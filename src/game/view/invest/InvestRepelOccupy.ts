/*
 * Tells the player that a rival was driven off a point, and what comes next. Everything shown
 * hangs on `reply.stay`: if it is set, the team has remained and its closing time is given; if
 * not, the point lies empty and the button leads to `openPoint`.
 */
import type { net } from '@gen/net';
import { InvestRepelOccupyUI } from '@gen/ui/invest/InvestRepelOccupyUI';
import { Language } from '@/data/Language';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { lineOf, STORIES } from './investWords';
import { openPoint } from './openPoint';

interface Cleared {
  reply: net.CmdInvestClearRspMsg;
  rival: net.ICmdInvestPlayer;
}

/** A point was cleared: the team has stayed there, or another one can be sent. */
export class InvestRepelOccupy extends BaseMediator<InvestRepelOccupyUI, Cleared> {
  static readonly NAME = 'InvestRepelOccupy';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestRepelOccupyUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { reply, rival } = this.getArgs();
    const { pointId } = reply.point;
    const { cityId } = InvestPointRefMgr.it.getRef(pointId)!;
    ui.imgGoods.skin = new ItemVO(InvestCityRefMgr.it.getRef(cityId)!.goods).getItemIcon();
    ui.lbDone.text = StringUtil.format(Language.m150, rival.playerName!);
    // The sum of both ids goes in as the number, so the same rival at the same point passes the
    // same one each time.
    ui.lbStory.text = lineOf(STORIES.cleared, pointId + rival.playerId!);
    const { stay } = reply;
    ui.lbStay.text = stay
      ? `队伍留下开工，${TimerUtils.timeFormat(stay.outputEndTime!, 'hh:mm')}收工`
      : '资源点空出来了，快派一支队伍去';
    ui.btnOk.label = stay ? '知道了' : '派驻';
    ui.btnOk.onClick(() => {
      // The dialog closes in both cases; another one follows just when no team has stayed.
      this.onBtnClose();
      if (!stay) openPoint(pointId);
    });
  }
}
