/*
 * Turns the meetings it is opened with into two lists: a row for each meeting, and the rewards of
 * all of them together. Both are filled once from the arguments in onInitUI, and nothing is asked
 * of the server here. A row carries its own callback, through which PlotUtil plays the scene.
 */
import type { net } from '@gen/net';
import { SoulmateRandomDialogUI } from '@gen/ui/soulmate/SoulmateRandomDialogUI';
import { SoulmateMeetingRefMgr } from '@/data/ref/SoulmateMeetingRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { headOf, type SoulmateRow } from './item/SoulmateRowItem';
import { MEETING_INTIMACY } from './soulmateRules';

/** Whom the player met on a long way, and what he brought home. Each scene can be seen afterwards. */
export class SoulmatePopupDialog extends BaseMediator<SoulmateRandomDialogUI, net.CmdSoulmateRandomDialogInfo[]> {
  static readonly NAME = 'SoulmatePopupDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateRandomDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const meetings = this.getArgs();
    const reward: ItemVO[] = [];
    // `reward` is filled in place, so this has to come before it is handed to listReward.
    ItemUtils.addItem(reward, ItemUtils.server2itemList(meetings.flatMap(meeting => meeting.reward)));
    ui.list.array = meetings.map(rowOf);
    ui.listReward.array = reward;
    fitDialog(ui, ui.list);
  }
}

/**
 * Both ids need an entry in their tables, since the title and the name are read without a check.
 */
const rowOf = ({ soulmateRefId, dialogGroupId }: net.CmdSoulmateRandomDialogInfo): SoulmateRow => ({
  picture: headOf(soulmateRefId),
  name: SoulmateMeetingRefMgr.it.getMeetingRef(dialogGroupId)!.title,
  note: `${SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name}　亲密+${MEETING_INTIMACY}`,
  label: '看看',
  // Plays the scene only; the reward is not touched again, however often the row is tapped.
  open: () => PlotUtil.play(dialogGroupId),
});
