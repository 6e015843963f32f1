/*
 * Shows the present identity with its daily salary beside the next one with its rewards and tasks,
 * and lets the player claim both salary and promotion. `draw` derives everything from
 * `GlobalData`, the tables and `TaskProxy`. Rising first collects the rewards of achieved tasks,
 * then asks for the promotion, and passes everything together to the dialog that celebrates it.
 * Both buttons stay tappable when grey and answer with a tip, so the handlers check the conditions
 * again.
 */
import { CmdCode, net } from '@gen/net';
import { IdentityPreViewUI } from '@gen/ui/Identity/IdentityPreViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { PlayerIdentityRefTaskMgr } from '@/data/ref/PlayerIdentityRefTaskMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IdentityGradingPromoteDialog } from './IdentityGradingPromoteDialog';
import { IdentityProxy } from './IdentityProxy';
import { SALARY_PATH } from './identityCtrlFn';

const { identityTask } = net.CmdTaskType;
const { Achieved, Finished } = net.TaskState;
const refOf = (identityRefId: number) => PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId);
/** The table counts in ten-thousandths. */
const percent = (ratio: number) => `店铺收益 +${ratio / 100}%`;

/** What the next identity brings, and what is to be done for it. */
export class IdentityPreView extends BaseMediator<IdentityPreViewUI> {
  static readonly NAME = 'IdentityPreView';
  static readonly fnId = eOpenRefId.industryLevel;

  init() {
    this.setViewComponent(new IdentityPreViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.TaskInfoVobc,
      CmdCode.TaskInfoList,
      CmdCode.IdentityUp,
      CmdCode.IdentityDailyReward,
      CmdCode.PlayerBc,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnUp.onClick(event => this.rise(event));
    ui.btnSalary.onClick(event => this.takeSalary(event));
    RPMgr.setNode(ui.btnSalary, SALARY_PATH);
  }

  /**
   * Identities are numbered one after the other, so the next is the present id plus one. Beyond
   * the last there is no entry, and that is how `draw` notices the top.
   */
  private get next() {
    return refOf(GlobalData.player.identityRefId + 1);
  }

  private get isDone() {
    // A task counts as done whether its reward still waits (`Achieved`) or has been taken
    // (`Finished`). An empty list counts as done too.
    return TaskProxy.re.getTaskInfoList(identityTask).every(({ state }) => state === Achieved || state === Finished);
  }

  override draw() {
    const { ui, next } = this;
    const { identityRefId, dailyReward } = GlobalData.player;
    // The player's present identity must be in the table; only the next one may be missing.
    const now = refOf(identityRefId)!;
    ui.lbNow.text = now.name;
    // A ratio of 250 is shown as 2.5%.
    ui.lbNowGain.text = percent(now.ratio);
    ui.listSalary.array = ItemUtils.design2itemList(now.salary);
    // Green needs both: nothing taken today and the function open. The label looks only at the
    // first, so a locked salary is grey but not marked as taken.
    const canTake = !dailyReward && OpenMgr.it.checkOpenId(eOpenRefId.industryDayReward);
    ui.btnSalary.skin = canTake ? 'btn-green' : 'btn-grey';
    ui.btnSalary.label = dailyReward ? '已领取' : '领取';
    ui.lbNext.text = next?.name ?? '已到顶峰';
    ui.lbNextGain.text = next ? percent(next.ratio) : '全城都听过这个名字';
    ui.boxNext.visible = !!next;
    // At the top `boxNext` is hidden, and there is no reward or task to fill in below.
    if (!next) return;
    ui.listReward.array = ItemUtils.design2itemList(next.reward);
    ui.list.array = PlayerIdentityRefTaskMgr.it.getRefsOf(next.refId);
    ui.btnUp.skin = this.isDone ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(this.isDone, ui.btnUp);
  }

  /** What waits for the tasks comes along. */
  private async rise({ target }: ClickEvent) {
    if (!this.isDone) return UIHelper.showTips('先把上面的事办好');
    // Several requests follow one another here, and a second tap in between would start them all
    // again.
    target.disabled = true;
    try {
      const { re } = TaskProxy;
      const all: net.CmdItemVO[] = [];
      // Only `Achieved` tasks are asked for, one after the other; with one `Finished` and one
      // `Achieved` a single request goes out. This comes before the promotion, whose
      // `newIdentityRefId` ends the work on these tasks.
      for (const { type, taskRefId, state } of re.getTaskInfoList(identityTask))
        if (state === Achieved) all.push(...(await re.taskReward(type, taskRefId)).reward);
      BeMgr.it.bindCode(target, CmdCode.IdentityUp);
      const { reward, newIdentityRefId } = await IdentityProxy.re.sendIdentityUp();
      // The rewards of the tasks come first, then those of the promotion, so the player sees all
      // in one dialog.
      ViewMgr.it.push(IdentityGradingPromoteDialog, { identityRefId: newIdentityRefId, reward: [...all, ...reward] });
    } finally {
      // Also runs when a request fails, so the button can be tapped again.
      target.disabled = false;
    }
  }

  private async takeSalary({ target }: ClickEvent) {
    // The lock is asked before the date: a player without the function is not told to come back
    // tomorrow.
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.industryDayReward)) return;
    if (GlobalData.player.dailyReward) return UIHelper.showTips('今天的俸禄领过啦，明天再来');
    BeMgr.it.bindCode(target, CmdCode.IdentityDailyReward);
    showReward((await IdentityProxy.re.sendIdentityDailyReward()).reward);
  }
}
