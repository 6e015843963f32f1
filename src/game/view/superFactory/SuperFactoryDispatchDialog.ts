/*
 * Lets the player put together a crew and hands it to the callback that came with the arguments.
 * Taps on the list go through `turn`, the button for the best crew through `best`; both end in
 * `choose`, which replaces `crew` and redraws. The protected members let a subclass change who may
 * go, the texts and the layout.
 */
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
  /**
   * Typed as a plain string, so that a subclass can have a name of its own.
   */
  static readonly NAME: string = 'SuperFactoryDispatchDialog';
  static readonly fnId = eOpenRefId.supper;

  protected readonly canGo = isHome;
  protected readonly best = bestTravellers;
  protected readonly tooFew: string = Language.p746;
  protected readonly tooMany: string = `一趟只坐得下${CREW}位`;
  private crew: readonly number[] = [];

  init() {
    this.toDialog();
    this.crew = this.getArgs()[0];
    this.setViewComponent(this.makeUI());
  }

  protected makeUI() {
    return new SuperFactoryDispatchDialogUI();
  }

  /** Stands before somebody's strength. */
  protected captionOf(_talentRefId: number) {
    return '';
  }

  override onInitUI() {
    const { ui } = this;
    const people = candidates(this.canGo);
    // Those who are listed but not at home; this matters when a subclass lets `canGo` accept more
    // people.
    const busy = people.filter(id => !isHome(id));
    ui.list.renderHandler = (cell, _, talentRefId: number) => {
      // Reads `crew` at each rendering, so the refresh in `draw` is enough to show a new choice.
      cell.dispatchTalentRefId = this.crew;
      cell.setData(talentRefId, busy, false, this.captionOf(talentRefId));
    };
    ui.list.onSelect = (_, talentRefId: number) => this.turn(talentRefId);
    ui.list.array = people;
    UIHelper.bindClick(ui.btnBest, () => this.choose(this.best()));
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
    // Grey is only a look: the button still answers, and `confirm` then says that people are
    // missing.
    ui.btnOk.skin = crew.length === CREW ? 'btn-yellow' : 'btn-grey';
  }

  protected turn(talentRefId: number): unknown {
    const duty = dutyOf(talentRefId);
    if (duty) return UIHelper.showTips(`${TalentRefMgr.it.getTalentRefById(talentRefId)!.name}${duty}`);
    // `turned` gives no crew when one more person would not fit, and the old choice stays.
    const crew = turned(this.crew, talentRefId);
    return crew ? this.choose(crew) : UIHelper.showTips(this.tooMany);
  }

  private confirm() {
    if (this.crew.length < CREW) return UIHelper.showTips(this.tooFew);
    this.getArgs()[1](this.crew);
    this.onBtnClose();
  }
}
