/*
 * Shows one of the player's stays from its InvestPointInfoVO: who leads the team, what it has
 * earned so far and how long it still works. While it works it can be called back after a
 * confirmation; once it is done, the bar is full and the button is gone.
 */
import { CmdCode } from '@gen/net';
import { InvestMyInvestItemUI } from '@gen/ui/invest/item/InvestMyInvestItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { InvestPointInfoVO } from '../InvestPointInfoVO';
import { InvestProxy } from '../InvestProxy';

/** A team at work: how far it is, and what it has earned. */
export class InvestMyInvestItem extends InvestMyInvestItemUI {
  setData(point: InvestPointInfoVO) {
    const { harvest, stay, isWorking, progress, fullName } = point;
    const { teamId, outputEndTime } = stay;
    // The first member of the team stands for all of it.
    const [leader] = InvestProxy.re.getTeam(teamId);
    // Back from work, they may have joined another team before their harvest is unloaded.
    this.head.visible = !!leader;
    if (leader) this.head.setData(leader);
    this.lbName.text = fullName;
    // The harvest is kept in seconds of income and becomes coins only here: 120 seconds at a speed
    // of 50 are 6,000 coins. A change in the player's speed therefore changes the amount shown.
    const coins = MathUtil.brief(harvest.seconds * GlobalData.player.makeMoneySpeed);
    this.lbHarvest.text = `铜钱${coins}  特产${harvest.goods}`;
    this.bar.value = isWorking ? progress : 1;
    this.bar.label = isWorking ? TimerUtils.leftTime(outputEndTime - TimerUtils.serverTime) : Language.p181;
    this.btnEnd.visible = isWorking;
    this.btnEnd.onClick(({ target }) =>
      UIHelper.showConfirmView(StringUtil.format(Language.m196, fullName), () => {
        // The button is bound to the command before the request goes out, so that the binding is
        // there when the answer comes.
        BeMgr.it.bindCode(target, CmdCode.InvestEnd);
        InvestProxy.re.sendInvestEnd(teamId);
      }),
    );
  }
}
