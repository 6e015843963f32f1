import { PetStarsUI } from '@gen/ui/pet/item/PetStarsUI';
import type { Image } from '@/qj/engine';
import { PetUtil } from '../PetUtil';

/** The stars that a pet has won. */
export class PetStars extends PetStarsUI {
  show(breakLevel: number) {
    const { count, sheet } = PetUtil.getStars(breakLevel);
    for (const [i, star] of (this.children as Image[]).entries())
      star.skin = `talent/${i >= count ? 'star-off' : sheet > 1 ? 'star-high' : 'star'}`;
  }
}
