/*
 * One dialog with two uses: without a prefix it chooses one for the guild, with one it renames the
 * player to the prefix plus his own words. The text passes from the input through save, which
 * checks it, to choose or rename, and each of these asks for confirmation before sending. The
 * senders don't close the dialog; the notification of either command does.
 */
import { CmdCode, net } from '@gen/net';
import { GuildNameEditDialogUI } from '@gen/ui/guildName/GuildNameEditDialogUI';
import { eOpenRefId, PlayerAttrType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerProxy } from '@/data/PlayerProxy';
import { GameUtil } from '@/game/view/common/GameUtil';
import { InputMgr } from '@/game/view/common/InputMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildNameProxy } from './GuildNameProxy';
import { PREFIX_LENGTH } from './guildNameRules';

/** The president chooses the guild's prefix; once there is one, members put it before their names. */
export class GuildNameEditDialog extends BaseMediator<GuildNameEditDialogUI> {
  static readonly NAME = 'GuildNameEditDialog';
  static readonly fnId = eOpenRefId.guildName;

  /**
   * Read once, so a prefix that arrives while the dialog is open can't turn choosing into renaming
   * halfway.
   */
  private readonly prefix = GuildNameProxy.re.prefixName;

  /** After the end names can still follow the prefix, but none is chosen any more. */
  override isThere() {
    const { guildNameActivity } = net.CmdEnumActivityType;
    const isThere = !!this.prefix || DynamicActivityProxy.re.activityIsOpenAndGoingByType(guildNameActivity);
    if (!isThere) UIHelper.showTips(Language.p181);
    return isThere;
  }

  /** A rename may be free. */
  override prepare() {
    // Rename reads the number of earlier renames from these attributes, so they are fetched before
    // the dialog shows. Choosing a prefix needs no such count and asks for nothing.
    return this.prefix && PlayerProxy.re.sendPlayerGetAttrs();
  }

  init() {
    this.toDialog();
    this.setViewComponent(new GuildNameEditDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildNamePrefix, CmdCode.PlayerRename];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { lbNote, lbPrefix, input, btnSure } = this.ui;
    // The limit is halved and the prefix taken off: a limit of 14 would leave 14 / 2 - 2 = 5
    // characters.
    const room = GameUtil.getConstantRefNumber('PLAYER_NICKNAME_MAX_LEN') / 2 - PREFIX_LENGTH;
    lbPrefix.text = this.prefix || '前缀';
    lbNote.text = this.prefix ? `前缀后面，最多再写${room}个字` : '两个字，会员们都会把它写在名字前头';
    input.maxChars = this.prefix ? room : PREFIX_LENGTH;
    // The present nickname is offered as a start, cut to what fits behind the prefix.
    input.text = this.prefix ? GlobalData.player.nickname.slice(0, room) : '';
    btnSure.onClick(event => this.save(event));
  }

  private async save(event: ClickEvent) {
    const text = this.ui.input.text.trim();
    if (!text) return UIHelper.showTips(this.prefix ? Language.c90 : Language.c89);
    if (StringUtil.isSpecialChar(text)) return UIHelper.showTips(Language.p537);
    // The name is checked as a whole, since prefix and text could be harmless apart but not
    // together. What goes on from here is the msg of the reply, not the typed text.
    const { result, msg } = await InputMgr.msgSecCheck(this.prefix + text);
    // The player may have closed the dialog during the wait; without this a confirmation would
    // still pop up.
    if (this.isShut) return;
    if (!result) return UIHelper.showTips(Language.p536);
    if (this.prefix) this.rename(msg, event);
    else this.choose(msg, event);
  }

  private choose(prefix: string, { target }: ClickEvent) {
    UIHelper.showConfirmView(StringUtil.format(Language.c92, prefix, Language.c91), () => {
      BeMgr.it.bindCode(target, CmdCode.GuildNamePrefix);
      GuildNameProxy.re.sendGuildNamePrefix(prefix);
    });
  }

  private rename(name: string, event: ClickEvent) {
    const { re } = PlayerProxy;
    // With 1 free rename and none used this is 1, and the question names no price; after the first
    // rename it is 0 and the cost applies.
    const free = PlayerProxy.FREE_RENAME_COUNT - Number(re.getAttr(PlayerAttrType.CHANGE_NAME_COUNT));
    const [price] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('PLAYER_RENAME_COST'));
    const { count, itemName } = price!;
    const question =
      free > 0
        ? StringUtil.format(Language.c93, name, StringUtil.format(Language.c94, free))
        : StringUtil.format(Language.c95, count, itemName, name);
    UIHelper.showConfirmView(question, () => {
      // The price is checked only after the player confirms, and only when no free rename is left.
      // If he can't pay, nothing is sent and the dialog stays open.
      if (free <= 0 && !ItemUtils.checkAndShowConsumeEnoughWithLog([price!], event, GuildNameEditDialog.NAME)) return;
      BeMgr.it.bindCode(event.target, CmdCode.PlayerRename);
      re.playerRename(GlobalData.player.nickname, name);
    });
  }
}
