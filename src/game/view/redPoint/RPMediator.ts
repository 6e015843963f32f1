/*
 * Runs all badge controllers for as long as it is registered, and passes on the notifications that
 * concern them. Loading this module also loads every controller module whose path fits the pattern
 * below, and each puts its controller into RPBaseCtrl.all. Opened functions and screens go to the
 * callbacks that the controllers gave at the start; saved flags, shops and the server's badges go
 * to the handlers in rechecks, which features fill.
 */
import { CmdCode, type net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { Mediator } from '@/qj/facade/Mediator';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import type { RPCtrlCollectVO } from '@/qj/redpoint/RPCtrlCollectVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { safely } from '@/qj/util/safely';
import { RPProxy } from './RPProxy';
import { rechecks } from './rechecks';

// Each controller is made when its module loads.
import.meta.glob('/src/game/view/*/*Ctrl{,Fn}.ts', { eager: true });

/** Starts the controllers of all badges, and checks those again that another feature's change concerns. */
export class RPMediator extends Mediator {
  static readonly NAME = 'KorvoRedPointMediator';

  /**
   * Taken once in onRegister; a controller made later gets no calls for opened functions or
   * screens.
   */
  private collected: RPCtrlCollectVO[] = [];

  override listNotificationInterests() {
    return [
      CmdCode.PlayerAppendInfoSave,
      CmdCode.RedPointBc,
      CmdCode.RedPointListByType,
      CmdCode.ShopInfo,
      CmdCode.FuncOpenBc,
      QJNotifyName.SEND_BE_OPEN_CMD,
      QJNotifyName.BADGE_DUE,
      QJNotifyName.MISSED,
      QJNotifyName.RENEW,
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.PlayerAppendInfoSave:
        return this._playerAppendInfoSave(notification.getBody<string>());
      case CmdCode.RedPointBc:
      case CmdCode.RedPointListByType:
        return this.updateRedPoint(notification.getBody<net.CmdRedPointBC>().redPoints);
      case CmdCode.ShopInfo:
        return this._shopRefresh();
      case CmdCode.FuncOpenBc:
        for (const fnId of notification.getBody<number[]>()) {
          // Several controllers may have a callback for the same function, so all are asked.
          for (const { uiFnOpen } of this.collected) uiFnOpen.get(fnId)?.();
        }
        return;
      case QJNotifyName.BADGE_DUE:
        return notification.getBody<RPBaseCtrl>().throttle();
      case QJNotifyName.MISSED:
        // Some ask for what others have done.
        for (const ctrl of RPBaseCtrl.all) safely(() => ctrl.init());
        return;
      case QJNotifyName.RENEW:
        // Put off rather than done at once, so that several causes end in one check.
        for (const ctrl of RPBaseCtrl.all) ctrl.throttle();
        return;
      case QJNotifyName.SEND_BE_OPEN_CMD: {
        const { isOpen, ext: fnId } = notification.getBody<{ isOpen: boolean; ext?: number }>();
        // A screen that names no function is looked up as 0.
        for (const { uiSwitch } of this.collected) uiSwitch.get(fnId ?? 0)?.(isOpen);
      }
    }
  }

  override onRegister() {
    for (const ctrl of RPBaseCtrl.all) safely(() => ctrl.start());
    this.collected = RPBaseCtrl.all.map(ctrl => ctrl.collect());
    // The proxy may have received badges before this mediator was there, and its first list is not
    // announced, so what it holds is passed on here.
    this.updateRedPoint(RPProxy.re.redPoints);
  }

  override onRemove() {
    // Controllers stop before the badges are cleared: the city's one gives up its RPMgr.onToggle
    // there, so clearing cannot set off a new check through it.
    for (const ctrl of RPBaseCtrl.all) ctrl.stop();
    RPBaseFn.forget();
    RPMgr.clear();
  }

  /** A saved flag was written. What follows its first "#" tells which one of its kind. */
  _playerAppendInfoSave(key: string) {
    for (const check of rechecks.anyFlag) check();
    // "words#7" gives "words" and "7"; a key without "#" gives an undefined suffix, and anything
    // after a second "#" is dropped.
    const [first, suffix] = key.split('#');
    rechecks.flags[first!]?.(suffix);
  }

  _shopRefresh() {
    for (const check of rechecks.shops) check();
  }

  updateRedPoint(redPoints: net.CmdRedPointInfo[]) {
    // A kind without a handler is passed over.
    for (const redPoint of redPoints) rechecks.server[redPoint.type]?.(redPoint);
    // Sent once after all handlers, even for an empty list, so that screens see the finished
    // state.
    this.sendNotification(NotifyName.REDPOINT_REFRESH);
  }
}
