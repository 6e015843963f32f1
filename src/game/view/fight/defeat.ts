import type { net } from '@gen/net';
import { Language } from '@/data/Language';

/** A battle was close when no more than this share of the winners' life was left. */
const NARROW = 1 / 3;

/** What stands over a defeat. */
export const defeatTitle = (isNarrow: boolean) => (isNarrow ? Language.x174 : '落败');

/** The life with which everybody who was touched came out of a battle. */
export function lifeAtEnd({ reportInfo }: Pick<net.CmdBattleResultInfo, 'reportInfo'>) {
  const life = new Map<string, net.BattleAtkInfo['defAfterHp']>();
  for (const { atkInfo, effectInfo } of reportInfo) {
    for (const { defId, defAfterHp } of atkInfo) life.set(defId, defAfterHp);
    for (const { targetId, afterHp } of effectInfo?.targets ?? []) life.set(targetId, afterHp);
  }
  return life;
}

export function isNarrowDefeat(report: net.CmdBattleResultInfo) {
  const { talent } = report.enemyLineup;
  const left = lifeAtEnd(report);
  const sum = (life: (one: net.BattleTalentInfo) => number) => talent.reduce((total, one) => total + life(one), 0);
  return sum(({ id, hp }) => left.get(id) ?? hp) <= NARROW * sum(({ maxHp }) => maxHp);
}
