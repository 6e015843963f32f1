/*
 * Spends tickets on an opponent, either in one battle or in several sweeps at once. Both ways
 * count the tickets at the moment of the click: with none, the purchase offer opens and no request
 * is sent; otherwise the clicked node is bound to the command before the request goes out.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ArenaProxy } from './ArenaProxy';
import { SWEEPS_AT_ONCE } from './arenaRules';

const { HOUSE_CONTRACT } = eCURRENCY_INITIAL_TYPE;

const tickets = () => ItemUtils.getResItemNum(HOUSE_CONTRACT);

/** Without a ticket the player is offered some. */
export function challenge(playerId: number, event: ClickEvent) {
  if (!tickets()) return CommonAlertPurLogic.onClickAdd(HOUSE_CONTRACT, event);
  BeMgr.it.bindCode(event.target, CmdCode.ArenaChallenge);
  return ArenaProxy.re.send2106(playerId);
}

/** As many times at once as tickets allow. */
export function sweep(playerId: number, event: ClickEvent) {
  // With 3 tickets this gives 3, with 20 it gives 5, and 0 leads to the offer below.
  const count = Math.min(SWEEPS_AT_ONCE, tickets());
  if (!count) return CommonAlertPurLogic.onClickAdd(HOUSE_CONTRACT, event);
  BeMgr.it.bindCode(event.target, CmdCode.ArenaFastChallenge);
  return ArenaProxy.re.send2108(playerId, count);
}
