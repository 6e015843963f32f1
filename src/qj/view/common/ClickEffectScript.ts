import { Script } from '@/qj/engine';

/** Lets any node answer a finger as buttons do. */
export class ClickEffectScript extends Script {
  effectType: 'scale' | 'none' = 'scale';

  override onAwake() {
    this.owner.pressedScale = this.effectType === 'scale' ? 0.94 : 1;
  }
}
