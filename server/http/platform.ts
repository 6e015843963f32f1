import { Language } from '@/data/Language';
import { beginAd, endAd, settleOrder, subscribe } from '../features/platform';
import type { Player } from '../Player';
import { Refusal } from '../refuse';
import type { Service } from '.';

/** What the platform does for a player who is in the game: his session proves who he is. */
const forPlayer =
  (act: (player: Player, fields: URLSearchParams) => unknown): Service =>
  ({ servers }, fields) => {
    const login = servers.session(fields);
    if (!login) return { fault: Language.b34 };
    let answer: unknown;
    try {
      login.world.change(login.player, () => {
        answer = act(login.player, fields);
      });
    } catch (fault) {
      if (fault instanceof Refusal) return { fault: Language.p1 };
      throw fault;
    }
    return answer ?? {};
  };

export const adBegin = forPlayer(beginAd);
export const adEnd = forPlayer(endAd);
export const pay = forPlayer((player, fields) => settleOrder(player, fields.get('gameOrderId') ?? ''));
export const subscription = forPlayer((player, fields) => subscribe(player, fields.get('topic') ?? ''));
