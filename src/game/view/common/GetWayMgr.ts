import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import type { ClickEvent } from '@/qj/engine';
import { isMiniGame } from '@/qj/engine/platform';
import { bbLog } from '@/qj/util/LogMgr';
import { wish } from '@/qj/util/wish';
import { OpenMgr } from './OpenMgr';
import { UIHelper } from './UIHelper';

const paidWays = () => [
  eGetWayType.RECHARGE_DIAMOND,
  eGetWayType.VIP,
  eGetWayType.Vip,
  eGetWayType.Monthly_Card,
  eGetWayType.Cheng_Zhang_Ji_Jing,
  eGetWayType.DyFirstRecharge,
  eGetWayType.DyOneYuanBuy,
  eGetWayType.LifelongPrivilege,
];

/** Opens the target. `extra` is what the player looks for there, such as the id of an item. False keeps him where he is. */
// biome-ignore lint/suspicious/noExplicitAny: each target has arguments of its own
type Route = (args: any, event?: ClickEvent, extra?: unknown) => unknown;

/** Why there is nothing at the end of a way now, and when there is again; empty while there is. */
type Pause = () => string;

/**
 * Sends players to other features. Each feature names its targets in its `routes.ts`, without loading them:
 *
 *     GetWayMgr.it.register(eGetWayType.BAG, args => openView(async () => (await import('./BagView')).BagView, args));
 */
export class GetWayMgr {
  static readonly it = new GetWayMgr();

  private readonly routes = new Map<number, Route>();
  private readonly pauses = new Map<number, Pause>();

  /** With `pause` where something is not always there, such as an activity. */
  register(id: eGetWayType, route: Route, pause: Pause = () => '') {
    this.routes.set(id, route);
    this.pauses.set(id, pause);
  }

  has(id: eGetWayType) {
    return this.routes.has(id);
  }

  /** True when the jump went ahead; otherwise the player has read why not. */
  pushMediatorOfId(id: number, args?: unknown, event?: ClickEvent, extra?: unknown) {
    if (Number.isNaN(id)) return false;
    const way = GetAwayRefMgr.it.getGetAwayRefById(id);
    if (!way) {
      bbLog.error(`******请策划配置跳转ID（GetAwayRef）****${id}`);
      return false;
    }
    if (way.jumpClass && !OpenMgr.it.checkTipsOpen(way.jumpClass, event)) return false;
    if (this.checkWxGameHide(id)) {
      bbLog.debug(`>>>>>>>>>>>>>>>>>微信ios审核 屏蔽 GetAwayRef -> ${id}`);
      return false;
    }
    const route = this.routes.get(id);
    const pause = route ? this.pauses.get(id)!() : Language.l6;
    if (pause || !route) {
      UIHelper.showTips(pause);
      return false;
    }
    return wish(() => route(args, event, extra)) !== false;
  }

  pushMediatorOfIdWithoutArgs(id: number, event?: ClickEvent, extra?: unknown) {
    return this.pushMediatorOfId(id, undefined, event, extra);
  }

  /** Whether a jump would open something now. */
  isOpen(id: number) {
    return !this.opensAt(id);
  }

  /** When a jump opens something, for the little room beside it; empty when it does now. */
  opensAt(id: number) {
    const way = GetAwayRefMgr.it.getGetAwayRefById(id);
    if (!way || !this.routes.has(id)) return Language.l6;
    return OpenMgr.it.opensAt(way.jumpClass) || this.pauses.get(id)!();
  }

  /** While a store looks at a mini-game, nothing there leads to payment. */
  checkWxGameHide(id: number) {
    return isMiniGame && SdkUtils.hideRecharge && paidWays().includes(id);
  }
}

// Hosts call it from outside the modules.
Object.assign(globalThis, { GetWayMgr });
