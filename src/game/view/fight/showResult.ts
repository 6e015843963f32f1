import { ArenaLoseDialog } from '@/game/view/arena/ArenaLoseDialog';
import { ArenaSucDialog } from '@/game/view/arena/ArenaSucDialog';
import { unasked } from '@/qj/util/wish';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightLoseView } from './FightLoseView';
import { FightProxy } from './FightProxy';
import { FightWinView } from './FightWinView';

/** How the battle on screen ended. Whoever presses the phone's back key twice reads it, too. */
export function showResult() {
  const { fightReport, occasion } = FightProxy.re;
  const [won, lost] = occasion.isArena ? [ArenaSucDialog, ArenaLoseDialog] : [FightWinView, FightLoseView];
  unasked(() => ViewMgr.it.push(fightReport!.isVictory ? won : lost));
}
