/*
 * Supplies the icon, the effect text and the progress bar of a guild building. Levels and gifts
 * come from `InvestProxy.re.supplies`, so the texts are as fresh as what it holds.
 */
import type { InvestBuildingRef } from '@gen/refs';
import type { ProgressBar } from '@/qj/engine';
import { InvestProxy } from './InvestProxy';
import { donatedAt, type InvestEffect, TOP_LEVEL } from './investRules';

const EFFECTS: Record<InvestEffect, (amount: number) => string> = {
  output: amount => `队伍产出+${amount}%`,
  defence: amount => `守点时势力+${amount}%`,
  saving: amount => `同样的伙食多吃${amount}%的时辰`,
  scouting: amount => `清退时势力+${amount}%`,
  hours: amount => `最长派驻+${amount}小时`,
  score: amount => `派驻的投资分数+${amount}%`,
};

const ICONS: Record<InvestEffect, string> = {
  output: 'icon/balance-scale',
  defence: 'icon/anchor',
  saving: 'icon/steaming-bowl',
  scouting: 'icon/teapot',
  hours: 'icon/bellhop-bell',
  score: 'icon/brick',
};

export const buildingIcon = ({ effect }: InvestBuildingRef) => ICONS[effect as InvestEffect];

/** What a building adds now. */
export function effectText({ refId, effect, perLevel, purpose }: InvestBuildingRef) {
  const level = InvestProxy.re.supplies.levelOf(refId);
  // With 5 per level, level 3 of `output` reads 队伍产出+15%. At level 0 there is no effect yet, and
  // the purpose is shown instead.
  return level ? EFFECTS[effect as InvestEffect](perLevel * level) : `盖好后：${purpose}`;
}

/** How much is missing to the next level. */
export function drawDonated(bar: ProgressBar, refId: number) {
  const level = InvestProxy.re.supplies.levelOf(refId);
  const isFull = level >= TOP_LEVEL;
  // Counts from the start of the current level: if it begins at 100 and the next at 250, 160 given
  // makes 60/150 and a bar of 0.4. At the top level both numbers go unused.
  const past = (InvestProxy.re.supplies.donated.get(refId) ?? 0) - donatedAt(level);
  const step = donatedAt(level + 1) - donatedAt(level);
  bar.value = isFull ? 1 : past / step;
  bar.label = isFull ? '已满级' : `${past}/${step}`;
}
