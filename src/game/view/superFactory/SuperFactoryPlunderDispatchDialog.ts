import { CmdCode } from '@gen/net';
import { SuperFactoryPlunderDispatchDialogUI } from '@gen/ui/superFactory/SuperFactoryPlunderDispatchDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bestRaiders, candidates, canPlunder, isHome, turned } from './crews';
import { CREW } from './factoryRules';
import { restTalent } from './restTalent';
import { SuperFactoryProxy } from './SuperFactoryProxy';

type Args = [crew: readonly number[], choose: (crew: readonly number[]) => void];

/** Who lies in wait for others: five who are at home and not tired. */
export class SuperFactoryPlunderDispatchDialog extends BaseMediator<SuperFactoryPlunderDispatchDialogUI, Args> {
  static readonly NAME = 'SuperFactoryPlunderDispatchDialog';
  static readonly fnId = eOpenRefId.supper;

  private crew: readonly number[] = [];

  init() {
    this.toDialog();
    this.crew = this.getArgs()[0];
    this.setViewComponent(new SuperFactoryPlunderDispatchDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SuperFactoryPlunderBuyCount];
  }

  override onInitUI() {
    const { ui } = this;
    const people = candidates(canPlunder);
    const busy = people.filter(id => !isHome(id));
    ui.list.renderHandler = (cell, _, talentRefId: number) => {
      const left = SuperFactoryProxy.re.getPlunderCount(talentRefId)?.surplusCount ?? 0;
      cell.dispatchTalentRefId = this.crew;
      cell.setData(talentRefId, busy, false, left ? `${left}次 · ` : '累了 · ');
    };
    ui.list.onSelect = (_, talentRefId: number) => this.turn(talentRefId);
    ui.list.array = people;
    UIHelper.bindClick(ui.btnBest, () => this.choose(bestRaiders()));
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
    if (!canPlunder(talentRefId)) return restTalent(talentRefId);
    const crew = turned(this.crew, talentRefId);
    return crew ? this.choose(crew) : UIHelper.showTips(`埋伏的树丛只藏得下${CREW}位`);
  }

  private confirm() {
    if (this.crew.length < CREW) return UIHelper.showTips(Language.p740);
    this.getArgs()[1](this.crew);
    this.onBtnClose();
  }
}
