/*
 * Decides when the contest shows a red badge. The badge of a page comes from whichever activity
 * holds its table, the one of the week before today's race, and is None if neither is there. Draws
 * and items are among the causes because canTurn depends on both.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ActivityRankProxy } from './ActivityRankProxy';

/** The badge of a table of the week, or of today's race. */
export function pageBadge(table: string) {
  const { info, race } = ActivityRankProxy.re;
  const owner = info?.refs[table] ? info : race?.info;
  return owner ? activityBadge(owner, table) : RPPathMgr.None;
}

/** Somebody could turn the table for nothing. */
function canTurn() {
  const { re } = ActivityRankProxy;
  if (!re.isGoing) return false;
  const { pool } = re;
  // Diamonds could pay for a turn too, but they light no badge: only a free turn or a ticket does.
  return DrawProxy.re.isFree(pool) || ItemUtils.getResItemNum(pool.ticket!) > 0;
}

export const activityRankCtrl = new RPBadge(
  eOpenRefId.activityRank,
  [...ACTIVITY_CAUSES, CmdCode.DrawBc, CmdCode.ItemBc],
  canTurn,
  () => RPPathMgr.p2(pageBadge('activityRankBoxRef'), 'due'),
);
