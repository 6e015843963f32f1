import { CmdCode, net } from '@gen/net';
import type { ActiveRewardRef } from '@gen/refs';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

type Kind = net.CmdTaskType;

/** Tasks of every kind, the gifts for their points, and the make-money targets. */
export class TaskProxy extends BaseProxy {
  static readonly NAME = 'TaskProxy';
  static get re() {
    return proxy(TaskProxy);
  }

  private readonly tasks = new Map<Kind, Map<number, net.CmdTaskInfoVO>>();
  /** The gifts that were taken, by the kind of task whose points they are for. */
  private readonly gifts = new Map<Kind, number[]>();
  private mainTaskId = 0;
  /** The main tasks that were done when the list came. */
  completedIds: number[] = [];
  private money = { refId: 0, progress: 0 };

  override onRegister() {
    NetClient.it.on(CmdCode.TaskInfoVobc, this, push => {
      this.hold(push.taskInfo);
      this.sendNotification(CmdCode.TaskInfoVobc, push);
    });
    NetClient.it.on(CmdCode.DollarRewardInfoBc, this, push => {
      this.holdMoney(push);
      this.sendNotification(CmdCode.DollarRewardInfoBc, push);
    });
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.TaskInfoList, reply => this.holdList(reply)),
      new InitReqFn(CmdCode.DollarRewardInfo, reply => this.holdMoney(reply)),
    ];
  }

  getTaskInfo(type: Kind, taskRefId: number) {
    return this.tasks.get(type)?.get(taskRefId);
  }

  getTaskInfoList(type: Kind) {
    return [...(this.tasks.get(type)?.values() ?? [])];
  }

  /** The main task that the player is at. */
  getFirstMainTask() {
    const task = this.getTaskInfo(net.CmdTaskType.mainType, this.mainTaskId);
    return task?.state === net.TaskState.Finished ? undefined : task;
  }

  /** Its reward can be claimed. */
  get isMainTaskDone() {
    return this.getFirstMainTask()?.state === net.TaskState.Achieved;
  }

  isGiftTaken({ type, activeRewardRefId }: ActiveRewardRef) {
    return !!this.gifts.get(type)?.includes(activeRewardRefId);
  }

  isGiftReady(gift: ActiveRewardRef) {
    return !this.isGiftTaken(gift) && ItemUtils.isCostEnough(gift.needActive);
  }

  /** A task or a gift for points waits to be claimed. */
  hasReward(type: Kind) {
    return (
      this.getTaskInfoList(type).some(({ state }) => state === net.TaskState.Achieved) ||
      ActiveRewardRefMgr.it.getActiveRewardRefs(type).some(gift => this.isGiftReady(gift))
    );
  }

  sendTaskInfoList(...type: Kind[]) {
    return NetClient.it.ask(CmdCode.TaskInfoList, { type }, reply => this.holdList(reply, type));
  }

  /** What follows comes as a push; steps between that were paid along with it do not. */
  taskReward(type: Kind, taskRefId: number) {
    return NetClient.it.askOnce(CmdCode.TaskReward, { type, taskRefId }, reply => {
      for (const id of reply.taskRefId) {
        const task = this.getTaskInfo(type, id);
        if (task) task.state = net.TaskState.Finished;
      }
    });
  }

  sendTaskActiveReward(type: Kind, activeRewardRefId: number) {
    return NetClient.it.askOnce(CmdCode.TaskActiveReward, { type, activeRewardRefId }, reply =>
      this.holdGifts([reply.activeRewardInfo]),
    );
  }

  /** Whether the player wants to do the main tasks that were added before his current one. */
  taskMainSweep(sweep: boolean) {
    return NetClient.it.ask(CmdCode.TaskMainSweep, { sweep }, reply => {
      if (reply.newTask) this.hold([reply.newTask]);
    });
  }

  /** The make-money target that can be claimed next; 0 after the last one. */
  getMoneyTask() {
    return this.money.refId;
  }

  /** The income a minute that the targets count. */
  getMoneyProgress() {
    return this.money.progress;
  }

  sendDollarRewardInfo() {
    return NetClient.it.ask(CmdCode.DollarRewardInfo, {}, reply => this.holdMoney(reply));
  }

  sendDollarRewardTake() {
    return NetClient.it.askOnce(CmdCode.DollarRewardTake, {}, reply => this.holdMoney(reply));
  }

  /** Without types it is the list of all tasks. Those that are no longer in it are gone. */
  private holdList({ taskInfo, activeRewardInfo, completedIds }: net.CmdTaskInfoListRspMsg, types: Kind[] = []) {
    for (const type of types.length ? types : [...this.tasks.keys()]) this.tasks.delete(type);
    this.completedIds = completedIds;
    this.hold(taskInfo);
    this.holdGifts(activeRewardInfo);
  }

  private hold(tasks: net.CmdTaskInfoVO[]) {
    for (const task of tasks) {
      const { type, taskRefId, state } = task;
      if (!this.tasks.has(type)) this.tasks.set(type, new Map());
      this.tasks.get(type)!.set(taskRefId, task);
      if (type === net.CmdTaskType.mainType && state !== net.TaskState.Finished) this.mainTaskId = taskRefId;
    }
  }

  private holdMoney(money: { refId: number; progress: number }) {
    this.money = money;
  }

  private holdGifts(infos: net.CmdTaskActiveRewardInfoVO[]) {
    for (const { type, activeRewardRefId } of infos) this.gifts.set(type, activeRewardRefId);
  }
}
