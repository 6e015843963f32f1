/*
 * Draws a level of fame with its reward and lets the player claim that by a tap. setData keeps the
 * row and draws what is fixed; refreshData draws what depends on the player and can be called
 * again alone, but only after setData. The level and the claimed ids are read from the proxy each
 * time, not stored here.
 */
import type { BuildingStarLevelRef } from '@gen/refs';
import { BuildingStarBecomeFamousMainItemUI } from '@gen/ui/buildingNewStar/item/BuildingStarBecomeFamousMainItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** A step on the road to fame. */
export class BuildingStarBecomeFamousMainItem extends BuildingStarBecomeFamousMainItemUI {
  private row?: BuildingStarLevelRef;

  constructor() {
    super();
    // Bound once, since claim looks up the row at the time of the tap and so follows a reused
    // item.
    this.onClick(() => this.claim());
  }

  setData(row: BuildingStarLevelRef) {
    this.row = row;
    this.imgEmblem.skin = `ui/buildingStar/${row.imgItem}.png`;
    this.lbLevel.text = `LV${row.refId}`;
    this.lbName.text = row.name;
    this.lbRoad.text = row.road;
    this.listReward.array = ItemUtils.design2itemList(row.reward);
    this.refreshData();
  }

  /** As the player's 咖位 is now. */
  refreshData() {
    const { level, isTaken } = this;
    const { refId } = this.row!;
    const isReached = refId <= level;
    this.imgClaimed.visible = isTaken;
    // The dot marks a reward that can be claimed now, which includes lower levels passed over
    // earlier.
    this.imgDot.visible = !isTaken && isReached;
    this.imgMe.visible = refId === level;
    this.imgCard.skin = refId === level ? 'card-hot' : isReached ? 'card' : 'card-off';
    this.imgEmblem.gray = !isReached;
  }

  private get level() {
    // Without main data the level is 0, so levels from 1 up count as not reached.
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO()?.popularityLevel ?? 0;
  }

  private get isTaken() {
    return !!BuildingStarNewProxy.re.getBuildingNewStarMainVO()?.levelRewardRefIds.includes(this.row!.refId);
  }

  private async claim() {
    const { refId } = this.row!;
    // Both refusals come before the request, and a claimed reward is reported as such first.
    if (this.isTaken) return UIHelper.showTips(Language.x115);
    if (refId > this.level) return UIHelper.showTips(Language.x116);
    // Shows the items from the reply. The marks are not redrawn here; that takes a call of
    // refreshData.
    showReward((await BuildingStarNewProxy.re.sendBuildingStarLevelRewardReq(refId)).reward);
  }
}
