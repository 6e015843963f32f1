import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { insist } from '@/qj/util/insist';
import { visit } from '@/qj/util/visit';
import type { wished } from '@/qj/util/wish';
import type { ViewClass } from '@/qj/window/ViewMgr';

/** What may greet a player, the most useful first: what is there once goes before what comes each time. */
export enum eLoginPopup {
  /** Whoever was away for long wants to know what became of his city. */
  longAbsence,
  levelUp,
  soulmate,
  notice,
  missedDraw,
  spokesman,
  sevenDay,
  rechargeEgg,
  activityNotice,
  activity,
  weiXinPush,
  kfStall,
  offlineReward,
  blessLottery,
}

interface Popup {
  /** Whether there is something to show, and it has not been shown enough. */
  isDue: () => boolean | Promise<boolean>;
  load: () => Promise<ViewClass>;
  args?: unknown;
}

/**
 * Whoever comes into the game is greeted by one window at most; everything else waits in the city. Features join in their
 * `routes.ts`:
 *
 *     OffLineUtils.join(eLoginPopup.offlineReward, {
 *       isDue: isIncomeNews,
 *       load: async () => (await import('./OfflineRewardView')).OfflineRewardView,
 *     });
 */
export class OffLineUtils {
  private static readonly popups: Popup[] = [];
  /** The window that greets him was there, or he wanted none. */
  static hasGreeted = false;

  static join(place: eLoginPopup, popup: Popup) {
    OffLineUtils.popups[place] = popup;
  }

  /** Who has opened something himself since he came is left alone. */
  static async start({ goOn }: ReturnType<typeof wished>) {
    const { during } = visit();
    for (const popup of Object.values(OffLineUtils.popups)) {
      if (!(await during(popup.isDue()))) continue;
      const view = await during(insist(popup.load));
      if (!OpenMgr.it.checkOpenId(view.fnId ?? 0)) continue;
      await during(goOn(() => openView(async () => view, popup.args)));
      OffLineUtils.hasGreeted = true;
      return;
    }
  }

  /** The player is leaving. */
  static stop() {
    OffLineUtils.hasGreeted = false;
  }
}
