import { MainlineChapterEffectViewUI } from '@gen/ui/mainline/MainlineChapterEffectViewUI';
import { UserLocalStore } from '@/data/UserLocalStore';
import { turnRays } from '@/game/view/building/turnRays';
import { GameUtil } from '@/game/view/common/GameUtil';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MainlineProxy } from './MainlineProxy';
import { chapterTitle } from './stageTexts';
import { isEndWaiting } from './tellScenes';

const STAYS_MS = 2600;
const SLIDE_MS = 420;

/** A chapter begins. */
export class MainlineChapterEffectView extends BaseMediator<MainlineChapterEffectViewUI, number> {
  static readonly NAME = 'MainlineChapterEffectView';

  init() {
    this.toMoment();
    this.setViewComponent(new MainlineChapterEffectViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const chapterId = this.getArgs();
    turnRays(ui.imgRays);
    ui.lbChapter.text = `第${GameUtil.numberToChinese(chapterId)}章`;
    ui.lbName.text = chapterTitle(chapterId).split(' ')[1]!;
    const { x } = ui.lbName;
    ui.lbName.x = x + 300;
    ui.lbName.alpha = 0;
    Tween.to(ui.lbName, { x, alpha: 1 }, SLIDE_MS, Ease.cubicOut);
    ui.onClick(() => this.onBtnClose());
    ui.timer.loop(STAYS_MS, () => {
      // What lies over it wants to be read first.
      if (ViewMgr.it.views.at(-1) === this) this.onBtnClose();
    });
  }

  /** Who never got to see it, because the page went away, is told again. */
  override onClose() {
    UserLocalStore.set(UserLocalStore.FirstGoto_Chapter, this.getArgs());
  }
}

/** Whoever comes to a chapter for the first time is told so, once nothing else is in front or yet to be told. */
export function announceChapter() {
  const { chapterId, stageReward } = MainlineProxy.re;
  if (isEndWaiting() || stageReward) return;
  if (ViewMgr.it.views.at(-1)?.getMediatorName() !== 'MainlineChapterView') return;
  if (Number(UserLocalStore.get(UserLocalStore.FirstGoto_Chapter)) >= chapterId) return;
  ViewMgr.it.push(MainlineChapterEffectView, chapterId);
}
