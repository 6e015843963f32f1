/*
 * Draws the reward for one level of a friendship, with its badge, and grey once it is taken. A tap
 * claims while the box is open and otherwise shows the item's details.
 */
import { CmdCode } from '@gen/net';
import type { GlobalTalentLevelRef } from '@gen/refs';
import { GlobalTalentBoxItemUI } from '@gen/ui/globalTalent/item/GlobalTalentBoxItemUI';
import { GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GlobalTalentProxy } from '../GlobalTalentProxy';
import { openBoxes, RPGlobalTalentPath } from '../globalTalentCtrl';

/** What a level of friendship brings. */
export class GlobalTalentBoxItem extends GlobalTalentBoxItemUI {
  setData(ref: GlobalTalentLevelRef) {
    const { refId: level, talentRefId, reward } = ref;
    // Only the first item of a reward is drawn, so the reward must have at least one.
    const [item] = ItemUtils.design2itemList(reward);
    // Needs a record of the person and throws without one, unlike drawFriend.
    const isTaken = GlobalTalentProxy.re.getTalent(talentRefId)!.rewardLevels.includes(level);
    const { cityRefId } = GlobalTalentRefMgr.it.getGlobalTalentRefById(talentRefId)!;
    this.box.setData(item!);
    this.box.gray = isTaken;
    this.imgDone.visible = isTaken;
    this.lbLevel.text = `${level}级`;
    RPMgr.setNode(this, RPGlobalTalentPath.boxPath(cityRefId, talentRefId, level));
    // Asked at the tap and not while drawing, so a box claimed in between leads to the details.
    // The comparison is by identity: ref must be the row of the table itself.
    UIHelper.bindClick(this, event =>
      openBoxes(talentRefId).includes(ref)
        ? this.openAll(ref, event)
        : ItemUtils.showCustomItemDetailWithLog(item!, event),
    );
  }

  /**
   * Takes every open box of the person, not just the tapped one: with 2 and 3 open, both levels
   * are claimed, each by its own request.
   */
  private openAll({ talentRefId }: GlobalTalentLevelRef, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.GlobalTalentLevelReward);
    claimAll(
      () => openBoxes(talentRefId),
      ({ refId }) => GlobalTalentProxy.re.sendLevelReward(talentRefId, refId),
    );
  }
}
