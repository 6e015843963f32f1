/*
 * Reports the runs on one stage: a row for each run, the stars of the best one and the buffs that
 * helped. onInitUI takes all that from the arguments and the activity's tables, then light brings
 * up the stars in turn.
 */
import type { net } from '@gen/net';
import { ObservatoryAutoRewardUI } from '@gen/ui/observatory/ObservatoryAutoRewardUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ObservatoryProxy } from './ObservatoryProxy';
import { STARS } from './observatoryRules';

interface Args {
  activityId: string;
  refId: number;
  run: net.CmdObservatoryRun[];
}

const STAR_MS = 260;
const PALE = 0.25;

/** How it went on a stage: its stars light up one after another. */
export class ObservatoryAutoReward extends BaseMediator<ObservatoryAutoRewardUI, Args> {
  static readonly NAME = 'ObservatoryAutoReward';

  init() {
    this.toDialog();
    this.setViewComponent(new ObservatoryAutoRewardUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { activityId, refId, run } = this.getArgs();
    const refs = ObservatoryProxy.re.getRefMgr(activityId);
    const { name, done } = refs.getRef('observatoryStageRef', refId)!;
    // Runs with 1, 3 and 2 stars give 3. An empty run gives -Infinity, and light then leaves all
    // stars pale.
    const best = Math.max(...run.map(({ star }) => star));
    // A buff that helped in two runs is named twice.
    const felt = run.flatMap(({ buffRefId }) => buffRefId.map(id => refs.getRef('observatoryBuffRef', id)!.desc));
    this.setTitle(name);
    ui.lbDone.text = done;
    ui.lbStars.text = felt.length ? `占星帮了忙：${felt.join('、')}` : '还差一点？去占星馆问问星星';
    // Hidden when no buff helped and the best run reached STARS, as there is nothing to tell or
    // advise.
    ui.lbStars.visible = felt.length > 0 || best < STARS;
    ui.list.renderHandler = (row, i, one) => row.setData(one, i + 1);
    ui.list.array = run;
    fitDialog(ui, ui.list);
    ui.btnSure.onClick(event => this.onBtnClose(event));
    this.light(best);
  }

  private light(count: number) {
    const { ui } = this;
    for (const [i, star] of [ui.imgStar1, ui.imgStar2, ui.imgStar3].entries()) {
      star.alpha = PALE;
      if (i >= count) continue;
      // Whoever wants stillness sees the stars lit at once. Otherwise they start at 260, 520 and
      // 780 ms and grow for 260 ms, so one is done as the next begins.
      if (wantsStillness()) star.alpha = 1;
      else
        ui.timer.once(STAR_MS * (i + 1), () => {
          star.alpha = 1;
          star.scale.set(0.2);
          Tween.to(star.scale, { x: 1, y: 1 }, STAR_MS, Ease.backOut);
        });
    }
  }
}
