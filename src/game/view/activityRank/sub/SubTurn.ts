/*
 * Runs the page of the turning table: prices and buttons, the count of turns with its rewards, the
 * draws left until the sure prize, and a line of news about others. The stage made in onInitUI
 * joins the prize pool to the table on screen and is handed to the draw functions, so it must
 * exist before draw or listen runs. Notifications go through redraw, which holds back while a draw
 * is under way. The news is a queue that goes round by a timer.
 */
import { CmdCode, net } from '@gen/net';
import { SubTurnUI } from '@gen/ui/activityRank/SubTurnUI';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { askToDraw, costOf, drawOn, type Stage } from '@/game/view/draw/drawOn';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { TABLES } from '../contestRules';
import { DialogMy } from '../DialogMy';
import { DialogRank } from '../DialogRank';
import { loserOf } from '../hosts';
import { lineAfter } from '../tableLines';
import { turnStage } from '../turnStage';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { ActivityRankTurn } = net.CmdActivityRankPage;
const NEWS_MS = 5000;

/** Who loses pays for supper. The table turns, and what stops before one's bowl is one's own. */
export class SubTurn extends BaseSubMediator<SubTurnUI> {
  static readonly NAME = 'SubTurn';

  private stage!: Stage;
  private news: string[] = [];

  init() {
    this.setViewComponent(new SubTurnUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo, CmdCode.ItemBc, CmdCode.DrawBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = ActivityRankProxy;
    // The table is looked up at each call rather than kept, so a page that has closed yields
    // undefined and not a table nobody sees.
    this.stage = turnStage(() => (this.isOpen ? ui.supper : undefined));
    const { pool } = this.stage;
    this.fitItemsTopHeight = [ui.imgNews, ui.btnLog, ui.btnRank, ui.btnOdds];
    bindView(ui.btnOdds, DrawPoolDialog, () => pool);
    bindView(ui.btnLog, DialogMy, () => pool.key);
    bindView(ui.btnRank, DialogRank);
    // Whether the draw is free is decided at the tap, not at the last draw of the page. A free one
    // starts at once, a paid one goes through askToDraw.
    UIHelper.bindClick(ui.btnOnce, event =>
      DrawProxy.re.isFree(pool) ? drawOn(this.stage, FreeSummon, event) : askToDraw(this.stage, OnceSummon, event),
    );
    UIHelper.bindClick(ui.btnTen, event => askToDraw(this.stage, TenSummon, event));
    const [extra] = ItemUtils.design2itemList(pool.extra!);
    ui.imgExtra.skin = extra!.getItemIcon();
    ui.lbExtra.text = `${extra!.count}`;
    UIHelper.bindClick(ui.supper, () => ui.supper.say(re.getDay(re.day)!.lost));
    ui.timer.loop(NEWS_MS, this.tellNews);
  }

  override byTabChanged() {
    this.listen();
    this.ui.supper.say(lineAfter([], this.stage));
  }

  override handleNotification() {
    this.redraw();
  }

  override redraw() {
    // Changes that arrive during a draw are not shown yet, or the counters and the button would
    // change while the table still turns.
    if (!DrawProxy.re.isDrawing) this.draw();
  }

  override draw() {
    const { re } = ActivityRankProxy;
    if (!re.isGoing) return;
    const { ui, stage } = this;
    const { pool } = stage;
    const isFree = DrawProxy.re.isFree(pool);
    ui.supper.setData(loserOf(re.day), pool.prizes as typeof re.pool.prizes);
    ui.lbTurns.text = `${re.turns}次`;
    ui.steps.setData({
      goals: getGoals(re.info, TABLES[ActivityRankTurn]),
      value: re.turns,
      icon: 'icon/wrapped-gift',
      code: CmdCode.ActivityRankTake,
      claim: refId => re.sendTake(ActivityRankTurn, refId),
    });
    // With 3 left the text counts the draws; with 1 or less it says that the next one brings the
    // sure prize.
    const left = DrawProxy.re.getDrawsToSure(pool);
    ui.lbSure.text = left > 1 ? `再抽${left}次，必得${pool.sure!.name}` : `下一次，必得${pool.sure!.name}`;
    ui.btnOnce.skin = isFree ? 'btn-green' : 'btn-blue';
    ui.btnOnce.label = isFree ? '免费一次' : '抽奖一次';
    // The label moves up when the cost is shown in the button, and back when the draw is free.
    ui.btnOnce.labelY = isFree ? -4 : -24;
    ui.lbOnce.visible = ui.costOnce.visible = !isFree;
    ui.costOnce.setData(costOf(stage, OnceSummon));
    ui.costTen.setData(costOf(stage, TenSummon));
    RPMgr.setIcon(isFree, ui.btnOnce);
  }

  /** Others have been lucky. */
  private async listen() {
    const news = await DrawProxy.re.sendNews(this.stage.pool.key);
    this.news = news.map(({ playerName, reward }) => {
      const [item] = ItemUtils.design2itemList(reward);
      return `${playerName} 转到了 ${item!.itemName}`;
    });
    // The page may have closed while the answer was on its way. If it is open, the first line
    // appears now and not only at the next tick of the timer.
    if (this.isOpen) this.tellNews();
  }

  /**
   * An arrow function, because the timer gets it without its object and this must still be the
   * page.
   */
  private readonly tellNews = () => {
    const { imgNews, lbNews } = this.ui;
    // The line shown goes back to the end: A, B gives A, B, A and so on. With no news the strip is
    // hidden.
    const line = this.news.shift();
    imgNews.visible = !!line;
    if (!line) return;
    lbNews.text = line;
    this.news.push(line);
  };
}
