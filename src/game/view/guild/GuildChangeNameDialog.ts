/*
 * Renames the guild for a price. onInitUI shows the present name and the cost; save then tests the
 * name's form, the player's means and the wording, in that order, and sends the request only when
 * all three pass. A failed test leaves the dialog open, and the GuildChangeBaseInfo notification
 * closes it.
 */
import { CmdCode } from '@gen/net';
import { GuildChangeNameDialogUI } from '@gen/ui/guild/GuildChangeNameDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { InputMgr } from '@/game/view/common/InputMgr';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GUILD_INFO_CHANGE_TYPE_NAME, isGuildName } from './guildRules';

/** Another name for the guild. */
export class GuildChangeNameDialog extends BaseMediator<GuildChangeNameDialogUI> {
  static readonly NAME = 'GuildChangeNameDialog';
  static readonly fnId = eOpenRefId.guild;

  private readonly price = ItemUtils.design2itemList(GameUtil.getConstantRefValue('GUILD_RENAME_COST'));

  init() {
    this.toDialog();
    this.setViewComponent(new GuildChangeNameDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildChangeBaseInfo];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    // The tip shows half of the configured maximum: a value of 14 reads as 7.
    ui.lbTip.text = StringUtil.format(Language.p456, GameUtil.getConstantRefNumber('GUILD_NAME_MAX_LEN') / 2);
    ui.input.text = GuildProxy.re.guildInfoData?.baseInfo?.name ?? '';
    // Shows the first entry of the price, so GUILD_RENAME_COST has to hold at least one.
    ui.boxCost.getComponent(CommonConsumeItemScript)!.setData(this.price[0]!);
    ui.btnSure.onClick(event => this.save(event));
  }

  private async save(event: ClickEvent) {
    const name = this.ui.input.text.trim();
    // The local tests come first, so a malformed name or a price the player cannot pay never
    // reaches msgSecCheck.
    if (!isGuildName(name)) return UIHelper.showTips(GuildConst.GUILD_NAME_TIP);
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(this.price, event, GuildChangeNameDialog.NAME)) return;
    const { result, msg } = await InputMgr.msgSecCheck(name);
    // The player may close the dialog during the wait; then neither tip nor request follows.
    if (this.isShut) return;
    if (!result) return UIHelper.showTips(Language.p536);
    BeMgr.it.bindCode(event.target, CmdCode.GuildChangeBaseInfo);
    // Sends the text that msgSecCheck returned, not the one typed.
    GuildProxy.re.sendGuildChangeBaseInfoReqMsg(GUILD_INFO_CHANGE_TYPE_NAME, msg);
  }
}
