/*
 * Keeps the badges of the month cards in step with the rewards that can be claimed today. The
 * controller names the messages that matter and holds the check, which reads ActivityProxy and
 * toggles two paths: one for the cards and one for the privilege. The tab badges are set
 * separately, when the dialog draws.
 */
import { CmdCode } from '@gen/net';
import { eMonthCardType, eOpenRefId } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr, type RPNode } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ActivityProxy } from './ActivityProxy';

const { silver, gold, life, lifePrivilege } = eMonthCardType;

/** The privilege has a badge of its own. */
export const RPMonthCardPath = {
  cards: RPPathMgr.prePath(eOpenRefId.monthCard),
  privilege: RPPathMgr.prePath(eOpenRefId.LifelongPrivilege),
};

class MonthCardFn extends RPBaseFn {
  protected onCheck() {
    const { re } = ActivityProxy;
    // Includes the privilege, since the proxy keeps it among the cards; it is left out again just
    // for the badge of the cards.
    const due = re.monthCardList.filter(({ refId }) => re.canReceive(refId));
    this.toggle(
      due.some(({ refId }) => refId !== lifePrivilege),
      RPMonthCardPath.cards,
    );
    this.toggle(re.canReceive(lifePrivilege), RPMonthCardPath.privilege);
    // True when either badge is lit, so the privilege alone is enough.
    return due.length > 0;
  }
}

/** Badges of the cards whose reward of today waits. */
class MonthCardCtrl extends RPBaseCtrl {
  protected readonly fn = new MonthCardFn(this, eOpenRefId.monthCard);
  protected readonly causes = [CmdCode.MonthlyCardInfo, CmdCode.MonthlyCardBc, CmdCode.MonthlyCardDailyReward];

  checkMonthCardState() {
    this.throttle();
  }

  /** The tabs of the silver, the gold and the life card. */
  checkMonthCardTab(tabs: readonly RPNode[]) {
    // Matches cards to tabs by position, so the dialog must add its tabs in this order.
    for (const [i, card] of [silver, gold, life].entries()) RPMgr.setIcon(ActivityProxy.re.canReceive(card), tabs[i]!);
  }
}

export const monthCardCtrl = new MonthCardCtrl();
