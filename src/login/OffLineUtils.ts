import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Mediator } from '@/qj/facade/Mediator';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { insist } from '@/qj/util/insist';
import type { ViewClass } from '@/qj/window/ViewMgr';

/** The pop-ups after the login, in their order. */
export enum eLoginPopup {
  notice,
  activityNotice,
  weiXinPush,
  sevenDay,
  rechargeEgg,
  offlineReward,
  activity,
  kfStall,
  blessLottery,
  spokesman,
}

interface Popup {
  /** Whether there is something to show, and it has not been shown enough today. */
  isDue: () => boolean | Promise<boolean>;
  load: () => Promise<ViewClass>;
  args?: unknown;
  /** Where closing alone does not mean that the series goes on: the signal that does. */
  closeSignal?: string;
}

/** Waits for the end of the pop-up that is open. */
class Closing extends Mediator {
  static readonly NAME = 'LoginPopupClosing';
  private heard?: (notification: Notification) => void;

  constructor(private readonly signals: string[]) {
    super();
  }

  override listNotificationInterests() {
    return [QJNotifyName.SEND_BE_OPEN_CMD, ...this.signals];
  }

  override handleNotification(notification: Notification) {
    this.heard?.(notification);
  }

  /** One that does not arrive has ended, too. */
  async of(view: string, open: () => Promise<unknown>, signal?: string) {
    let hasOpened = false;
    const closed = new Promise<void>(resolve => {
      this.heard = notification => {
        const { isOpen, mediatorName } = notification.getBody<{ isOpen?: boolean; mediatorName?: string }>() ?? {};
        const isClosed = isOpen === false && mediatorName === view;
        if (isOpen && mediatorName === view) hasOpened = true;
        if (signal ? notification.getName() === signal : isClosed) resolve();
      };
    });
    await open();
    if (hasOpened) await closed;
  }
}

/**
 * What is offered to a player who comes into the game, one after another. Features join the series in their `routes.ts`:
 *
 *     OffLineUtils.join(eLoginPopup.offlineReward, {
 *       isDue: () => BuildingProxy.re.hasOfflineIncome,
 *       load: async () => (await import('./OfflineRewardView')).OfflineRewardView,
 *     });
 */
export class OffLineUtils {
  private static readonly popups: Popup[] = [];
  private static closing?: Closing;

  static join(place: eLoginPopup, popup: Popup) {
    OffLineUtils.popups[place] = popup;
  }

  static async start() {
    OffLineUtils.stop();
    const popups = Object.values(OffLineUtils.popups);
    const closing = new Closing(popups.flatMap(({ closeSignal }) => closeSignal ?? []));
    OffLineUtils.closing = closing;
    AppFacade.it.registerMediator(closing);
    for (const popup of popups) {
      if (!(await popup.isDue())) continue;
      const view = await insist(popup.load);
      if (!OpenMgr.it.checkOpenId(view.fnId ?? 0)) continue;
      if (OffLineUtils.closing !== closing) return;
      await closing.of(view.NAME, () => openView(async () => view, popup.args), popup.closeSignal);
    }
    OffLineUtils.stop();
  }

  /** The player is leaving. */
  static stop() {
    if (OffLineUtils.closing) AppFacade.it.removeMediator(OffLineUtils.closing);
    OffLineUtils.closing = undefined;
  }
}
