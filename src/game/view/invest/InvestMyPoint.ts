/*
 * Lists the player's stays in a dialog whose one button unloads if a team is back and otherwise
 * just closes. It redraws each second from InvestProxy, since harvest, progress and isWorking all
 * follow server time.
 */
import { CmdCode } from '@gen/net';
import { InvestMyPointUI } from '@gen/ui/invest/InvestMyPointUI';
import { Language } from '@/data/Language';
import { fitDialog } from '@/game/view/common/fitDialog';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestProxy } from './InvestProxy';
import { TEAMS } from './investRules';
import { collect } from './stationTeams';

/** What the player's teams have earned so far. */
export class InvestMyPoint extends BaseMediator<InvestMyPointUI> {
  static readonly NAME = 'InvestMyPoint';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestMyPointUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestEnd, CmdCode.InvestCollect, CmdCode.InvestRaidBc, CmdCode.InvestInfo];
  }

  override onInitUI() {
    const { ui } = this;
    ui.boxEmpty.lbEmpty.text = Language.m166;
    ui.boxEmpty.lbEmptyHint.text = '派一支队伍去岛上，就有收成了';
    // hasHarvest is read at the tap and not when the handler is bound, because a team can come
    // back while the dialog is open. Label and skin in draw ask the same question.
    ui.btnCollect.onClick(event => (InvestProxy.re.hasHarvest ? collect(event) : this.onBtnClose(event)));
    ui.timer.loop(1000, () => this.draw());
  }

  override draw() {
    const { ui } = this;
    const { pointInfoVOs, hasHarvest } = InvestProxy.re;
    ui.lbCount.text = StringUtil.format(Language.m165, `${pointInfoVOs.length}/${TEAMS}`);
    ui.list.array = pointInfoVOs;
    ui.boxEmpty.visible = !pointInfoVOs.length;
    ui.btnCollect.label = hasHarvest ? '收取收益' : '知道了';
    ui.btnCollect.skin = hasHarvest ? 'btn-green' : 'btn-white';
    // Comes after the rows are set, so that the dialog is fitted to the present list.
    fitDialog(ui, ui.list);
  }
}
