import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { CREW } from './factoryRules';
import { SuperFactoryProxy } from './SuperFactoryProxy';

/** All partners, those who can be sent before the others, the strongest first. */
export function candidates(canGo: (talentRefId: number) => boolean = isHome) {
  const talents = TalentProxy.re.talentInfoVOs.sort((a, b) => b.power - a.power);
  const ids = talents.map(({ talentRefId }) => talentRefId);
  return [...ids.filter(canGo), ...ids.filter(id => !canGo(id))];
}

export const isHome = (talentRefId: number) => !dutyOf(talentRefId);

const isFresh = (id: number) => !!SuperFactoryProxy.re.getPlunderCount(id)?.surplusCount;
export const canPlunder = (id: number) => isHome(id) && isFresh(id);

/** Whoever is at home, but for the five strongest: they can lie in wait for others meanwhile. */
export function bestTravellers() {
  const free = candidates().filter(isHome);
  return free.length >= 2 * CREW ? free.slice(CREW, 2 * CREW) : free.slice(-CREW);
}

export const bestRaiders = () => candidates(canPlunder).filter(canPlunder).slice(0, CREW);

/** Adds somebody, or takes him out again. Nothing when there is no room for him. */
export function turned(crew: readonly number[], talentRefId: number) {
  if (crew.includes(talentRefId)) return crew.filter(id => id !== talentRefId);
  return crew.length < CREW ? [...crew, talentRefId] : undefined;
}
