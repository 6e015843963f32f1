import type { net } from '@gen/net';
import { SoulmateFlowerRankingItemUI } from '@gen/ui/soulmate/item/SoulmateFlowerRankingItemUI';
import { MEDALS } from '@/game/view/rank/medals';

/** One of the three who looked best on a date. */
export class SoulmateFlowerRankingItem extends SoulmateFlowerRankingItemUI {
  setData({ playerName, playerScore }: net.CmdRankDataInfo, index: number) {
    this.imgRank.skin = MEDALS[index]!;
    this.lbName.text = playerName;
    this.lbScore.text = `${playerScore}`;
  }
}
