import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import type { Plan } from '../activities';
import { every } from '../activities/turns';

/** For a week of every four neighbours come to the back door with their questions. */
export const plans: Plan[] = [
  {
    key: 'questionnaire',
    type: net.CmdEnumActivityType.questionnaire,
    name: '问一问',
    icon: 'icon/speech-balloon',
    description: '街坊有话想问您。您怎么说，小城就怎么办。',
    way: eGetWayType.Questionnaire,
    feast: 'spring',
    begins: every(28, 23),
    runs: 7,
    claims: 0,
    tables: {},
  },
];
