/*
 * Shows one robbery with its two answers, to forgive it or to go after it. Both buttons run
 * through settle, which sends the answer and opens the window with the outcome.
 */
import { CmdCode } from '@gen/net';
import { RevengeItemUI } from '@gen/ui/feast/RevengeItemUI';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FeastProxy } from '../FeastProxy';
import { FeastWinPlunder } from '../FeastWinPlunder';
import type { Robbery } from '../feastRules';
import { heardOf } from '../feastWords';

/** A dish that is gone, and what to do about it. */
export class RevengeItem extends RevengeItemUI {
  setData({ playerId, name, word }: Robbery) {
    this.lbText.text = heardOf(word, name);
    this.btnForgive.onClick(event => settle(playerId, true, event));
    this.btnGo.onClick(event => settle(playerId, false, event));
  }
}

async function settle(playerId: number, forgive: boolean, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.FeastRevenge);
  const { name, wordRefId, result, reward } = await FeastProxy.re.sendFeastRevenge(playerId, forgive);
  const follow = () => ViewMgr.it.push(FeastWinPlunder, { name, wordRefId, reward });
  // With a fight in the reply, the window is handed to it as what follows; without one, as there
  // is nothing to play, it opens at once.
  return result ? FightProxy.re.play(result, { follow }) : follow();
}
