/*
 * Founds a guild from a badge, a name and a declaration. create tests the player's right, both
 * texts and the cost on the spot, then has the wording checked, and sends the request only if
 * everything passes. A failed test shows a tip and leaves the dialog open; the GuildCreate
 * notification closes it.
 */
import { CmdCode } from '@gen/net';
import { GuildCreateDialogUI } from '@gen/ui/guild/GuildCreateDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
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
import { canFound, isDeclaration, isGuildName } from './guildRules';

/** A new guild: its badge, its name, and what it says to whoever passes. */
export class GuildCreateDialog extends BaseMediator<GuildCreateDialogUI> {
  static readonly NAME = 'GuildCreateDialog';
  static readonly fnId = eOpenRefId.guild;

  /**
   * Starts at 1, so there is a badge to send even if the player picks none.
   */
  private badgeRefId = 1;

  init() {
    this.toDialog(true);
    this.setViewComponent(new GuildCreateDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildCreate];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    ui.lbNameTip.text = StringUtil.format(Language.p456, GameUtil.getConstantRefNumber('GUILD_NAME_MAX_LEN') / 2);
    ui.checkAuto.selected = true;
    const [price] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('GUILD_CREATE_COST'));
    ui.boxCost.getComponent(CommonConsumeItemScript)!.setData(price!);
    ui.list.renderHandler = (cell, _, badge) => cell.setData(badge, badge.refId === this.badgeRefId);
    ui.list.onSelect = (_, { refId }) => {
      this.badgeRefId = refId;
      // The choice lives in badgeRefId, not in the cells; without this refresh the mark would stay
      // on the old badge.
      ui.list.refresh();
    };
    ui.list.array = GuildBadgeRefMgr.it.getRefs();
    ui.btnCreate.onClick(event => this.create(event));
    // Before anybody thinks up a name.
    if (canFound(GlobalData.player)) return;
    // The button only looks disabled. Its click handler stays, so a click still leads to
    // checkRight and its tip.
    ui.btnCreate.skin = 'btn-grey';
    ui.btnCreate.label = `${GameUtil.getConstantRefNumber('GUILD_CREATE_LEVEL')}级可挂牌`;
  }

  /**
   * Asks again at the click, as the player may have changed since the dialog was set up. The tip
   * names both ways to qualify, VIP and level.
   */
  private checkRight() {
    if (canFound(GlobalData.player)) return true;
    const tip = StringUtil.format(GuildConst.CREATE_GUILD_VIP_TIP, GameUtil.getConstantRefNumber('GUILD_CREATE_VIP'));
    UIHelper.showTips(`${tip}，升到${GameUtil.getConstantRefNumber('GUILD_CREATE_LEVEL')}级也行`);
    return false;
  }

  private async create({ target }: ClickEvent) {
    const { inputName, input, checkAuto } = this.ui;
    const [name, declaration] = [inputName.text.trim(), input.text.trim()];
    // The order decides which tip appears, since the first failed test ends the method.
    if (!this.checkRight()) return;
    if (!isGuildName(name)) return UIHelper.showTips(GuildConst.GUILD_NAME_TIP);
    if (!isDeclaration(declaration)) return UIHelper.showTips(GuildConst.GUILD_DECLARATION_TIP);
    if (!ItemUtils.isCostEnough(GameUtil.getConstantRefValue('GUILD_CREATE_COST'))) {
      return UIHelper.showTips(GuildConst.CREATE_GUILD_DIAMOND_TIP);
    }
    // Both checks run side by side. Promise.all keeps the order of its input, so the first verdict
    // belongs to the name and the second to the declaration, whichever finishes first.
    const verdicts = await Promise.all([InputMgr.msgSecCheck(name), InputMgr.msgSecCheck(declaration)]);
    // Closed during the wait: the player has given up, so nothing may be sent.
    if (this.isShut) return;
    // One refusal stops both texts, and the tip does not say which it was.
    if (!verdicts.every(({ result }) => result)) return UIHelper.showTips(Language.p536);
    BeMgr.it.bindCode(target, CmdCode.GuildCreate);
    GuildProxy.re.sendGuildCreateReqMsg(this.badgeRefId, verdicts[0].msg, verdicts[1].msg, checkAuto.selected);
  }
}
