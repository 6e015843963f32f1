/*
 * Shows one guard in the list by two separate tests: the lock follows the stars of the guard
 * before it, the head follows its own.
 */
import type { ZodiacRef } from '@gen/refs';
import { GuardChoiceUI } from '@gen/ui/zodiac/item/GuardChoiceUI';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ZodiacMgr } from '../ZodiacMgr';
import { isAwake, litStars } from '../zodiacRules';

/** The head of a guard to choose; locked until the one before it shines. */
export class GuardChoice extends GuardChoiceUI {
  show({ refId, art, name }: ZodiacRef, isChosen: boolean) {
    const { it } = ZodiacMgr;
    const isOpen = isAwake(it.levels, refId);
    this.imgFrame.skin = isChosen ? 'item-q4' : isOpen ? 'item-q3' : 'item-q0';
    // A guard can be open and still stone, until its own first star is lit.
    this.imgHead.skin = `zodiac/${art}${litStars(it.levels, refId) ? '' : '-stone'}`;
    this.imgLock.visible = !isOpen;
    this.lbName.text = name;
    this.lbName.color = isChosen ? '#D04A2F' : '#94674A';
    RPMgr.setIcon(it.hasReady(refId), this);
  }
}
