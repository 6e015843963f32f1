import { BuildingNewStarTheatreBubbleUI } from '@gen/ui/buildingNewStar/sub/BuildingNewStarTheatreBubbleUI';
import { Language } from '@/data/Language';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** Says over the star building in the city that the curtain is up. */
export class BuildingNewStarTheatreBubble extends BuildingNewStarTheatreBubbleUI {
  setData() {
    this.visible = BuildingStarNewProxy.re.isShow;
    this.lbText.text = Language.x179.trim();
  }
}
