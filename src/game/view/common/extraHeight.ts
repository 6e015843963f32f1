import { GameConfig } from '@/data/GameConfig';
import { Stage } from '@/qj/engine';

/** How much higher than that of short phones the stage is, as far as a scene has use for it. */
export function extraHeight(most: number) {
  const { height, topHeight } = Stage.it;
  return Math.min(Math.max(height - topHeight - GameConfig.designHeight, 0), most);
}
