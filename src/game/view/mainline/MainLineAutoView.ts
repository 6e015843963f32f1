/*
 * Window onto the automatic run: it starts or stops the run and shows its log, items and progress.
 * The run itself belongs to the shared manager, so closing this view leaves it going. The
 * manager's MAINLINE_AUTO event triggers `draw`, and once a result is waiting, the view gives way
 * to the award dialog.
 */
import { MainLineAutoViewUI } from '@gen/ui/mainline/MainLineAutoViewUI';
import { eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { levelOf, STEPS } from '@/data/ref/mainlineRoad';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { showAutoFightAward } from './MainLineAutoFightAwardView';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';
import { MainlineProxy } from './MainlineProxy';
import { stageName } from './stageTexts';

/** A run of the automatic fight. It goes on while the player is elsewhere. */
export class MainLineAutoView extends BaseMediator<MainLineAutoViewUI> {
  static readonly NAME = 'MainLineAutoView';
  static readonly fnId = eOpenRefId.mainlineAutoFight;

  init() {
    this.toDialog();
    this.setViewComponent(new MainLineAutoViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { it } = MainLineAutoFightMgr;
    DressHelper.putModelWithClothes(ui.boxPlayer, DressProxy.re.shownLook);
    ui.listLog.renderHandler = ({ lbLine }, _, line: string) => {
      lbLine.text = line;
    };
    ui.checkStory.selected = it.stopsForStories;
    ui.checkStory.onChange = stops => {
      it.stopsForStories = stops;
    };
    // `stop()` just leaves a reason, so `isRunning` stays true and the label stays as it is until
    // the current round is over.
    ui.btnGo.onClick(() => (it.isRunning ? it.stop() : it.start()));
    EventCenter.ED.on(NotifyName.MAINLINE_AUTO, this, this.draw);
  }

  override onClose() {
    // Takes the same event, caller and method as the registration in `onInitUI`. Without it a
    // closed view would still be asked to draw.
    EventCenter.ED.off(NotifyName.MAINLINE_AUTO, this, this.draw);
  }

  override draw() {
    const { ui } = this;
    const { isRunning, hasNews, log, items, summary } = MainLineAutoFightMgr.it;
    // A result that has not been seen comes first, also one from a run that ended while this view
    // was closed. The view closes itself before the award is pushed.
    if (hasNews) {
      this.onBtnClose();
      return showAutoFightAward();
    }
    const { chapterId, stageId, step, cost } = MainlineProxy.re;
    ui.lbStage.text = `${chapterId}-${levelOf(stageId)} ${stageName(stageId)}`;
    // The bar takes a fraction and the label the plain numbers: were STEPS 20, step 5 would give
    // 0.25 and "5/20".
    ui.barStep.value = step / STEPS;
    ui.barStep.label = `${step}/${STEPS}`;
    ui.lbSummary.text = isRunning ? summary : `关上窗口也接着走。${cost ? `下一步${MathUtil.brief(cost)}铜钱。` : ''}`;
    ui.listLog.array = log;
    // The list gets a copy because the manager keeps one `items` array throughout a run and passes
    // it to `addItem` with each gain. The log needs none, as `note` replaces its array.
    ui.listItem.array = [...items];
    ui.btnGo.skin = isRunning ? 'btn-white' : 'btn-yellow';
    ui.btnGo.label = isRunning ? '停止' : '开始';
  }
}
