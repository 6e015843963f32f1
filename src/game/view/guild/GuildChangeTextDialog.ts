/*
 * Edits one of the guild's texts, with the subclass telling which through kind. onInitUI fills
 * labels and field from it; save checks the length, has the wording checked, and sends the change
 * under the type that kind names. The GuildChangeBaseInfo notification closes the dialog.
 */
import { CmdCode } from '@gen/net';
import { GuildChangeTextDialogUI } from '@gen/ui/guild/GuildChangeTextDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { InputMgr } from '@/game/view/common/InputMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildProxy } from './GuildProxy';
import { GuildUtil } from './GuildUtil';

interface Kind {
  title: string;
  field: string;
  text: string;
  min: number;
  max: number;
  change: number;
}

/** Another text for the guild. */
export abstract class GuildChangeTextDialog extends BaseMediator<GuildChangeTextDialogUI> {
  static readonly fnId = eOpenRefId.guild;

  /**
   * Read once for the set-up and again at each save, so a subclass should keep it cheap and free
   * of side effects.
   */
  protected abstract get kind(): Kind;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildChangeTextDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildChangeBaseInfo];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { lbTitle, lbType, txt, btnSure } = this.ui;
    const { title, field, text, max } = this.kind;
    lbTitle.text = title;
    lbType.text = field;
    // The field takes half of max: with a max of 100 it stops at 50 characters, while save hands
    // the full 100 to checkTextIsValid.
    txt.maxChars = max / 2;
    txt.text = text;
    btnSure.onClick(event => this.save(event));
  }

  private async save({ target }: ClickEvent) {
    const { text } = this.ui.txt;
    const { min, max, change } = this.kind;
    if (!GuildUtil.checkTextIsValid(text, min, max)) return;
    const { result, msg } = await InputMgr.msgSecCheck(text);
    // The dialog may have been closed while the check ran.
    if (this.isShut) return;
    if (!result) return UIHelper.showTips(Language.p536);
    BeMgr.it.bindCode(target, CmdCode.GuildChangeBaseInfo);
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(change, msg);
  }
}
