/*
 * Lists the talents for the pet whose id is the argument and sends the wear request itself. A
 * click on the owner takes the pet off; a click on another gives it to him, after a question if he
 * already wears one. draw also sums the power of the worn pets.
 */
import { CmdCode } from '@gen/net';
import { SelectTalentDialogUI } from '@gen/ui/pet/SelectTalentDialogUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';

/** Chooses who wears a pet: its owner first, then the line-up, the strongest before the others. */
export class SelectTalentDialog extends BaseMediator<SelectTalentDialogUI, number> {
  static readonly NAME = 'SelectTalentDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SelectTalentDialogUI());
  }

  override draw() {
    const { list, lbTotal } = this.ui;
    // Talents without a pet give an empty array, which flatMap drops.
    const worn = TalentProxy.re
      .getTypeTalentInfoVOs1(true)
      .flatMap(one => PetProxy.re.getPetInfoByTalentId(one.talentRefId) ?? []);
    const total = worn.reduce((sum, pet) => sum + PetUtil.getPetPower(pet.itemRefId, pet), 0);
    lbTotal.text = Language.w49 + MathUtil.brief(total);
    const owner = PetProxy.re.getPetOwner(this.getArgs());
    // The owner ranks 2, a talent in the line-up 1 and the others 0; equal ranks are ordered by
    // power.
    const rank = (talent: TalentInfoVO) => (talent === owner ? 2 : Number(talent.onBattle));
    list.renderHandler = (cell, _, talent: TalentInfoVO) =>
      cell.show(talent, talent === owner, event => this.choose(talent, talent === owner, event));
    list.array = TalentProxy.re.talentInfoVOs.sort((a, b) => rank(b) - rank(a) || b.power - a.power);
  }

  private choose({ talentRefId }: TalentInfoVO, isOwner: boolean, { target }: ClickEvent) {
    const take = async () => {
      BeMgr.it.bindCode(target, CmdCode.PetWear);
      // The window closes after the reply, so a failed request leaves it open.
      await PetProxy.re.sendWear(this.getArgs(), isOwner ? 0 : talentRefId);
      this.onBtnClose();
    };
    // The owner needs no question, as taking the pet off displaces no other.
    if (isOwner || !PetProxy.re.getPetInfoByTalentId(talentRefId)) return take();
    UIHelper.showConfirmView(Language.w271, take);
  }
}
