/*
 * Runs the automatic mode as a loop. send asks for a step, the answer arrives as an
 * InvestmentQuickStart notification, and take adds its results to the list and schedules the next
 * send. isRunning is the switch they share: once it is off, send does nothing, while an answer
 * that is still on its way is listed all the same. The player, a failed check or a result outside
 * GOES_ON turns it off. Closing goes through leave, which asks first while the loop is running.
 */
import { CmdCode, net } from '@gen/net';
import { InvestmentAutoSettleUI } from '@gen/ui/investment/InvestmentAutoSettleUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { toFittingRoom } from './fittingRoom';
import type { InvestmentQuickResultVO } from './InvestmentInfoVO';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentUtils } from './InvestmentUtils';
import type { InvestmentAutoSettleItem } from './item/InvestmentAutoSettleItem';
import { bindTicket, drawTicket } from './ticketCost';

/**
 * The pause between an answer and the next request, longer than the scrolling so that the new row
 * can be seen.
 */
const AGAIN_MS = 800;
const SCROLL_MS = 300;
const {
  Quick_Result_Type_Success: Success,
  Quick_Result_Type_Not_Project: NoProject,
  Quick_Result_Type_Success_Coop: Coop,
} = net.CmdInvestmentQuickResultType;
/**
 * Results after which the loop continues; any other type stops it. Finding no project is therefore
 * no reason to stop.
 */
const GOES_ON = [Success, NoProject, Coop];

/** The automatic mode at work: the server does one step after the other, until something or somebody stops it. */
export class InvestmentAutoSettle extends BaseMediator<InvestmentAutoSettleUI> {
  static readonly NAME = 'InvestmentAutoSettle';

  private isRunning = true;
  private results: InvestmentQuickResultVO[] = [];
  /** Slides in when it is first in sight. */
  private latest?: InvestmentQuickResultVO;

  init() {
    this.toDialog();
    this.setViewComponent(new InvestmentAutoSettleUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentQuickStart, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    bindTicket(ui);
    ui.list.renderHandler = (cell: InvestmentAutoSettleItem, index, result: InvestmentQuickResultVO) => {
      cell.update(result, index);
      // Only the newest result slides in, and only once: latest is cleared at its first rendering,
      // so scrolling back to the row doesn't repeat it.
      if (result !== this.latest) return;
      this.latest = undefined;
      cell.slide();
    };
    ui.btnAction.onClick(() => this.toggle());
    const toSetting = () => openView(async () => (await import('./InvestmentAutoSetting')).InvestmentAutoSetting);
    ui.btnSetting.onClick(() => this.leave(Language.m231, toSetting));
    this.drawCosts();
    this.setRunning(true);
    this.send();
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.InvestmentQuickStart) this.take(notification.getBody());
    else this.drawCosts();
  }

  private drawCosts() {
    drawTicket(this.ui);
    this.ui.lbLeft.text = `研制次数 ${ItemUtils.getResItemNum(Item.INJECTION_NUM)}`;
  }

  private setRunning(isRunning: boolean) {
    const { btnAction } = this.ui;
    this.isRunning = isRunning;
    btnAction.label = isRunning ? Language.m229 : Language.m228;
    btnAction.skin = isRunning ? 'btn-red' : 'btn-yellow';
  }

  /**
   * An arrow field, so that it keeps its this when the timer calls it.
   */
  private readonly send = () => {
    if (this.isRunning) InvestmentProxy.re.send1674();
  };

  private take(results: InvestmentQuickResultVO[]) {
    // Without results there is no last one to judge, and the code below reads it unchecked.
    if (!results.length) return;
    const { ui } = this;
    this.results = [...this.results, ...results];
    // Only the last result of an answer decides: Success after a type outside GOES_ON still lets
    // the loop go on.
    const mayGoOn = GOES_ON.includes(results.at(-1)!.resultType);
    if (!InvestmentUtils.investmentJudge() || !mayGoOn) this.setRunning(false);
    // Set before the list gets its data, because the render handler compares each result with it.
    this.latest = results.at(-1);
    ui.list.array = this.results;
    // Scrolls until the last row touches the lower edge: content of 1000 in a list 400 high gives
    // a position of 600.
    Tween.to(ui.list, { scrollPosition: ui.list.contentSize - ui.list.height }, SCROLL_MS);
    // Scheduled even if the loop has just been stopped; send checks the switch when its time
    // comes.
    ui.timer.once(AGAIN_MS, this.send);
  }

  private toggle() {
    if (this.isRunning) return this.setRunning(false);
    if (!InvestmentUtils.investmentJudge()) return;
    // Comes before send, which does nothing while the switch is off.
    this.setRunning(true);
    this.send();
  }

  /** While it runs, only after a question. */
  private leave(question: string, then = toFittingRoom) {
    const go = () => {
      // Turned off first, so a send that is still scheduled has no effect after leaving.
      this.isRunning = false;
      // Calls the base version, because the override below would lead straight back into leave.
      super.onBtnClose();
      then();
    };
    if (this.isRunning) UIHelper.showGameTipsDialog({ content: question, confirmCallback: go });
    else go();
  }

  override onBtnClose() {
    this.leave(Language.m230);
  }

  override onClose() {
    // A cell may have begun to slide just before the dialog closes, so each one is told to stop.
    for (const cell of this.ui.list.cells) (cell as InvestmentAutoSettleItem).stop();
  }
}
