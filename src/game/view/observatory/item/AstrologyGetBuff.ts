import { AstrologyGetBuffUI } from '@gen/ui/observatory/AstrologyGetBuffUI';
import type { BuffKind, ObservatoryBuffRef } from '../observatoryRules';

export const SIGNS: Record<BuffKind, string> = { drop: 'sun', score: 'moon', star: 'star' };

/** What a divination may give for the next stage, and whether the player has it. */
export class AstrologyGetBuff extends AstrologyGetBuffUI {
  setData({ kind, name, desc, chance }: ObservatoryBuffRef, isHeld: boolean) {
    this.imgCard.skin = isHeld ? 'card-hot' : 'card';
    this.imgSign.skin = `observatory/card-${SIGNS[kind]}`;
    this.lbName.text = name;
    this.lbChance.text = isHeld ? '已获得' : `几率${chance}%`;
    this.lbChance.color = isHeld ? '#1EA009' : '#94674A';
    this.lbDesc.text = desc;
  }
}
