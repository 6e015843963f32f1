import type { Place } from '@/data/ref/mainlineRoad';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { rivalOf } from './mainlineRules';

const STREET = 20;

/** Whoever has something to say on the way: never the one who waits at its end. */
export function strangerOf(place: Place, eventId: number) {
  const people = TalentRefMgr.it.getAllRefs().slice(STREET);
  const { refId } = people[(eventId * 3) % people.length]!;
  return refId === rivalOf(place).figure ? people[(eventId * 3 + 1) % people.length]!.refId : refId;
}
