/*
 * Hatches pets, hands the finest to the strongest partners and spends pet materials on them. The
 * later steps share one list, sorted once from finest to plainest: its first LINE_UP entries are
 * worn and raised, while the rest may be reset or sold. Breaking comes before selling, while the
 * surplus pets are still there.
 */
import { net } from '@gen/net';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { PET_POOL } from '@/game/view/pet/hatchRules';
import { PetInfoVO } from '@/game/view/pet/PetInfoVO';
import { PetUtil } from '@/game/view/pet/PetUtil';
import { isGrown, PRECIOUS } from '@/game/view/pet/petRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

const { PET_TICKET, PetInjectCost } = eCURRENCY_INITIAL_TYPE;
const { FreeSummon, OnceSummon } = net.WishTreeCostType;
const LINE_UP = 12;
/** Those whom one keeps to raise others of their kind. */
const KEPT = 4;

/** Hatches what is free, gives each partner one of the finest pets, and feeds whoever has eaten least. */
export function lookAfterPets(me: Player, { ask, tries }: Hand) {
  // Without a free draw and without tickets the whole routine ends here, feeding included.
  if (!tries('WishTree', { refId: PET_POOL, costType: FreeSummon }) && !me.count(PET_TICKET)) return;
  while (me.count(PET_TICKET) && tries('WishTree', { refId: PET_POOL, costType: OnceSummon }));
  const { book, pets } = ask('PetList');
  for (const refId of book!.known ?? []) if (!book!.petRefIds?.includes(refId)) tries('PetBookOpen', { refId });
  const all = pets!
    .map(pet => Object.assign(new PetInfoVO(), pet))
    .sort((a, b) => b.ref.order - a.ref.order || PetUtil.getCommonSortResult(a, b));
  const best = all.slice(0, LINE_UP);
  // Cut to best.length so that best[i] exists even when there are fewer pets than partners.
  for (const [i, talentRefId] of strongestOf(me).slice(0, best.length).entries()) {
    const { uniqueId, talentRefId: wearer } = best[i]!;
    if (wearer !== talentRefId) tries('PetWear', { uniqueId, talentRefId });
  }
  for (const { uniqueId } of best) while (tries('PetBreak', { uniqueId }));
  for (const pet of all.slice(LINE_UP)) {
    const { uniqueId } = pet;
    if (isGrown(pet)) tries('PetReset', { uniqueId });
    if (pet.ref.order < Math.min(KEPT, PRECIOUS)) tries('PetSell', { uniqueIds: [uniqueId] });
  }
  // Levels are counted locally, because the pets are not fetched again after each feeding.
  const levels = new Map(best.map(({ uniqueId, level }) => [uniqueId, level]));
  for (let isFed = true; isFed; ) {
    isFed = false;
    // Each round works on a sorted snapshot, lowest level first, and gives a pet one level at
    // most: 3 and 5 become 4 and 6. A round that feeds nobody ends the loop.
    for (const [uniqueId, level] of [...levels].sort((a, b) => a[1] - b[1])) {
      if (!tries('PetLevelUp', { uniqueId, targetLevel: level + 1 })) continue;
      levels.set(uniqueId, level + 1);
      isFed = true;
    }
  }
  for (const { uniqueId } of best) {
    while (me.count(PetInjectCost) && tries('PetInject', { uniqueId, times: 1 }));
    tries('PetInjectUp', { uniqueId });
  }
}
