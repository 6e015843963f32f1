/*
 * Turns a break level into lit stars on one of several sheets: level 6 gives one star from
 * com_icon_stars_02.png.
 */
import { PetStarsUI } from '@gen/ui/pet/item/PetStarsUI';
import { StarBoxScript } from '@/game/view/common/script/StarBoxScript';
import { PetUtil } from '../PetUtil';

/** The stars that a pet has won. */
export class PetStars extends PetStarsUI {
  private readonly box = this.addComponent(StarBoxScript);

  show(breakLevel: number) {
    const { count, sheet } = PetUtil.getStars(breakLevel);
    this.box.show(count, `ui/common/com_icon_stars_0${sheet}.png`);
  }
}
