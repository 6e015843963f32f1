import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { SENT_AT_MOST } from './mainlineRules';

/** Whom a sensible player sends. */
export const strongest = () =>
  TalentProxy.re.talentInfoVOs
    .sort((a, b) => b.power - a.power)
    .slice(0, SENT_AT_MOST)
    .map(({ talentRefId }) => talentRefId);
