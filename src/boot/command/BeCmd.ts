/*
 * Takes the notifications about requests and windows and passes them to BeMgr, which holds what is
 * bound to which click. A request is stamped with its click when it is added, and its code is
 * released when the exchange is over; windows are bound ahead and looked up when they report.
 * Nothing is kept here, so the result depends on the order in which the notifications arrive.
 */
import { BeMgr, type BeTarget } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { BeLog } from '@/qj/util/LogMgr';

/** Stands for no request, where a click only opens windows. */
const NO_CODE = '-1';
/**
 * Windows that show what a request has brought; they are bound to the operationId handed over with
 * the reward.
 */
const REWARD_VIEWS = ['DressDetailView', 'ItemRewardDialog'];

interface Stamped {
  operationId?: number;
  uiPath?: string;
}

/** Ties requests and windows to the click that caused them. */
export class BeCmd extends BaseCommand {
  static readonly NAME = 'BeCmd';
  /**
   * The command is registered once for each of these names, so a new case in execute needs its
   * name here as well.
   */
  static readonly names = [
    QJNotifyName.SEND_BE_NET_ADD_CMD,
    QJNotifyName.SEND_BE_NET_REMOVE_CMD,
    QJNotifyName.SEND_BE_OPEN_CMD,
    QJNotifyName.SEND_BE_CLOSE_CMD,
    QJNotifyName.SEND_BE_NET_REWARD_CMD,
    QJNotifyName.SEND_BE_NET_BIND_VIEW_CMD,
    QJNotifyName.SEND_BE_NET_BIND_CODE_CMD,
  ];

  execute(notification: Notification) {
    // biome-ignore lint/suspicious/noExplicitAny: each name has a body of its own
    const body = notification.getBody<any>();
    switch (notification.getName()) {
      case QJNotifyName.SEND_BE_NET_ADD_CMD:
        return this.stamp(body.cmdCode, body.req);
      case QJNotifyName.SEND_BE_NET_REMOVE_CMD:
        return BeMgr.it.removeCode(body.messageId);
      case QJNotifyName.SEND_BE_OPEN_CMD: {
        const { isOpen, mediatorName, logGUId, nameList, logStayTime, ext } = body;
        BeMgr.it.sendBehaviorResult(isOpen, mediatorName, logGUId, nameList, logStayTime, ext);
        // Must follow the report, which still needs the binding: the closing goes out under its
        // click, and a later opening does not.
        if (!isOpen) BeMgr.it.removeView(mediatorName);
        return;
      }
      case QJNotifyName.SEND_BE_CLOSE_CMD:
        return this.carryOn(body.target, body.mediatorName);
      case QJNotifyName.SEND_BE_NET_REWARD_CMD:
        return BeMgr.it.bindViews(REWARD_VIEWS, BeTransVO.createById(body.operationId));
      case QJNotifyName.SEND_BE_NET_BIND_VIEW_CMD:
        return this.bindViews(body.target, body.views, body.cmdCode);
      case QJNotifyName.SEND_BE_NET_BIND_CODE_CMD:
        return BeMgr.it.bindCode(body.target, body.cmdCode);
    }
  }

  /**
   * Writes into the caller's own request object. If no click is known the request stays as it is
   * and only a warning is logged.
   */
  private stamp(cmdCode: number, req: Stamped) {
    const operationId = BeMgr.it.getOperationId(cmdCode);
    if (operationId) Object.assign(req, { operationId, uiPath: BeMgr.it.getFromType(cmdCode) });
    else BeLog.warn(`${cmdCode}:没有operationId`);
  }

  /** The click that closed one window is also what shows the next one. */
  private carryOn(target: BeTarget, mediatorName: string) {
    const { operationId, uiPath } = BeTransVO.create(target);
    BeMgr.it.bindView(mediatorName, BeTransVO.createById(operationId, uiPath));
  }

  private bindViews(target: BeTarget, views: string[], cmdCode: number | string = NO_CODE) {
    // Comes before the lookup, and runs through execute at once. Without a click for the target
    // there is no vo, and no window is bound.
    this.sendNotification(QJNotifyName.SEND_BE_NET_BIND_CODE_CMD, { target, cmdCode });
    const vo = BeMgr.it.getVO(target);
    if (vo) BeMgr.it.bindViews(views, BeTransVO.createById(vo.operationId, vo.uiPath));
  }
}
