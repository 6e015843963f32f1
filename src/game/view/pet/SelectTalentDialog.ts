import { SelectTalentDialogUI } from '@gen/ui/pet/SelectTalentDialogUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PetProxy } from './PetProxy';

/** Chooses who wears a pet: its owner first, then the line-up, the strongest before the others. */
export class SelectTalentDialog extends BaseMediator<SelectTalentDialogUI, number> {
  static readonly NAME = 'SelectTalentDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SelectTalentDialogUI());
  }

  override draw() {
    const { list } = this.ui;
    const owner = PetProxy.re.getPetOwner(this.getArgs());
    const rank = (talent: TalentInfoVO) => (talent === owner ? 2 : Number(talent.onBattle));
    list.renderHandler = (cell, _, talent: TalentInfoVO) =>
      cell.show(talent, talent === owner, () => this.choose(talent, talent === owner));
    list.array = TalentProxy.re.talentInfoVOs.sort((a, b) => rank(b) - rank(a) || b.power - a.power);
  }

  private choose({ talentRefId }: TalentInfoVO, isOwner: boolean) {
    const take = async () => {
      await PetProxy.re.sendWear(this.getArgs(), isOwner ? 0 : talentRefId);
      this.onBtnClose();
    };
    if (isOwner || !PetProxy.re.getPetInfoByTalentId(talentRefId)) return take();
    UIHelper.showConfirmView(Language.w271, take);
  }
}
