import { Box } from '@/qj/engine';
import { DressHelper } from '../DressHelper';
import { DressProxy } from '../DressProxy';

/** The player as the others see him. */
export class OwnModel extends Box {
  protected override adopted() {
    super.adopted();
    DressHelper.putModelWithClothes(this, DressProxy.re.shownLook);
  }
}
