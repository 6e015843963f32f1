import type { net } from '@gen/net';
import { RacePlateItemUI } from '@gen/ui/racecourse/item/RacePlateItemUI';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BUILDING_NAMES, canBuild } from '../buildings';
import { RacecourseProxy } from '../RacecourseProxy';

/** The plate of a building; what stands above it reacts, too. */
export class RacePlateItem extends RacePlateItemUI {
  show(type: net.RacecourseBuildType) {
    this.lbName.text = BUILDING_NAMES[type]!;
    this.lbLevel.text = `${RacecourseProxy.re.levels[type]}级`;
    RPMgr.setIcon(canBuild(type), this.imgPlate);
  }
}
