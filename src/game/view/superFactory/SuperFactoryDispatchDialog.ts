import { SuperFactoryDispatchDialogUI } from '@gen/ui/superFactory/SuperFactoryDispatchDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bestTravellers, candidates, isHome, turned } from './crews';
import { CREW } from './factoryRules';

type Args = [crew: readonly number[], choose: (crew: readonly number[]) => void];

/** Who goes on a trip: five who are at home. */
export class SuperFactoryDispatchDialog extends BaseMediator<SuperFactoryDispatchDialogUI, Args> {
  static readonly NAME = 'SuperFactoryDispatchDialog';
  static readonly fnId = eOpenRefId.supper;

  private crew: readonly number[] = [];

  init() {
    this.toDialog();
    this.crew = this.getArgs()[0];
    this.setViewComponent(new SuperFactoryDispatchDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const people = candidates();
    const busy = people.filter(id => !isHome(id));
    ui.list.renderHandler = (cell, _, talentRefId: number) => {
      cell.dispatchTalentRefId = this.crew;
      cell.setData(talentRefId, busy);
    };
    ui.list.onSelect = (_, talentRefId: number) => this.turn(talentRefId);
    ui.list.array = people;
    UIHelper.bindClick(ui.btnBest, () => this.choose(bestTravellers()));
    UIHelper.bindClick(ui.btnOk, () => this.confirm());
  }

  private choose(crew: readonly number[]) {
    this.crew = crew;
    this.draw();
  }

  override draw() {
    const { ui, crew } = this;
    ui.list.refresh();
    ui.btnOk.label = `选好了 ${crew.length}/${CREW}`;
    ui.btnOk.skin = crew.length === CREW ? 'btn-yellow' : 'btn-grey';
  }

  private turn(talentRefId: number) {
    const duty = dutyOf(talentRefId);
    if (duty) return UIHelper.showTips(`${TalentRefMgr.it.getTalentRefById(talentRefId)!.name}${duty}`);
    const crew = turned(this.crew, talentRefId);
    return crew ? this.choose(crew) : UIHelper.showTips(`一趟只坐得下${CREW}位`);
  }

  private confirm() {
    if (this.crew.length < CREW) return UIHelper.showTips(Language.p746);
    this.getArgs()[1](this.crew);
    this.onBtnClose();
  }
}
