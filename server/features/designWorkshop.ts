/*
 * Makes a single piece of clothing from the design of its suit. The design gives level and cost,
 * the player's talents may lower the cost, and the piece is granted once that is paid.
 */
import { eOpenRefId } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { pieceCost, tailorOf } from '@/game/view/designWorkshop/workshopRules';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkLevel } from './funcOpen';

const talentsOf = (player: Player) =>
  Object.entries(player.talents).map(([id, talent]) => ({
    talentRefId: Number(id),
    ...talent,
  }));

const door: Door = { fnId: eOpenRefId.DesignWorkshop, looks: [] };

export const designWorkshop = feature(door, {
  DesignWorkshopMake(player, { clothingRefId }) {
    const piece = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    // An unknown piece, or one without a suit, is looked up as design 0 and refused if there is
    // none.
    const design = DesignWorkshopRefMgr.it.getRef(piece?.suitRefId ?? 0) ?? refuse(ResultCode.badRequest);
    checkLevel(player, design.level);
    // Without a fitting tailor, saved is undefined and pieceCost works without it.
    player.pay(pieceCost(design, tailorOf(talentsOf(player))?.saved));
    return { clothingRefId, reward: player.grant(clothingRefId, 1) };
  },
});
