import { ModelStage } from '@/game/view/dress/item/ModelStage';

/** The player on the moon bridge. */
export class FameStage extends ModelStage {
  constructor() {
    super({ width: 1000, height: 920, feet: { x: 500, y: 641 }, scale: 0.6 });
    this.picture = 'ui/buildingStar/set-moonBridge.png';
  }
}
