/*
 * Shows what one level allows, with a card that tells past, present and future levels apart.
 */
import { IdentitySeeItemUI } from '@gen/ui/Identity/item/IdentitySeeItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';

/** A level of the player. */
export class IdentitySeeItem extends IdentitySeeItemUI {
  setData(level: number) {
    // The level must have a row in the table, or this throws.
    const { maxWorkerNum, maxTalentNum, targetRenown } = PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!;
    // For a player at level 5, row 5 is hot, 4 is off and 6 is plain.
    this.imgCard.skin =
      level === GlobalData.player.level ? 'card-hot' : level < GlobalData.player.level ? 'card-off' : 'card';
    this.lbLevel.text = `${level}级`;
    this.lbWorkers.text = `员工上限 ${maxWorkerNum}`;
    this.lbTalents.text = `上阵伙伴 ${maxTalentNum}`;
    this.lbRenown.text = `升级需声望 ${MathUtil.brief(targetRenown)}`;
  }
}
