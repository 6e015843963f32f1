import { CmdCode, net } from '@gen/net';
import type { ActiveRewardRef } from '@gen/refs';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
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
      { cmdCode: CmdCode.TaskInfoList, fn: (reply: net.CmdTaskInfoListRspMsg) => this.holdList(reply) },
      {
        cmdCode: CmdCode.DollarRewardInfo,
        fn: (reply: net.CmdDollarRewardInfoRspMsg) => this.holdMoney(reply),
      },
    ];
  }

  override clear() {
    this.tasks.clear();
    this.gifts.clear();
    this.mainTaskId = 0;
    this.completedIds = [];
    this.money = { refId: 0, progress: 0 };
  }

  /** The tasks of a new day. */
  override dealOClock() {
    this.sendTaskInfoList();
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

  async sendTaskInfoList(...type: Kind[]) {
    const reply = await NetClient.it.send(CmdCode.TaskInfoList, { type });
    this.holdList(reply, type);
    this.sendNotification(CmdCode.TaskInfoList, reply);
    return reply;
  }

  /** The new state of the task comes as a push. */
  taskReward(type: Kind, taskRefId: number) {
    return NetClient.it.sendAndNotify(CmdCode.TaskReward, { type, taskRefId });
  }

  async sendTaskActiveReward(type: Kind, activeRewardRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.TaskActiveReward, { type, activeRewardRefId });
    this.holdGifts([reply.activeRewardInfo]);
    this.sendNotification(CmdCode.TaskActiveReward, reply);
    return reply;
  }

  /** Whether the player wants to do the main tasks that were added before his current one. */
  async taskMainSweep(sweep: boolean) {
    const reply = await NetClient.it.send(CmdCode.TaskMainSweep, { sweep });
    if (reply.newTask) this.hold([reply.newTask]);
    this.sendNotification(CmdCode.TaskMainSweep, reply);
    return reply;
  }

  /** The make-money target that can be claimed next; 0 after the last one. */
  getMoneyTask() {
    return this.money.refId;
  }

  /** The income a minute that the targets count. */
  getMoneyProgress() {
    return this.money.progress;
  }

  async sendDollarRewardInfo() {
    const reply = await NetClient.it.send(CmdCode.DollarRewardInfo);
    this.holdMoney(reply);
    this.sendNotification(CmdCode.DollarRewardInfo, reply);
    return reply;
  }

  async sendDollarRewardTake() {
    const reply = await NetClient.it.sendOnce(CmdCode.DollarRewardTake);
    this.holdMoney(reply);
    this.sendNotification(CmdCode.DollarRewardTake, reply);
    return reply;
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
