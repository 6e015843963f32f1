/*
 * A dialog in which the player types or draws a new name, and pays once the free renames are used
 * up. Whether the price or the free box shows follows from the count of past renames. A confirmed
 * name passes the local checks, the cost and an awaited text check, then perhaps a question about
 * the guild prefix, before it is sent. The `PlayerRename` notification shows a tip and closes the
 * dialog.
 */
import { CmdCode } from '@gen/net';
import { ChangeNameViewUI } from '@gen/ui/mainCity/ChangeNameViewUI';
import { CommonUtils } from '@/data/CommonUtils';
import { PlayerAttrType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerProxy } from '@/data/PlayerProxy';
import { GameUtil } from '@/game/view/common/GameUtil';
import { InputMgr } from '@/game/view/common/InputMgr';
import { CommonConsumeItemScript } from '@/game/view/common/script/CommonConsumeItemScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { guildPrefix } from '@/game/view/guildName/guildPrefix';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Another name for the player. */
export class ChangeNameView extends BaseMediator<ChangeNameViewUI> {
  static readonly NAME = 'ChangeNameView';

  override prepare() {
    // `price` reads the rename count from these attributes.
    return PlayerProxy.re.sendPlayerGetAttrs();
  }

  init() {
    this.toDialog();
    this.setViewComponent(new ChangeNameViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerRename];
  }

  override handleNotification() {
    UIHelper.showTips(Language.p538);
    this.onBtnClose();
  }

  /** Nothing while a rename is free. */
  private get price() {
    // With two free renames, counts 0 and 1 cost nothing and 2 does. An undefined attribute
    // becomes NaN, which is not below the limit, so it counts as paid.
    const isFree = Number(PlayerProxy.re.getAttr(PlayerAttrType.CHANGE_NAME_COUNT)) < PlayerProxy.FREE_RENAME_COUNT;
    return isFree ? undefined : ItemUtils.design2itemList(GameUtil.getConstantRefValue('PLAYER_RENAME_COST'))[0];
  }

  override onInitUI() {
    const { ui } = this;
    const suggest = () => {
      ui.input.text = CommonUtils.getRandomName();
    };
    suggest();
    ui.btnRandom.onClick(suggest);
    ui.btnConfirm.onClick(event => this.confirm(event));
  }

  override draw() {
    const { ui, price } = this;
    if (price) ui.boxCost.getComponent(CommonConsumeItemScript)!.setData(price);
    ui.boxCost.visible = !!price;
    ui.boxFree.visible = !price;
  }

  private async confirm(event: ClickEvent) {
    const name = StringUtil.trim(this.ui.input.text);
    if (!name) return this.refuse(Language.p535);
    // What he wrote beside it may stay.
    if (InputMgr.isHaveEmoji(name)) return UIHelper.showTips(Language.p537);
    const most = GameUtil.getConstantRefNumber('PLAYER_NICKNAME_MAX_LEN');
    const length = StringUtil.getUtf8len(name);
    // Both bounds lead to the same tip, which names half the upper one: a limit of 12 is told as
    // 6.
    if (length < GameUtil.getConstantRefNumber('PLAYER_NICKNAME_MIN_LEN') || length > most) {
      return this.refuse(StringUtil.format(Language.p540, most / 2));
    }
    if (StringUtil.isSpecialChar(name)) return this.refuse(Language.p537);
    const { price } = this;
    // Whoever can't pay ends here, before the text check, and keeps what he typed.
    if (price && !ItemUtils.checkAndShowConsumeEnoughWithLog([price], event, ChangeNameView.NAME)) return;
    const { result, msg } = await InputMgr.msgSecCheck(name);
    // A second tap may have come while the first was looked at.
    if (this.isShut) return;
    if (!result) return this.refuse(Language.p536);
    const send = () => {
      BeMgr.it.bindCode(event.target, CmdCode.PlayerRename);
      // Sends `msg`, the text as the check returned it, and not `name`.
      PlayerProxy.re.playerRename(GlobalData.player.nickname, msg);
    };
    const prefix = guildPrefix();
    // Two characters are compared, so the prefix has to be two long: for 星光, 星光雨 is sent at once
    // and 春风 asks first.
    if (prefix && msg.slice(0, 2) !== prefix) UIHelper.showConfirmView(Language.zz104, send);
    else send();
  }

  private refuse(text: string) {
    UIHelper.showTips(text);
    this.ui.input.text = GlobalData.player.nickname;
  }
}
