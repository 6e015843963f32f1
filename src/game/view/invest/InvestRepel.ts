import { CmdCode, type net } from '@gen/net';
import { InvestRepelUI } from '@gen/ui/invest/InvestRepelUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { buyFights } from './buyFights';
import { InvestProxy } from './InvestProxy';
import { InvestUtils } from './InvestUtils';
import { obstacleOf } from './investReady';
import { playRaid } from './playRaid';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
/** Without the part from which one attacks. */
const FRIENDLY = 460;

/** Who holds a point, and the teams that could clear him out. */
export class InvestRepel extends BaseMediator<InvestRepelUI, number> {
  static readonly NAME = 'InvestRepel';

  private spied?: net.CmdInvestSpyRspMsg;

  init() {
    this.toDialog();
    this.setViewComponent(new InvestRepelUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestSetTeam, CmdCode.InvestCollect, CmdCode.InvestBuyFights, CmdCode.InvestSpy];
  }

  override onInitUI() {
    const { ui } = this;
    this.setTitle(InvestPointRefMgr.it.getRef(this.getArgs())!.name);
    ui.lbTip.text = Language.m189;
    ui.team.onChange = () => this.drawFights();
    ui.btnBuy.onClick(buyFights);
    ui.btnClear.onClick(event => this.clear(event));
    if (InvestUtils.isFriend(this.holder)) {
      ui.boxAttack.visible = false;
      ui.height = FRIENDLY;
    }
    this.spy();
  }

  private get holder() {
    return InvestProxy.re.getPoint(this.getArgs())?.holder;
  }

  private async spy() {
    this.spied = await InvestProxy.re.sendInvestSpy(this.getArgs());
    if (this.isShut) return;
    if (!this.holder) {
      UIHelper.showTips('他们刚收工回港，这里空着');
      return this.onBtnClose();
    }
    this.draw();
  }

  override draw() {
    const { ui, holder } = this;
    if (!holder) return;
    ui.details.setData(InvestProxy.re.getPoint(this.getArgs())!, this.spied?.members ?? []);
    ui.team.setData(this.getArgs(), team => this.reasonOf(team));
  }

  /** A team at work goes no farther than its own town. */
  private reasonOf(team: net.ICmdInvestTeam) {
    const point = InvestProxy.re.getPointInfoVOById(team.id!);
    const { cityId } = InvestPointRefMgr.it.getRef(this.getArgs())!;
    return point?.isWorking && point.getCityId() === cityId ? '' : obstacleOf(team);
  }

  private get fightsLeft() {
    const { re } = InvestProxy;
    return Math.min(...re.getTeam(this.ui.team.teamId).map(id => re.fightsLeft(id)));
  }

  private drawFights() {
    const { lbFights, team } = this.ui;
    lbFights.text = team.teamId ? `今天还能出战${this.fightsLeft}次` : Language.m133;
  }

  private async clear(event: ClickEvent) {
    const { re } = InvestProxy;
    const { teamId, hours, coins } = this.ui.team;
    if (!teamId) return UIHelper.showTips(Language.m133);
    if (this.fightsLeft < 1) {
      UIHelper.showTips(Language.m144);
      return buyFights(event);
    }
    const isHome = !re.getPointInfoVOById(teamId);
    if (isHome && !ItemUtils.checkAndShowConsumeEnough([new ItemVO(DOLLAR, coins)], InvestRepel.NAME)) return;
    const holder = this.holder!;
    BeMgr.it.bindCode(event.target, CmdCode.InvestClear);
    const reply = await re.sendInvestClear(teamId, this.getArgs(), holder.playerId!, hours);
    this.onBtnClose();
    if (reply.result) return playRaid(reply, holder, this.spied?.look ?? []);
    const now = reply.point.holder;
    const text = StringUtil.format(Language.m148, InvestUtils.pointName(this.getArgs()), now?.playerName ?? '');
    UIHelper.showTips(now ? text : '他们刚收工回港，这里空着');
  }
}
