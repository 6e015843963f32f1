/*
 * Shows the current drama's name and the state of its season, both read afresh from the proxy and
 * the clock text whenever setData runs.
 */
import { BuildingNewStarMainNameItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarMainNameItemUI';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { seasonText } from '../seasonText';

/** What is on at the theatre. */
export class BuildingNewStarMainNameItem extends BuildingNewStarMainNameItemUI {
  setData() {
    this.lbName.text = BuildingStarNewProxy.re.drama.name;
    this.lbState.text = seasonText();
  }
}
