/*
 * Shows how far one talent is trained in an attribute and lets him take the chosen item. The use
 * itself lies with a `TalentItemBaseUse`, which the cell makes anew in `setData` and clears when
 * destroyed.
 */
import { TalentItemUseItemUI } from '@gen/ui/talent/item/TalentItemUseItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { FightUtil } from '../../fight/FightUtil';
import { TalentItemBaseUse } from '../TalentItemBaseUse';
import { TalentProxy } from '../TalentProxy';
import { trainingCap } from '../talentGrowth';

/** A talent who could be trained with the chosen item. */
export class TalentItemUseItem extends TalentItemUseItemUI {
  private baseUse = new TalentItemBaseUse();

  setData(talentRefId: number, item: ItemVO, attr: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    // The talent's id serves as an item id here, so that the item cell can draw him; the count of
    // 0 is then blanked out.
    const shown = new ItemVO(talentRefId, 0);
    const value = talent.getValueOfAttr(attr);
    const cap = trainingCap(talent.level, attr);
    this.baseUse = new TalentItemBaseUse();
    this.baseUse.setData(item, talentRefId, attr);
    this.viewItem.setData(shown);
    this.viewItem.setLabNum('');
    this.lbName.text = shown.itemName;
    this.lbLv.text = String(talent.level);
    this.lbOperate.text = MathUtil.brief(FightUtil.getTalentFightValue(talentRefId, attr));
    this.lbType.text = `${Language.propName1[attr]}:`;
    this.lbTypeValue.text = this.lbType.text + Language.p749;
    // A cap of 0 would mean dividing by zero, so the bar stays empty; 30 of 120 fills a quarter.
    this.progressBar.value = cap > 0 ? value / cap : 0;
    this.lb1.text = `${value}/`;
    this.lb2.text = String(cap);
    this.btnUse.onClick(event => {
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
      this.baseUse.use(event);
    });
  }

  override destroy() {
    // Cleared before the cell itself goes.
    this.baseUse.clear();
    super.destroy();
  }
}
