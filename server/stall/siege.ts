import type { net } from '@gen/net';
import { GUARDS } from '@/game/view/stall/stallRules';
import { fight, type Team } from '../battle/fight';

export const WHOLE = 100;
export const unhurt = () => Array<number>(GUARDS).fill(WHOLE);
export const averageOf = (life: readonly number[]) => Math.round(life.reduce((sum, one) => sum + one, 0) / GUARDS);

/** Whoever was hurt in earlier attacks stands there with what is left of him. */
const weakened = ({ player, fighters }: Team, life: readonly number[]): Team => ({
  player,
  fighters: fighters.flatMap((one, i) => {
    const [low, high] = one.life;
    const left = (life[i] ?? 0) / WHOLE;
    return left ? { ...one, life: [low * left, high * left] as const } : [];
  }),
});

/** What is left of each guard, in per cent. The fallen of earlier attacks have not been in it. */
function survivors({ enemyLineup, reportInfo }: net.ICmdBattleResultInfo, life: readonly number[]) {
  const standing = [...enemyLineup.talent!];
  const hp = new Map(standing.map(one => [one.id, one.hp]));
  for (const { atkInfo, effectInfo } of reportInfo!) {
    for (const { defId, defAfterHp } of atkInfo ?? []) if (hp.has(defId)) hp.set(defId, defAfterHp);
    for (const { targetId, afterHp } of effectInfo?.targets ?? []) if (hp.has(targetId)) hp.set(targetId, afterHp);
  }
  return life.map(one => {
    const fighter = one ? standing.shift() : undefined;
    return fighter ? Math.ceil((one * hp.get(fighter.id)!) / fighter.maxHp) : 0;
  });
}

/** Six against the guards of a stall. Who isn't beaten is hurt, for a while; whoever comes next finds it easier. */
export function siege(attackers: Team, guards: Team, life: readonly number[], seed: number) {
  const result = fight(attackers, weakened(guards, life), seed);
  return { result, life: result.isVictory ? unhurt() : survivors(result, life) };
}

/** Where nobody stands, nobody fights. */
export const walkover = ({ player }: Team): net.ICmdBattleResultInfo => ({
  selfLineup: { player, talent: [] },
  enemyLineup: { player: { ...player, playerId: 0, nickname: '', power: 0 }, talent: [] },
  reportInfo: [],
  isVictory: true,
});
