/*
 * Shows one meeting with a soulmate and plays its scene on a click.
 */
import type { net } from '@gen/net';
import { SoulmateMeetingItemUI } from '@gen/ui/soulmate/item/SoulmateMeetingItemUI';
import { SoulmateMeetingRefMgr } from '@/data/ref/SoulmateMeetingRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { MEETING_INTIMACY } from '../soulmateRules';

/** A meeting outside. */
export class SoulmateMeetingItem extends SoulmateMeetingItemUI {
  setData({ soulmateRefId, dialogGroupId }: net.CmdSoulmateRandomDialogInfo) {
    const { name } = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!;
    this.imgHead.skin = `ui/soulmate/head/${soulmateRefId}.png`;
    // Title and scene are found by the same dialogGroupId, so they belong together; an id without
    // an entry in the table throws here.
    this.lbName.text = SoulmateMeetingRefMgr.it.getMeetingRef(dialogGroupId)!.title;
    // Each meeting brings the same amount, whoever is met.
    this.lbIntimacy.text = `${name}　亲密+${MEETING_INTIMACY}`;
    this.btnSee.onClick(() => PlotUtil.play(dialogGroupId));
  }
}
