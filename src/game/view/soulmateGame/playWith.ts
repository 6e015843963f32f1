/*
 * Starts a game on the server and then opens the screen that belongs to it. Each screen is
 * imported only when it is needed.
 */
import { net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import type { ViewClass } from '@/qj/window/ViewMgr';

const { othello, guessColor, dotsBoxes, blackJack } = net.CmdSoulMateGameType;
const SCREENS: Record<net.CmdSoulMateGameType, () => Promise<ViewClass>> = {
  [othello]: async () => (await import('./OthelloView')).OthelloView,
  [guessColor]: async () => (await import('./GuessColorView')).GuessColorView,
  [dotsBoxes]: async () => (await import('./DotsBoxesView')).DotsBoxesView,
  [blackJack]: async () => (await import('./BlackJackView')).BlackJackView,
};

/** Sits down with a soulmate. Without a game he chooses one. */
export async function playWith(soulMateRefId: number, chosen?: net.CmdSoulMateGameType) {
  const { gameType } = await SoulmateProxy.re.games.sendStart(soulMateRefId, chosen);
  // Goes by the game in the reply, since chosen is empty when he picks. If sendStart fails, no
  // screen opens.
  return openView(SCREENS[gameType]);
}
