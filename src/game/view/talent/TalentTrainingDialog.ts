/*
 * Lists the training items for the talent whose id is the argument, ordered by attribute. The rows
 * hold only ids and the attribute, not amounts, so a notice about training or items needs just a
 * refresh of the list, not a new array.
 */
import { CmdCode } from '@gen/net';
import { TalentTrainingDialogUI } from '@gen/ui/talent/TalentTrainingDialogUI';
import { eOpenRefId } from '@/data/constants';
import { TalentTrainingItemRefMgr } from '@/data/ref/TalentGrowthRefs';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { TalentProxy } from './TalentProxy';

/** Training: an item for each attribute, up to what the talent's level allows. */
export class TalentTrainingDialog extends BaseMediator<TalentTrainingDialogUI, number> {
  static readonly NAME = 'TalentTrainingDialog';
  static readonly fnId = eOpenRefId.talent;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentTrainingDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentTrainingUpdateBc, CmdCode.ItemBc];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    const talentRefId = this.getArgs();
    this.ui.lbNote.text = `${TalentProxy.re.getTalentInfoVO(talentRefId)!.ref.name}的等级越高，能培养得越深`;
    // `toSorted` sorts a copy, which leaves the array from `getAllRefs` in its own order.
    this.ui.list.array = TalentTrainingItemRefMgr.it
      .getAllRefs()
      .toSorted((a, b) => a.attr - b.attr)
      .map(({ itemRefId, attr }) => ({ itemRefId, talentRefId, attr }));
  }
}
