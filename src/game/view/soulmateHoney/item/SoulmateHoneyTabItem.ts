/*
 * Draws a chapter's tab. A chapter that the proxy doesn't have yet gets a lock and a paler number,
 * but can still be marked as chosen.
 */
import type { SoulmateChapterRef } from '@gen/refs';
import { SoulmateHoneyTabItemUI } from '@gen/ui/soulmate/item/SoulmateHoneyTabItemUI';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPHoneyPath } from '../soulmateHoneyCtrl';

const NUMBERS = '一二三四五六';

/** A chapter of the honey club. */
export class SoulmateHoneyTabItem extends SoulmateHoneyTabItemUI {
  setData(chapter: SoulmateChapterRef, isChosen: boolean) {
    const { refId, number } = chapter;
    const { imgOn, lbTab, imgLock } = this;
    const isOpen = !!SoulmateProxy.re.dates.getChapter(refId);
    imgOn.visible = isChosen;
    imgLock.visible = !isOpen;
    // Chapters count from 1 and the string from 0, so 3 gives 三; `number` must lie between 1 and
    // 6.
    lbTab.text = NUMBERS[number - 1]!;
    lbTab.style = isChosen ? 'counter' : 'tabOff';
    lbTab.alpha = isOpen ? 1 : 0.6;
    RPMgr.setNode(this, RPHoneyPath.chapter(chapter));
  }
}
