import type { Place } from '@/data/ref/mainlineRoad';
import { passersBy, rivalOf } from './mainlineRules';

/** Steps through the street's people: others come with each event, and with each chapter. */
const AFTER_A_CHAPTER = 7;
const AFTER_AN_EVENT = 9;

/** Whoever has something to say on the way: never the one who waits at its end. */
export function strangerOf(place: Place, eventId: number) {
  const people = passersBy();
  const nth = place.chapterId * AFTER_A_CHAPTER + (eventId % 100) * AFTER_AN_EVENT;
  const { refId } = people[nth % people.length]!;
  return refId === rivalOf(place).figure ? people[(nth + 1) % people.length]!.refId : refId;
}
