/*
 * Draws one stage of the player's chapter by comparing its id with the stage he is in: smaller is
 * done, equal is under way, greater is locked. Whether one walks, talks or rests there chooses the
 * icon.
 */
import { MainlineLevelItemUI } from '@gen/ui/mainline/item/MainlineLevelItemUI';
import { isWalked, levelOf, STEPS, scenesAt } from '@/data/ref/mainlineRoad';
import { MainlineProxy } from '../MainlineProxy';
import { stageName } from '../stageTexts';

/** A stage of the chapter: done, under way, or still ahead. */
export class MainlineLevelItem extends MainlineLevelItemUI {
  setData(stageId: number) {
    const { re } = MainlineProxy;
    const level = levelOf(stageId);
    const walked = isWalked({ chapterId: re.chapterId, level });
    const isDone = stageId < re.stageId;
    const isNow = stageId === re.stageId;
    this.imgCard.skin = isNow ? 'card-hot' : isDone ? 'card-off' : 'card';
    const talks = scenesAt({ chapterId: re.chapterId, level, step: 1 }).length > 0;
    this.imgKind.skin = walked ? 'icon/world-map' : talks ? 'icon/speech-balloon' : 'icon/teacup-without-handle';
    this.lbName.text = `${re.chapterId}-${level} ${stageName(stageId)}`;
    // Reckoned for each stage but shown only for the present one, since `re.step` tells nothing
    // about the others.
    const state = walked ? `第${re.step}/${STEPS}步` : talks ? '有话要说' : '歇歇脚';
    this.lbState.text = isDone ? '已经走过' : isNow ? state : '还没走到';
    this.imgDone.visible = isDone;
    this.imgLock.visible = !isDone && !isNow;
  }
}
