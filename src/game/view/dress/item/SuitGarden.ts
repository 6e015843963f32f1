/*
 * Gives ModelStage the measures of the garden and chooses its picture from the suit's id.
 */
import type { ClothingSuitRef } from '@gen/refs';
import { ModelStage } from './ModelStage';

const GARDENS = ['snow', 'spring', 'night'];

/**
 * The remainder keeps a suit at the same picture each time: 508086 % 3 is 0 and gives snow, 508085
 * % 3 is 2 and gives night.
 */
export const gardenPicture = ({ refId }: Pick<ClothingSuitRef, 'refId'>) =>
  `ui/dress/garden/${GARDENS[refId % GARDENS.length]}.png`;

/** Where suits are looked at, each in its own weather. */
export class SuitGarden extends ModelStage {
  constructor() {
    super({ width: 750, height: 860, feet: { x: 375, y: 770 }, scale: 0.63 });
  }

  set suit(suit: ClothingSuitRef) {
    this.picture = gardenPicture(suit);
  }
}
