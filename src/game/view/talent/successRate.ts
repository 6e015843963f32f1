import type { BuildingRandomEventRef, TalentRef } from '@gen/refs';
import { type Stationed, talentOperate } from './talentIncome';

type Event = Pick<BuildingRandomEventRef, 'country' | 'sex' | 'configType'>;

/** Some events ask for people of one country or gender. */
export const fitsEvent = ({ country, sex }: TalentRef, event: Event) =>
  (!event.country || event.country === country) && (!event.sex || event.sex === sex);

/** A talent's chance at an event, in per cent: it grows with the attribute that the event asks for. */
export function successRate(talent: Stationed, event: Event) {
  const asked = event.configType ? Math.floor(talentOperate(talent) / 40) : 25;
  return Math.min(50 + asked, 100);
}
