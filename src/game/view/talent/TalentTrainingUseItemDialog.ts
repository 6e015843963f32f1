/*
 * Lets the player pick a number of one training item and sends it off for one talent. The picker
 * drives the effect text through `onChange`, and `use` reads the count back from the picker, so
 * the two always speak of the same number.
 */
import { CmdCode } from '@gen/net';
import { TalentTrainingUseItemDialogUI } from '@gen/ui/talent/TalentTrainingUseItemDialogUI';
import { Language } from '@/data/Language';
import { TalentTrainingItemRefMgr } from '@/data/ref/TalentGrowthRefs';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { showPowerUp } from './showPowerUp';
import { type TrainingUse, usefulCount } from './TalentItemBaseUse';

/** Chooses how many of a training item a talent takes; at first as many as do him good. */
export class TalentTrainingUseItemDialog extends BaseMediator<TalentTrainingUseItemDialogUI, TrainingUse> {
  static readonly NAME = 'TalentTrainingUseItemDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentTrainingUseItemDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { item, attr } = this.getArgs();
    const { value } = TalentTrainingItemRefMgr.it.getItemRef(item.itemRefId)!;
    ui.item.setData(item);
    ui.item.setLabNum(item.getBriefBagCount());
    ui.lbName.text = item.itemName;
    // Set before `setRange`, so that a change reported while the range is being set already finds
    // its handler. With a value of 20, a count of 3 is announced as 60.
    ui.picker.onChange = count => {
      ui.lbEffect.text = StringUtil.format(Language.p750, count * value, Language.propName1[attr]!);
    };
    // Neither more than the bag holds nor more than is of use: with 12 held and 7 useful, both the
    // limit and the first choice are 7.
    const most = Math.min(item.getBagCount(), usefulCount(this.getArgs()));
    ui.picker.setRange(most, most);
    ui.btnUse.onClick(event => this.use(event));
  }

  private async use({ target }: ClickEvent) {
    const { item, talentRefId } = this.getArgs();
    const { count } = this.ui.picker;
    BeMgr.it.bindCode(target, CmdCode.ItemUse);
    await showPowerUp(talentRefId, () => ItemProxy.re.sendItemUse(item.itemRefId, count, String(talentRefId)));
    if (this.isOpen) this.onBtnClose();
  }
}
