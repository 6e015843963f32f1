/*
 * Pages through the chapters the player has reached and lists the scenes of one of them, to be
 * played again. `chapterId` is the page on show: the arrows change it through `turn`, which calls
 * `draw`, and `draw` builds title, arrows and list from it. A chosen row ends in `recall`, which
 * plays the scene if it is known and shows a tip otherwise.
 */
import { CmdCode } from '@gen/net';
import { MainlineMemoryViewUI } from '@gen/ui/mainline/MainlineMemoryViewUI';
import { scenesOf, TOLD_CHAPTERS } from '@/data/ref/mainlineRoad';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { Memory } from './item/MainlineMemoryItem';
import { MainlineProxy } from './MainlineProxy';
import { chapterTitle, stageName } from './stageTexts';

/** The last two follow the battle. */
const AFTERWARDS: Record<number, string> = { 6: '胜负之后', 7: '灯下夜话' };

/** What the player has been told so far, to be read again chapter by chapter. */
export class MainlineMemoryView extends BaseMediator<MainlineMemoryViewUI> {
  static readonly NAME = 'MainlineMemoryView';

  private chapterId = 1;

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineMemoryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.MainForward, CmdCode.MainGetCurrentStage];
  }

  override onInitUI() {
    const { ui } = this;
    this.chapterId = this.lastChapter;
    UIHelper.bindClick(ui.btnBefore, () => this.turn(-1));
    UIHelper.bindClick(ui.btnAfter, () => this.turn(1));
    ui.list.onSelect = (_, memory) => this.recall(memory);
  }

  private get lastChapter() {
    // Were TOLD_CHAPTERS 10, a player in chapter 12 would open page 10, one in chapter 4 page 4.
    return Math.min(MainlineProxy.re.chapterId, TOLD_CHAPTERS);
  }

  private turn(by: number) {
    // The range is kept by `draw`, which hides the arrow that would lead below 1 or past
    // `lastChapter`.
    this.chapterId += by;
    this.draw();
  }

  override draw() {
    const { ui, chapterId } = this;
    ui.lbChapter.text = chapterTitle(chapterId);
    ui.btnBefore.visible = chapterId > 1;
    ui.btnAfter.visible = chapterId < this.lastChapter;
    // The last two digits choose the name: 306 and 307 find theirs in AFTERWARDS, 305 goes to
    // `stageName`.
    ui.list.array = scenesOf(chapterId).map(groupId => ({
      groupId,
      name: AFTERWARDS[groupId % 100] ?? stageName(groupId),
      isKnown: MainlineProxy.re.knows(groupId),
    }));
  }

  private recall({ groupId, isKnown }: Memory) {
    if (isKnown) PlotUtil.play(groupId, { seen: true });
    else UIHelper.showTips('故事还没讲到这里');
  }
}
