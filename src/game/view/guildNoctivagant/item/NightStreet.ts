import { ModelStage } from '@/game/view/dress/item/ModelStage';

/** The street by lantern light, and who walks there. */
export class NightStreet extends ModelStage {
  constructor() {
    super({ width: 1000, height: 1334, feet: { x: 500, y: 806 }, scale: 0.58 });
    this.picture = 'ui/fight/street-night.png';
  }
}
