import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { SENT_AT_MOST } from './mainlineRules';

/** Who can be sent, the strongest first. */
export const freeTalents = () =>
  TalentProxy.re.talentInfoVOs
    .filter(({ talentRefId }) => !dutyOf(talentRefId))
    .sort((a, b) => b.power - a.power)
    .map(({ talentRefId }) => talentRefId);

/** Whom a sensible player sends. */
export const strongest = () => freeTalents().slice(0, SENT_AT_MOST);

export const NOBODY_FREE = '伙伴都出门了，等谁回来再说';
