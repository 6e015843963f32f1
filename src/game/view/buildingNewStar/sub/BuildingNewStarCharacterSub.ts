import { BuildingNewStarCharacterSubUI } from '@gen/ui/buildingNewStar/sub/BuildingNewStarCharacterSubUI';
import { PERSONALITIES } from '../starRules';

/** A personality that the drama asks for. */
export class BuildingNewStarCharacterSub extends BuildingNewStarCharacterSubUI {
  setData(personality: number) {
    this.lbName.text = PERSONALITIES[personality - 1]!;
  }
}
