import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { TREAT_COST } from '@/game/view/temple/templeRules';
import type { Hand } from './rounds.ts';

/** Says good day to the spirits of the house, and treats them in turn, the least spoilt first. */
export function seeSpirits(me: Player, { ask, tries }: Hand) {
  tries('TempleGreet');
  const care = new Map(TempleRefMgr.it.getRefs().map(({ refId }) => [refId, 0]));
  for (const { refId, care: done } of ask('TempleInfo').spirits ?? []) care.set(refId, done);
  while (me.count(eCURRENCY_INITIAL_TYPE.TempleCoin) >= TREAT_COST) {
    const [refId] = [...care].sort((a, b) => a[1] - b[1])[0]!;
    if (!tries('TempleTreat', { refId })) return;
    care.set(refId, care.get(refId)! + 1);
  }
}
