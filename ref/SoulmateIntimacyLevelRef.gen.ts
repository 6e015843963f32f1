/** How close one has come, from that level on. */
const STAGES = [
  [1, '初识'],
  [6, '相熟'],
  [14, '知心'],
  [25, '知己'],
] as const;
const TOP = 60;
const stageOf = (level: number) => STAGES.findLast(([from]) => level >= from)!;

/** The first greeting already makes the second level; later ones take a week. */
const targetOf = (level: number) => 10 * (level - 1) ** 2;

const KEY = '1_200106';
const DIAMONDS = '1_100002';

function rewardOf(level: number) {
  if (level === 1) return '';
  const reward = [`${KEY}_${2 + Math.floor(level / 5)}`];
  if (level % 5 === 0) reward.unshift(`${DIAMONDS}_${level * 2}`);
  return reward.join();
}

export default {
  columns: ['refId', 'name', 'stage', 'targetIntimacy', 'reward'],
  rows: Array.from({ length: TOP }, (_, i) => {
    const level = i + 1;
    const stage = stageOf(level);
    return [level, stage[1], STAGES.indexOf(stage) + 1, targetOf(level), rewardOf(level)];
  }),
};
