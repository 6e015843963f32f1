import people from './GlobalTalentRef.json' with { type: 'json' };

/** How well somebody of another city knows the player: intimacy that it takes, visits a day, and what the box holds. */
const LEVELS: [intimacy: number, strengthLimit: number, reward: string][] = [
  [0, 2, ''],
  [20, 2, '1_100002_20'],
  [60, 2, '1_200118_1'],
  [120, 3, '1_100002_40'],
  [220, 3, '1_202001_1'],
  [360, 3, '1_202002_1'],
  [560, 4, '1_200118_2'],
  [840, 4, '1_202002_2'],
  [1200, 4, '1_202001_2'],
  [1700, 5, '1_100002_200'],
];

export default {
  columns: ['refId', 'talentRefId', 'intimacy', 'strengthLimit', 'reward'],
  key: ['refId', 'talentRefId'],
  rows: people.rows.flatMap(([talentRefId]) =>
    LEVELS.map(([intimacy, strengthLimit, reward], i) => [i + 1, talentRefId, intimacy, strengthLimit, reward]),
  ),
};
