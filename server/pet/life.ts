/*
 * Gives residents a life with pets: eggs are hatched, levels raised, and the pets then ranked by
 * power to pair them with partners and thin them out.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { topLevelWith } from '@/game/view/pet/petRules';
import { hasFunction } from '../features/funcOpen';
import { followPets, petPower, powerOf } from '../features/pet';
import { hatch } from '../features/petHatch';
import { onRank } from '../ranks';
import { onLife } from '../residents';

/** More than a household can feed. */
const CROWD = 14;

/** Residents hatch an egg now and then, feed who is there, and take the strongest along. */
onLife((player, draw, days) => {
  if (!hasFunction(player, eOpenRefId.petLottery)) return;
  hatch(player, days ? draw(0, 2) : draw(1, 6));
  followPets(player);
  const partners = Object.entries(player.talents).flatMap(([id, { onBattle }]) => (onBattle ? Number(id) : []));
  for (const pet of Object.values(player.pets)) {
    const level = Math.floor((player.level * draw(20, 60)) / 100);
    // A level never falls: a pet at 30 stays there when the draw gives 25, whatever the cap says.
    pet.level = Math.max(pet.level, Math.min(level, topLevelWith(player.level, pet.itemRefId)), 1);
  }
  const best = Object.entries(player.pets).sort(([, a], [, b]) => powerOf(b) - powerOf(a));
  for (const [i, [id, pet]] of best.entries()) {
    // The strongest pet goes to the first partner in battle, and pets beyond the partners get 0.
    pet.talentRefId = partners[i] ?? 0;
    if (i >= CROWD) delete player.pets[Number(id)];
  }
});

onRank(net.CmdRankType.petPower, petPower);
