/*
 * Fills one row of the mailbox from a letter and ties the row to the detail view. The rules for
 * done and attached decide together which card, gift and badge are shown, so a row matches the
 * mailbox badge, which uses the same rules.
 */
import type { net } from '@gen/net';
import { EmailItemUI } from '@gen/ui/email/item/EmailItemUI';
import { bindView } from '@/game/view/common/bindView';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { EmailDetailView } from '../EmailDetailView';
import { EmailState, hasAttachment, isDone } from '../emailRules';
import { timeLeft, timeSent } from '../emailTimes';

/**
 * Ends after the first closing mark or before a line break. Both parts may be empty, so it matches
 * any text, even an empty one, and the match below is never null.
 */
const FIRST_SENTENCE = /^[^。！？\n]*[。！？]?/;

/** A letter in the mailbox. */
export class EmailItem extends EmailItemUI {
  setData(email: net.CmdEmailVO) {
    const { title, content, state } = email;
    this.imgCard.skin = isDone(email) ? 'card-off' : 'card-hot';
    this.imgKind.skin = state === EmailState.unread ? 'icon/love-letter' : 'icon/open-mailbox-with-lowered-flag';
    // What lies in letters can be taken all at once.
    RPMgr.setIcon(!isDone(email) && !hasAttachment(email), this.imgKind);
    this.imgGift.visible = hasAttachment(email);
    this.lbTitle.text = title;
    this.lbFirst.text = content.match(FIRST_SENTENCE)![0];
    this.lbTime.text = `${timeSent(email)}　${timeLeft(email)}`;
    bindView(this, EmailDetailView, () => email.emailId);
  }
}
