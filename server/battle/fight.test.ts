/*
 * Fights seeded battles between teams of known strength and checks how often they are won, how
 * close the defeats are and how long they last. One helper builds teams from plain figures,
 * another fights each pairing once per seed and passes the results through the wire format. The
 * later tests call fight directly and hold its report against the line-ups it started from.
 */
import { net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { isNarrowDefeat } from '@/game/view/fight/defeat';
import { lengthOf } from '@/game/view/fight/fightPace';
import { type Fighter, fight, type Team } from './fight';
import { madeTeam } from './teams';

// Fighting looks up skills in the tables. The teams in the test.each lists are built before this
// runs, which works because team reads no table.
beforeAll(loadTablesFromDisk);

const MINUTE = 60_000;
/**
 * Fixed seeds give the same wins on each run, so the bounds can't fail by chance. One battle
 * weighs 0.0025: a low of 0.001 asks for at least one win, a high of 0.02 allows eight.
 */
const SEEDS = Array.from({ length: 400 }, (_, i) => i);

const EVEN = [0.2, 0.2, 0.2, 0.2, 0.2];
/** A beginner has few friends, and one of them does the most. */
const FEW = [0.45, 0.3, 0.25];
const ALONE = [1];
const player = { playerId: 0, serverId: 1, nickname: '', power: 0, identityRefId: 1, figure: '1', level: 1 };

/** Talents of all trades, so strong together as is said; each has his share of it. */
function team(strength: number, shares: readonly number[] = EVEN, first = 300001): Team {
  // With strength 1 and a share of 0.2, attack is 60, drawn from 48 to 72, and life is 700, drawn
  // from 560 to 840.
  const fighters = shares.map((share, i): Fighter => {
    const [attack, life] = [300 * strength * share, 3500 * strength * share];
    return {
      ...{ talentRefId: first + i, name: '', level: 1, star: 0, skillLevel: 0 },
      ...{ attack: [0.8 * attack, 1.2 * attack], life: [0.8 * life, 1.2 * life] },
      ...{ crit: 500, calm: 0, damageAdd: 0, damageDel: 0 },
    };
  });
  return { player, fighters };
}

const battlesOf = (self: Team, enemy: Team) =>
  SEEDS.map(seed => {
    // Decoding fills in empty lists, so atkInfo can be spread below even where a report has none.
    const sent = net.CmdBattleResultInfo.encode(fight(self, enemy, seed)).finish();
    return net.CmdBattleResultInfo.decode(sent);
  });

test.each([
  [1, EVEN, 0.35, 0.65],
  [0.8, EVEN, 0.001, 0.1],
  [0.8, FEW, 0.001, 0.1],
  [0.65, ALONE, 0, 0.02],
  [0.5, EVEN, 0, 0],
  [0.5, FEW, 0, 0],
  [0.5, ALONE, 0, 0],
])(
  'a team of %d times the strength, shared out as %j, wins between %d and %d of its battles',
  (strength, shares, low, high) => {
    const wins = battlesOf(team(strength, shares), team(1, EVEN, 300021)).filter(({ isVictory }) => isVictory).length;
    expect(wins / SEEDS.length).toBeGreaterThanOrEqual(low);
    expect(wins / SEEDS.length).toBeLessThanOrEqual(high);
  },
);

test('only who was nearly as strong hears that it was close', () => {
  const closeOnes = (strength: number) => {
    // The share is taken of the defeats, not of all battles. Without any defeat it would be NaN,
    // and both expectations would fail.
    const lost = battlesOf(team(strength), team(1, EVEN, 300021)).filter(({ isVictory }) => !isVictory);
    return lost.filter(isNarrowDefeat).length / lost.length;
  };
  expect(closeOnes(1)).toBeGreaterThan(0.3);
  expect(closeOnes(0.5)).toBe(0);
});

test('new friends at the side of a master are no burden', () => {
  const mixed = team(1, [0.8, 0.05, 0.05, 0.05, 0.05]);
  const wins = battlesOf(mixed, team(0.65, EVEN, 300021)).filter(({ isVictory }) => isVictory).length;
  expect(wins / SEEDS.length).toBeGreaterThan(0.9);
});

test.each([
  ['equal ones', team(1), team(1)],
  ['five against one as strong', team(1), team(1, ALONE)],
  ['one against one', team(1, ALONE), team(1, ALONE)],
  ['a giant against beginners', team(1000), team(1)],
])('%s: nobody falls at the first blow, and it is over within a minute', (_, self, enemy) => {
  for (const battle of battlesOf(self, enemy)) {
    // A blow takes at most 55% of the life a target began with: of 700, 385 go and 315 are left.
    const { atkInfo, effectInfo } = battle.reportInfo[0]!;
    const left = [...atkInfo.map(blow => blow.defAfterHp), ...(effectInfo?.targets ?? []).map(one => one.afterHp)];
    expect(Math.min(...left)).toBeGreaterThan(0);
    expect(lengthOf(battle)).toBeLessThan(MINUTE);
  }
});

test('a report follows from the line-ups, entry by entry', () => {
  const [battle, again] = [fight(team(1), team(1), 7), fight(team(1), team(1), 7)];
  expect(again).toEqual(battle);
  // The line-ups hold the life from before the first blow. Each entry must start from what the
  // previous one left to that fighter, be it a blow or a skill.
  const life = new Map([...battle.selfLineup.talent!, ...battle.enemyLineup.talent!].map(({ id, hp }) => [id, hp]));
  const follow = (id: string, before: number, after: number) => {
    expect(life.get(id)).toBe(before);
    life.set(id, after);
  };
  for (const { atkInfo, effectInfo } of battle.reportInfo!) {
    for (const { defId, defBeforeHp, defAfterHp } of atkInfo ?? []) follow(defId, defBeforeHp, defAfterHp);
    for (const { targetId, beforeHp, afterHp } of effectInfo?.targets ?? []) follow(targetId, beforeHp, afterHp);
  }
  // Ids begin with s or e for the side, so exactly the loser's people must all be at 0.
  const beaten = (side: string) => [...life].every(([id, left]) => id[0] !== side || left === 0);
  expect([beaten('s'), beaten('e')]).toEqual([!battle.isVictory, battle.isVictory]);
});

test('somebody whom nobody can hire fights with his people, by blows alone', () => {
  const leader = 310004;
  const rivals = madeTeam({
    nickname: '冯员外',
    figure: leader,
    level: 4,
    power: 9000,
    talentRefIds: [leader, 300021],
  });
  expect(rivals.fighters[0]!.name).toBe('冯员外');
  const deeds = SEEDS.flatMap(seed => fight(team(1), rivals, seed).reportInfo!);
  // He must be seen striking, or the next check would pass for somebody who never had a turn.
  expect(deeds.some(({ atkInfo }) => atkInfo?.some(({ atkId }) => atkId === 'e1'))).toBe(true);
  expect(deeds.some(({ effectInfo }) => effectInfo?.casterId === 'e1')).toBe(false);
});

test('whoever has nobody to send has lost, and nothing happens', () => {
  const nobody = { player, fighters: [] };
  expect(fight(nobody, team(1), 1)).toMatchObject({ isVictory: false, reportInfo: [] });
});
