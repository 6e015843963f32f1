/*
 * Shows a training item beside the talent's value for one attribute, measured against the cap at
 * his level. `setData` derives the bar, the button's look and its badge from the same figures, and
 * hands the item to `baseUse`, which does the work when the button is tapped.
 */
import { TalentTrainingItemUI } from '@gen/ui/talent/item/TalentTrainingItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TalentItemBaseUse, usefulCount } from '../TalentItemBaseUse';
import { TalentProxy } from '../TalentProxy';
import { trainingCap } from '../talentGrowth';

/** A training item, and how far the talent's attribute has come. */
export class TalentTrainingItem extends TalentTrainingItemUI {
  private readonly baseUse = new TalentItemBaseUse();

  setData({ itemRefId, talentRefId, attr }: { itemRefId: number; talentRefId: number; attr: number }) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    const item = new ItemVO(itemRefId);
    const value = talent.getValueOfAttr(attr);
    const cap = trainingCap(talent.level, attr);
    // Zero useful items count as full: the button turns grey and the badge stays away, however
    // many are in the bag.
    const isFull = !usefulCount({ item, talentRefId, attr });
    this.baseUse.setData(item, talentRefId, attr);
    this.item.setData(item);
    this.item.setLabNum(item.getBriefBagCount());
    this.lbName.text = Language.propName1[attr]!;
    // At 30 of 120 the bar stands at 0.25.
    this.progressBar.value = value / cap;
    this.progressBar.label = `${value}/${cap}`;
    this.btnUse.skin = isFull ? 'btn-grey' : 'btn-green';
    RPMgr.setIcon(!isFull && item.isEnough, this.btnUse);
    // The grey button is bound too, so `use` gets the tap in either case.
    UIHelper.bindClick(this.btnUse, event => this.baseUse.use(event));
  }

  override destroy() {
    this.baseUse.clear();
    super.destroy();
  }
}
