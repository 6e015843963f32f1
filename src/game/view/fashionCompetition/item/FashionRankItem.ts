/*
 * Puts an outfit into a ranking, with a medal, a title or a plain number, and marks the player's
 * own card.
 */
import type { net } from '@gen/net';
import { FashionRankItemUI } from '@gen/ui/fashionCompetition/item/FashionRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MEDALS } from '@/game/view/rank/medals';

/** An outfit in a ranking; `title` stands in place of its number. */
export class FashionRankItem extends FashionRankItemUI {
  setData(entry: net.ICmdFashionEntry, place: number, title = '') {
    // Places count from 1, so place 1 reads MEDALS[0]. Past the last medal the skin is empty.
    const medal = title ? '' : (MEDALS[place - 1] ?? '');
    this.outfit.setData(entry);
    this.imgCard.skin = entry.playerId === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.imgPlace.skin = medal;
    this.lbPlace.text = medal ? '' : title || `${place}`;
  }
}
