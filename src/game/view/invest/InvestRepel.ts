/*
 * Shows who holds a point and lets the player send a team to drive him out. `prepare` asks the
 * server who is there and keeps the answer in `spied`, which `draw` and `clear` then read; the
 * point's id is the dialog's argument. A broadcast about this point fetches the answer anew, while
 * the other notifications merely redraw. An attack ends in the replay of the battle, or in a fresh
 * look at the point if nobody fought.
 */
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
import type { Notification } from '@/qj/facade/Notification';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { buyFights } from './buyFights';
import { InvestProxy } from './InvestProxy';
import { InvestUtils } from './InvestUtils';
import { obstacleOf } from './investReady';
import { playRaid } from './playRaid';

const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const HEIGHT = 1044;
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
    return [CmdCode.InvestSetTeam, CmdCode.InvestCollect, CmdCode.InvestBuyFights, CmdCode.InvestPointBc];
  }

  override handleNotification(notification: Notification) {
    // A redraw would show the old holder again, as `draw` reads `spied`; so news of this very
    // point calls for `renew`. Broadcasts about other points are ignored.
    if (notification.getName() !== CmdCode.InvestPointBc) this.draw();
    else if (notification.getBody<net.CmdInvestPointBC>().point.pointId === this.getArgs()) this.renew();
  }

  /** Whoever is shown may have gone home since, or somebody else has driven him out. */
  override async prepare() {
    const spied = await InvestProxy.re.sendInvestSpy(this.getArgs());
    // The dialog can be shut while the answer is on its way; then neither tips nor data may
    // follow.
    if (this.isShut) return;
    // Undefined on the first load, so the tip about a takeover needs a holder who was shown
    // before: from 5 to 7 it appears, from 5 to 5 or from nobody to 7 it doesn't.
    const before = this.spied?.point.holder?.playerId;
    this.spied = spied;
    const { holder } = spied.point;
    if (!holder) {
      UIHelper.showTips('他们刚收工回港，这里空着');
      this.destroy();
    } else if (before && before !== holder.playerId)
      UIHelper.showTips(StringUtil.format(Language.m148, InvestUtils.pointName(this.getArgs()), holder.playerName!));
  }

  override onInitUI() {
    const { ui } = this;
    this.setTitle(InvestPointRefMgr.it.getRef(this.getArgs())!.name);
    ui.lbTip.text = Language.m189;
    ui.team.onChange = () => this.drawFights();
    ui.btnBuy.onClick(buyFights);
    ui.btnClear.onClick(event => this.clear(event));
  }

  override draw() {
    const { ui } = this;
    const { point, members } = this.spied!;
    const isFriend = InvestUtils.isFriend(point.holder);
    ui.boxAttack.visible = !isFriend;
    ui.height = isFriend ? FRIENDLY : HEIGHT;
    ui.details.setData(point, members);
    ui.team.setData(this.getArgs(), team => this.reasonOf(team));
  }

  /** A team at work goes no farther than its own town. */
  private reasonOf(team: net.ICmdInvestTeam) {
    // An empty string means that nothing stands in the way. A team working in the same town passes
    // at once; any other is judged by `obstacleOf`.
    const point = InvestProxy.re.getPointInfoVOById(team.id!);
    const { cityId } = InvestPointRefMgr.it.getRef(this.getArgs())!;
    return point?.isWorking && point.getCityId() === cityId ? '' : obstacleOf(team);
  }

  private get fightsLeft() {
    const { re } = InvestProxy;
    // A team can fight as often as its most tired member: with 3, 1 and 2 left the answer is 1.
    // `Math.min` of no numbers is Infinity, so callers check `teamId` first.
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
    // A team that is on no point sets out from home, and its coins are checked here; one already
    // posted skips this check.
    const isHome = !re.getPointInfoVOById(teamId);
    if (isHome && !ItemUtils.checkAndShowConsumeEnough([new ItemVO(DOLLAR, coins)], InvestRepel.NAME)) return;
    // Read before the request: a broadcast may replace `spied` during the wait, and the replay
    // must show the rival who was attacked.
    const { point, look } = this.spied!;
    const rival = point.holder!;
    BeMgr.it.bindCode(event.target, CmdCode.InvestClear);
    const reply = await re.sendInvestClear(teamId, point.pointId, rival.playerId!, hours);
    // No result means no battle, for instance because the holder had already left.
    if (!reply.result) return this.renew();
    this.onBtnClose();
    return playRaid(reply, rival, look);
  }
}
