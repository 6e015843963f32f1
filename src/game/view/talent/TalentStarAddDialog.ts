/*
 * Fills the dialog once, when its UI is ready, from the talent id given as argument: star row,
 * stage track and three lines of attribute text. The player must have this talent, since his info
 * is read without a check for absence.
 */
import { TalentStarAddDialogUI } from '@gen/ui/talent/TalentStarAddDialogUI';
import { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FightAttributionVO } from '../fight/FightAttributionVO';
import { TalentProxy } from './TalentProxy';
import { TalentUtil } from './TalentUtil';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const STAGES = 5;

/** How far a talent is on the way to his next star, and what his stars give. */
export class TalentStarAddDialog extends BaseMediator<TalentStarAddDialogUI, number> {
  static readonly NAME = 'TalentStarAddDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentStarAddDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const id = this.getArgs();
    const { star, starRef, starRefId } = TalentProxy.re.getTalentInfoVO(id)!;
    const { it } = TalentStarRefMgr;
    TalentUtil.setDefaultBase(ui.talent, id, star);
    const base = it.getTalentStarRefById(id, star);
    // With no row for the present star, or none at the next `lv`, there is no further star to work
    // towards, and the track gets all five stages instead of the talent's own stage.
    const isLast = !base || !it.getTalentStarRef2ById(id, base.lv + 1);
    ui.track.show(isLast ? STAGES : starRef.stage);
    ui.listStar.show(star);
    const set = FightAttributionVO.parseByArr(it.getTalentStarRef2ById(id, starRefId)?.effect ?? '');
    // Lowest and highest are separate attributes, so health and attack each take two lookups,
    // joined as low-high below.
    const value = (type: eAttributeType) => MathUtil.brief(set.getAttrVOByType(type).attrNum);
    ui.listDesc.renderHandler = ({ lbDesc }, _, text: string) => {
      lbDesc.text = text;
    };
    ui.listDesc.array = [
      `${Language.p144}:${value(operate)}`,
      `${Language.p145}:${value(minHp)}-${value(maxHp)}`,
      `${Language.p146}:${value(minAtk)}-${value(maxAtk)}`,
    ];
  }
}
