import { eAttributeType } from '@/data/constants';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** What these cards add to every talent. */
export function cardAttrs(cards: readonly { cardRefId: number; level: number }[]) {
  const set = new FightAttributionVO();
  for (const { cardRefId, level } of cards) {
    const row = SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(cardRefId, level)!;
    set.add(minAtk, row.minAtk).add(maxAtk, row.maxAtk).add(minHp, row.minHp).add(maxHp, row.maxHp);
  }
  return set;
}

/** The egg is a present for whoever has read all scenes. */
export const isWholeCard = (cardRefId: number, level: number) =>
  level === SoulmateCardLevelRefMgr.it.getScenes(cardRefId).length;
