import type { net } from '@gen/net';
import { SoulmateFlowerRankingItemUI } from '@gen/ui/soulmate/item/SoulmateFlowerRankingItemUI';

const MEDALS = ['icon/1st-place-medal', 'icon/2nd-place-medal', 'icon/3rd-place-medal'];

/** One of the three who looked best on a date. */
export class SoulmateFlowerRankingItem extends SoulmateFlowerRankingItemUI {
  setData({ playerName, playerScore }: net.CmdRankDataInfo, index: number) {
    this.imgRank.skin = MEDALS[index]!;
    this.lbName.text = playerName;
    this.lbScore.text = `${playerScore}`;
  }
}
