/*
 * Lists the player's talents as candidates for a training item, which comes in as the argument.
 * The order by power is fixed when the dialog opens; draw renews the count and refreshes the cells
 * without sorting again, so rows keep their places while the player trains.
 */
import { CmdCode } from '@gen/net';
import { TalentItemUseDialogUI } from '@gen/ui/talent/TalentItemUseDialogUI';
import { TalentTrainingItemRefMgr } from '@/data/ref/TalentGrowthRefs';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { TalentProxy } from './TalentProxy';

/** Who is to be trained with an item: the strongest first. */
export class TalentItemUseDialog extends BaseMediator<TalentItemUseDialogUI, ItemVO> {
  static readonly NAME = 'TalentItemUseDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentItemUseDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentTrainingUpdateBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const item = this.getArgs();
    // The item itself decides which attribute is trained, so one lookup serves all the cells.
    const { attr } = TalentTrainingItemRefMgr.it.getItemRef(item.itemRefId)!;
    this.ui.list.renderHandler = (cell, _, talentRefId: number) => cell.setData(talentRefId, item, attr);
    const talents = TalentProxy.re.talentInfoVOs.sort((a, b) => b.power - a.power);
    this.ui.list.array = talents.map(({ talentRefId }) => talentRefId);
  }

  override draw() {
    const item = this.getArgs();
    this.ui.lbNote.text = `${item.itemName} 还有${item.getBriefBagCount()}个`;
    this.ui.list.refresh();
  }
}
