/*
 * Shows one star map at a time and supplies TalentGrowthDialog with the step that can be taken on
 * it. The base class draws, pays and sends; this class keeps which map is looked at, and derives
 * the next step from the talent's potentialStep. Looking at another map changes what step answers,
 * so the button works just on the map that holds the next point.
 */
import { CmdCode } from '@gen/net';
import { TalentPotentialViewUI } from '@gen/ui/talent/TalentPotentialViewUI';
import { Language } from '@/data/Language';
import { TalentPotentialRefMgr } from '@/data/ref/TalentGrowthRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { FightAttributionVO } from '../fight/FightAttributionVO';
import { type GrowthStep, TalentGrowthDialog } from './TalentGrowthDialog';
import { TalentProxy } from './TalentProxy';

/** Potential: star maps whose points are lit one after another; the last one breaks through. */
export class TalentPotentialView extends TalentGrowthDialog<TalentPotentialViewUI> {
  static readonly NAME = 'TalentPotentialView';

  /** The map that is looked at. */
  private map = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentPotentialViewUI());
  }

  override onInitUI() {
    // The initial 0 stands for no map yet. It is replaced before the first drawing, because
    // drawState expects the map to have at least one point.
    this.map = this.current;
    UIHelper.bindClick(this.ui.btnLeft, () => this.turn(-1));
    UIHelper.bindClick(this.ui.btnRight, () => this.turn(1));
    super.onInitUI();
  }

  private get next() {
    // Undefined once the last step is taken; current then falls back to the last map.
    return TalentPotentialRefMgr.it.getPotentialRef(this.talent.potentialStep + 1);
  }

  private get current() {
    return this.next?.map ?? TalentPotentialRefMgr.it.getAllRefs().at(-1)!.map;
  }

  private turn(by: number) {
    const last = TalentPotentialRefMgr.it.getAllRefs().at(-1)!.map;
    // Stays within the maps: with 8 maps, a turn right from 8 gives min(9, 8) = 8.
    this.map = Math.min(Math.max(this.map + by, 1), last);
    this.draw();
  }

  protected get verb() {
    return this.next?.isBreak ? Language.p776 : Language.p777;
  }

  protected get step(): GrowthStep | string {
    const { next, talent } = this;
    // If the next point is on map 3, map 2 is finished, map 4 is still closed, and map 3 offers
    // the step. With no next point, each map counts as finished.
    if (!next || this.map < next.map) return Language.p764;
    if (this.map > next.map) return Language.t18;
    return {
      changed: { potentialStep: next.step },
      cost: ItemUtils.design2itemList(next.cost)[0]!,
      code: CmdCode.TalentPotentialUp,
      take: () => TalentProxy.re.sendTalentPotentialUp(talent.talentRefId),
    };
  }

  protected drawState() {
    const { ui, next, talent } = this;
    const rows = TalentPotentialRefMgr.it.getAllRefs();
    const points = rows.filter(({ map }) => map === this.map);
    ui.lbMap.text = points[0]!.name;
    ui.map.show(this.map, points.filter(({ step }) => step <= talent.potentialStep).length);
    ui.btnLeft.visible = this.map > 1;
    ui.btnRight.visible = this.map < rows.at(-1)!.map;
    const lit = new FightAttributionVO();
    // The sum runs over the steps of all maps, not just the one on show, since earlier maps keep
    // their effect.
    for (const { step, effect } of rows)
      if (step <= talent.potentialStep) lit.addTo(FightAttributionVO.parseByArr(effect));
    const more = FightAttributionVO.parseByArr(this.map === next?.map ? next.effect : '');
    ui.listEffect.array = lit.attrs
      .filter(({ isFilter }) => !isFilter)
      .map(entry => [entry, more.getAttrVOByType(entry.attrRefId)]);
  }

  protected override onTaken() {
    // The base class has drawn already, but this.map is still the old one. If the step was the
    // last of map 1, the next lies on map 2, so 2 !== 1 tells of the breakthrough. On the final
    // map current does not move, hence the test for a missing next.
    const isBroken = this.current !== this.map || !this.next;
    UIHelper.showTips(isBroken ? Language.p775 : Language.p774);
    if (!isBroken) return;
    this.map = this.current;
    this.draw();
  }
}
