import type { net } from '@gen/net';
import { StallcounterattackItemUI } from '@gen/ui/stall/item/StallcounterattackItemUI';
import { drawEnemy } from '@/game/view/common/drawEnemy';

/** Who came for the player's stalls or for those of his guild, and the way to his own. */
export class StallcounterattackItem extends StallcounterattackItemUI {
  setData(enemy: net.StallEnemy, whose: string, answer: (stallRefId: number) => void) {
    const { attacks, stallRefId } = enemy;
    drawEnemy(this, enemy, `来抢过${attacks}${whose}`, stallRefId ? () => answer(stallRefId) : undefined);
  }
}
