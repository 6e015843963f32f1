import { BuildingUtil } from '../building/BuildingUtil';

/** The player's strength in figures. */
export class FightUtil {
  /** Coins a second of all shops. */
  static getBuildingTotalDollarProfit() {
    return Math.floor(BuildingUtil.getCityIncome() / 60);
  }
}
