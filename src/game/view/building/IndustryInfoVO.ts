/*
 * Wraps the message about one shop in getters that read it at each access, so nothing is cached
 * here. Reference data and the number of talent places come from the managers.
 */
import type { net } from '@gen/net';
import { eBUILDING_INDUSTRY_STATE } from '@/data/constants';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';

/** One shop as the server last described it. */
export class IndustryInfoVO {
  constructor(private readonly info: net.CmdIndustryInfoVO) {}

  get refId() {
    return this.info.baseInfo.refId;
  }

  get ref() {
    return BuildingRefMgr.it.getBuildingRefById(this.refId)!;
  }

  get level() {
    return this.info.baseInfo.level;
  }

  get decorateRefId() {
    return this.info.baseInfo.decorateRefId;
  }

  get state(): eBUILDING_INDUSTRY_STATE {
    return this.info.state;
  }

  /**
   * A shop may be neither bought nor buyable; the city view counts such a shop as closed.
   */
  get isBought() {
    return this.state === eBUILDING_INDUSTRY_STATE.isUnlock;
  }

  /** Its condition is met. */
  get isBuyable() {
    return this.state === eBUILDING_INDUSTRY_STATE.canUnlock;
  }

  get workerNum() {
    return this.info.workerNum;
  }

  /** The price of the next worker. */
  get workerCost() {
    return this.info.workerCost;
  }

  /** All places for talents; `refId` is -1 where nobody is stationed. */
  get talentInfo() {
    return Array.from({ length: BuildingLevelRefMgr.it.mostPlaces }, (_, index) => {
      const place = this.info.talentInfo[index];
      return { refId: place?.refId ?? -1, unlock: !!place };
    });
  }

  /**
   * Place numbers get lost here: 12, -1, 31 becomes [12, 31].
   */
  get stationed() {
    return this.talentInfo.map(({ refId }) => refId).filter(refId => refId > 0);
  }

  /**
   * The copy is shallow and this object stays as it was. To change the level, pass a complete
   * `baseInfo`, because it replaces the old one whole.
   */
  with(changed: Partial<net.CmdIndustryInfoVO>) {
    return new IndustryInfoVO({ ...this.info, ...changed });
  }
}
