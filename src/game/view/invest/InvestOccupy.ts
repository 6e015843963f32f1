/*
 * Takes one point, lets the player choose team and hours in the embedded list, and sends the
 * order. draw hands the point and obstacleOf to that list; station reads the choice back, checks
 * it, asks the server and closes the dialog. If somebody else got the point first, the reply has
 * no stay, and the player is asked whether to go on to InvestRepel.
 */
import { CmdCode } from '@gen/net';
import { InvestOccupyUI } from '@gen/ui/invest/InvestOccupyUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestOutputDetails } from './InvestOutputDetails';
import { InvestProxy } from './InvestProxy';
import { InvestRepel } from './InvestRepel';
import { InvestUtils } from './InvestUtils';
import { obstacleOf } from './investReady';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

/** Sends a team to a free point. */
export class InvestOccupy extends BaseMediator<InvestOccupyUI, { pointId: number }> {
  static readonly NAME = 'InvestOccupy';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestOccupyUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestSetTeam, CmdCode.InvestCollect, CmdCode.InvestPointBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { pointId } = this.getArgs();
    this.setTitle(InvestPointRefMgr.it.getRef(pointId)!.name);
    ui.lbGrade.text = `${InvestUtils.pointName(pointId)}  ${InvestUtils.gradeName(pointId)}`;
    ui.lbText.text = InvestPointRefMgr.it.getRef(pointId)!.text;
    bindView(ui.lbDetails, InvestOutputDetails, () => pointId);
    ui.btnStation.onClick(event => this.station(event));
  }

  override draw() {
    // This can run again while the dialog is open; setData then keeps the chosen team if it can
    // still go, and passes the picked hours on.
    this.ui.team.setData(this.getArgs().pointId, obstacleOf);
  }

  private async station({ target }: ClickEvent) {
    const { teamId, hours, coins } = this.ui.team;
    // Taken before the request, because the dialog is already closed when the texts below need the
    // point.
    const { pointId } = this.getArgs();
    // 0 means that nobody is chosen, which also happens when no team can go.
    if (!teamId) return UIHelper.showTips(Language.m133);
    // The coins to carry depend on point and hours. Too few of them end the order before anything
    // is sent.
    if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(DOLLAR, coins)], InvestOccupy.NAME)) return;
    BeMgr.it.bindCode(target, CmdCode.InvestStation);
    const { stay, point } = await InvestProxy.re.sendInvestStation(teamId, pointId, hours);
    this.onBtnClose();
    if (stay) return UIHelper.showTips(Language.m152);
    // This counts on a reply without a stay naming the point's holder, whose name goes into the
    // question.
    const text = StringUtil.format(Language.m148, InvestUtils.pointName(pointId), point.holder!.playerName!);
    UIHelper.showConfirmView(text, () => ViewMgr.it.push(InvestRepel, pointId));
  }
}
