/*
 * Lights and clears the badges of the feast's four pages. A check reads the player's state and the
 * current trouble from FeastProxy, works out which deeds of the day are still open, and toggles
 * one badge for each page. The causes listed in the controller name what the badges depend on.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FeastProxy } from './FeastProxy';
import { EVENTS, SEARCHES, TURNS } from './feastRules';

/** The pages of the feast, in the order of their tabs, and the dishes that went astray. */
export const FEAST_BADGES = ['Feast', 'Boss', 'Search', 'Revenge'] as const;
export const feastBadge = (info: DynamicActivityVO, name: (typeof FEAST_BADGES)[number]) =>
  RPPathMgr.p2(activityBadge(info), name);

class FeastFn extends RPBaseFn {
  protected onCheck() {
    const { info } = FeastProxy.re;
    if (!info || !this.isUse()) return false;
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    const { trouble } = FeastProxy.re;
    // Without trouble this stays false, so the turns of the day alone decide the Boss badge.
    const isBeaten = !!trouble && !Number(trouble.left);
    const { day, robbed } = FeastProxy.re.getState();
    // The order must follow FEAST_BADGES, as the loop pairs them by index. With two of 3 tables
    // settled Feast stays lit; the third puts it out.
    const isDue = [
      day.tables.length < EVENTS,
      day.turns < TURNS && !isBeaten,
      day.searches < SEARCHES,
      robbed.length > 0,
    ];
    for (const [i, name] of FEAST_BADGES.entries()) this.toggle(isGoing && isDue[i]!, feastBadge(info, name));
    return true;
  }
}

/** What there is left to do today at the flower feast. */
class FeastCtrl extends RPBaseCtrl {
  protected readonly fn = new FeastFn(this, eOpenRefId.Feast);
  protected readonly causes = [...ACTIVITY_CAUSES, CmdCode.FuncOpenBc, CmdCode.FeastInfo];
}

export const feastCtrl = new FeastCtrl();
