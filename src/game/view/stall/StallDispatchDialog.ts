/*
 * Lets the player choose who goes to a stall and gives the choice to the caller's function. It
 * starts from the slots in the arguments, each tap puts a new array in place of the old and draws
 * again, and the caller hears of it only through the OK button. Closing the dialog in another way
 * leaves his slots as they were.
 */
import { StallDispatchDialogUI } from '@gen/ui/stall/StallDispatchDialogUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { StallProxy } from './StallProxy';
import { chosenOf, emptySlots, powerOf } from './slots';
import { GUARDS } from './stallRules';

type Choose = (choice: { talents: number[] }) => void;

/** Who goes to a stall: the strongest come first, and who is out can't be sent. */
export class StallDispatchDialog extends BaseMediator<StallDispatchDialogUI, [slots: number[], choose: Choose]> {
  static readonly NAME = 'StallDispatchDialog';
  private chosen: number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new StallDispatchDialogUI());
  }

  override onInitUI() {
    const { btnOk, list } = this.ui;
    this.chosen = chosenOf(this.getArgs()[0]);
    list.onSelect = (_, { talent }) => this.toggle(talent.talentRefId);
    UIHelper.bindClick(btnOk, () => {
      // Empty slots fill up the row behind the chosen, and the slice cuts off what is too many:
      // with two chosen and room for six, at most four empty ones follow.
      const talents = [...this.chosen, ...emptySlots()].slice(0, GUARDS);
      this.getArgs()[1]({ talents });
      this.onBtnClose();
    });
  }

  private toggle(id: number) {
    const { chosen } = this;
    if (StallProxy.re.getDispatchTalentRefId().includes(id)) return UIHelper.showTips(Language.w264);
    const duty = dutyOf(id);
    if (duty) return UIHelper.showTips(`这位${duty}，抽不开身`);
    // Taking somebody out is tried before the limit, so it also works with a full row.
    if (chosen.includes(id)) this.chosen = chosen.filter(one => one !== id);
    else if (chosen.length < GUARDS) this.chosen = [...chosen, id];
    else return UIHelper.showTips('六位够了，再多就没地方站了');
    this.draw();
  }

  override draw() {
    const { lbCount, list } = this.ui;
    const { chosen } = this;
    const all = TalentProxy.re.talentInfoVOs.map(talent => ({
      talent,
      isChosen: chosen.includes(talent.talentRefId),
      duty: dutyOf(talent.talentRefId),
    }));
    // False counts as 0, so people without a duty come first, and the stronger lead within each
    // group. Sorting in place is fine here, since map has made a new array.
    list.array = all.sort((a, b) => Number(!!a.duty) - Number(!!b.duty) || b.talent.power - a.talent.power);
    lbCount.text = `已选${chosen.length}/${GUARDS}　${Language.p411} ${MathUtil.brief(powerOf(chosen))}`;
  }
}
