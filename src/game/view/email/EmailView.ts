/*
 * Lists the letters and offers to receive or delete them all at once. What is possible comes from
 * EmailProxy, both for the look of the buttons in draw and for the check on a click. The actual
 * changes happen in the proxy when the replies arrive, and this view listens for their codes.
 */
import { CmdCode } from '@gen/net';
import { EmailViewUI } from '@gen/ui/email/EmailViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EmailProxy } from './EmailProxy';

const { isDelAllMail, noMailToDelNow, noMailToPickUpNow } = Language.LanguageEmail;

/** The mailbox. */
export class EmailView extends BaseMediator<EmailViewUI> {
  static readonly NAME = 'EmailView';
  static readonly fnId = eOpenRefId.email;

  init() {
    this.setViewComponent(new EmailViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.EmailList, CmdCode.EmailAddBc, CmdCode.EmailRead, CmdCode.EmailReceive, CmdCode.EmailDelete];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnReceiveAll.onClick(event => this.receiveAll(event));
    ui.btnDeleteAll.onClick(event => this.deleteAll(event));
  }

  override draw() {
    const { ui } = this;
    const { emails, canReceive, canDelete } = EmailProxy.re;
    ui.list.array = emails;
    ui.boxEmpty.visible = !emails.length;
    // Grey marks a button with nothing to do, but it stays clickable; its handler then explains
    // this with a tip.
    ui.btnReceiveAll.skin = canReceive ? 'btn-yellow' : 'btn-grey';
    RPMgr.setIcon(canReceive, ui.btnReceiveAll);
    ui.btnDeleteAll.skin = canDelete ? 'btn-white' : 'btn-grey';
  }

  private async receiveAll({ target }: ClickEvent) {
    // Asked again on the click, since the mailbox may have changed after the last draw.
    if (!EmailProxy.re.canReceive) return UIHelper.showTips(noMailToPickUpNow);
    BeMgr.it.bindCode(target, CmdCode.EmailReceive);
    // Leaving out the id asks for the contents of all letters, and the reply brings the reward to
    // show.
    showReward((await EmailProxy.re.sendEmailReceive()).reward);
  }

  private deleteAll({ target }: ClickEvent) {
    if (!EmailProxy.re.canDelete) return UIHelper.showTips(noMailToDelNow);
    BeMgr.it.bindCode(target, CmdCode.EmailDelete);
    // Deletion waits for the player's consent; receiving all, which loses nothing, goes out at
    // once.
    return UIHelper.showConfirmView(isDelAllMail, () => EmailProxy.re.sendEmailDelete());
  }
}
