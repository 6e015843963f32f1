/*
 * Shows one entry of the flower record, with its shop and time, and a button to visit the other
 * player.
 */
import type { net } from '@gen/net';
import { IndustryGiveFlowerItemUI } from '@gen/ui/industry/IndustryGiveFlowerItemUI';
import { Language } from '@/data/Language';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A flower basket that was given or received. */
export class IndustryGiveFlowerItem extends IndustryGiveFlowerItemUI {
  setData({ playerId, playerName, buildingRefId, time, received }: net.CmdIndustryFlowerRecordVO) {
    // The shop must be in the building table; its name is read without a check.
    const shop = BuildingRefMgr.it.getBuildingRefById(buildingRefId)!.name;
    // The named player is the giver of a received basket and the receiver of a given one.
    this.lbText.text = received ? StringUtil.format(Language.w67, playerName) : `赠送给${playerName}一个鲜花篮`;
    this.lbTime.text = `${shop}  ${TimerUtils.timeFormat(time, 'MM-dd hh:mm')}`;
    // In both cases playerId is the other side, so one handler serves both. The view is imported
    // only on a tap.
    UIHelper.bindClick(this.btnVisit, () =>
      openView(async () => (await import('../IndustryViewOthers')).IndustryViewOthers, playerId),
    );
  }
}
