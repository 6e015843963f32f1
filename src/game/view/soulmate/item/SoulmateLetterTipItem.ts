/*
 * Shows one letter as not yet arrived, unfinished or completed. Without a letter the title is held
 * back, and the level of intimacy stands where the time would be.
 */
import type { net } from '@gen/net';
import type { SoulmateLetterRef } from '@gen/refs';
import { SoulmateLetterTipItemUI } from '@gen/ui/soulmate/item/SoulmateLetterTipItemUI';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateLetterView } from '../SoulmateLetterView';

/** A letter in its envelope, out of it, or not yet written. */
export class SoulmateLetterTipItem extends SoulmateLetterTipItemUI {
  setData({ refId, soulmateRefId, title, level }: SoulmateLetterRef, letter?: net.CmdSoulmateLetterItemInfo) {
    // New means not completed, so a letter left halfway still looks unopened.
    const isNew = !!letter && !letter.completed;
    this.imgCard.skin = isNew ? 'card-hot' : letter ? 'card' : 'card-off';
    this.imgEnvelope.skin = isNew ? 'icon/love-letter' : letter ? 'icon/envelope' : 'icon/pencil';
    this.lbName.text = letter ? title : '还没写';
    this.lbTime.text = letter ? TimerUtils.timeFormat(letter.receiveTime, 'MM-dd hh:mm') : `亲密${level}级`;
    this.btnRead.visible = !!letter;
    this.btnRead.label = isNew ? '拆开' : '再读';
    this.btnRead.skin = isNew ? 'btn-green' : 'btn-white';
    // Bound in all three states, but without a letter the button is hidden.
    this.btnRead.onClick(() => ViewMgr.it.push(SoulmateLetterView, [soulmateRefId, refId]));
  }
}
