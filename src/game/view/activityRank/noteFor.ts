import type { net } from '@gen/net';

type Runner = Pick<net.ICmdRaceRunner, 'rank' | 'score'>;

/** What the player reads beside his place: how much brings him further, and how far. */
export function noteFor(people: readonly Runner[], me?: Runner | null) {
  if (!me?.score) return '凳子还凉着。先得一分，替它暖暖。';
  if (me.rank === 1) return '坐稳。凳子腿我扶着呢。';
  const next = people.findLast(({ rank }) => rank < me.rank);
  if (!next) return '';
  const better = people.filter(({ score }) => score > next.score).length;
  return `再得${next.score - me.score + 1}分，往前挪${me.rank - 1 - better}名`;
}
