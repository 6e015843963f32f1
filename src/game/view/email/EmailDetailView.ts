/*
 * Shows one letter and lets the player take what is in it or delete it. The arguments hold only
 * the id; the letter is looked up in EmailProxy at each use, so changes made there by replies show
 * on the next draw. Opening an unread letter reports it as read.
 */
import { CmdCode } from '@gen/net';
import { EmailDetailViewUI } from '@gen/ui/email/EmailDetailViewUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EmailProxy } from './EmailProxy';
import { EmailState, hasAttachment } from './emailRules';
import { timeLeft, timeSent } from './emailTimes';

/** A letter with nothing in it needs no place for that. */
const BARE_HEIGHT = 592;
/** As long as a letter may be to leave room for who brought it. */
const SHORT = 150;

/** One letter; opened with its id. */
export class EmailDetailView extends BaseMediator<EmailDetailViewUI, number> {
  static readonly NAME = 'EmailDetailView';

  init() {
    this.toDialog();
    this.setViewComponent(new EmailDetailViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.EmailList, CmdCode.EmailReceive, CmdCode.EmailDelete];
  }

  override onInitUI() {
    const { ui, email } = this;
    // The letter may be gone by now; then the dialog closes before any button is wired.
    if (!email) return this.destroy();
    ui.btnReceive.onClick(event => this.receive(event));
    ui.btnDelete.onClick(event => this.delete(event));
    if (!email.attachment) ui.height = BARE_HEIGHT;
    if (email.state === EmailState.unread) EmailProxy.re.sendEmailRead(email.emailId);
  }

  private get email() {
    return EmailProxy.re.getEmail(this.getArgs());
  }

  override draw() {
    const { ui, email } = this;
    // After a deletion the proxy no longer finds the letter, and drawing closes the dialog.
    if (!email) return this.destroy();
    const isFull = hasAttachment(email);
    this.setTitle(email.title);
    ui.lbContent.text = email.content;
    // The height is read after the text is set, as it depends on it. A text 149 high leaves the
    // courier visible, one of 150 hides him.
    ui.imgCourier.visible = ui.lbContent.height < SHORT;
    ui.lbTime.text = `${timeSent(email)}　${timeLeft(email)}`;
    ui.list.array = sumRewards([email.attachment]);
    ui.stamp.visible = email.state === EmailState.received;
    ui.btnReceive.visible = isFull;
    // Just one of the two buttons shows: a letter that still holds something offers no deletion.
    ui.btnDelete.visible = !isFull;
  }

  private async receive({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.EmailReceive);
    showReward((await EmailProxy.re.sendEmailReceive(this.getArgs())).reward);
  }

  private delete({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.EmailDelete);
    // The request is sent from the callback, once the player has confirmed.
    UIHelper.showConfirmView(Language.LanguageEmail.isDelMail, () => EmailProxy.re.sendEmailDelete(this.getArgs()));
  }
}
