/*
 * Makes one guild plan whose tasks follow two counts, how many have gathered and how many share a
 * name. Each count has a stat named after its task type, and tasks and plan both get that name
 * from statOf.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { GATHERING, type GuildNameTaskRef } from '@/game/view/guildName/guildNameRules';
import type { Plan } from '../activities';
import { every } from '../activities/turns';

const SAME_NAME = 2;

/**
 * Numbered straight through both types, 1 to 10, so a line put in the middle moves the numbers
 * after it.
 */
const TASKS: [type: number, count: number, reward: string][] = [
  [GATHERING, 2, '1_100050_50,1_100002_10'],
  [GATHERING, 3, '1_100050_80,1_100002_20'],
  [GATHERING, 4, '1_200110_1,1_100002_30'],
  [GATHERING, 5, '1_200111_1,1_100002_40'],
  [GATHERING, 8, '1_200118_1,1_100002_60'],
  [SAME_NAME, 1, '1_100050_80,1_200011_3'],
  [SAME_NAME, 2, '1_200068_5,1_100002_20'],
  [SAME_NAME, 3, '1_200110_2,1_100002_40'],
  [SAME_NAME, 4, '1_200118_2,1_100002_60'],
  [SAME_NAME, 6, '1_200118_3,1_100002_100'],
];

/**
 * Type 2 gives "guildNames2". The types must differ, or both counts would land in one stat.
 */
const statOf = (type: number) => `guildNames${type}`;

const tasks = TASKS.map(([type, count, reward], i): GuildNameTaskRef => {
  const name = type === GATHERING ? `商会人数达到${count}人` : `同名会员达到${count}人`;
  return { refId: i + 1, type, name, stat: statOf(type), targetValue: count, reward };
});

/** Every other week guilds gather, and their members bear one name. */
export const plans: Plan[] = [
  {
    key: 'guild-name',
    type: net.CmdEnumActivityType.guildNameActivity,
    name: '商会同名',
    icon: 'icon/people-hugging',
    description: '一个前缀，一家人。人越齐，奖励越多。',
    way: eGetWayType.guildName,
    feast: 'harvest',
    begins: every(14, 2),
    runs: 6,
    claims: 1,
    ownStats: [statOf(GATHERING), statOf(SAME_NAME)],
    tables: { guildNameTaskRef: tasks },
  },
];
