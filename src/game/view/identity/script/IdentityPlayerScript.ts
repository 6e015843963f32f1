/*
 * Fills the card on the player's own page: name, guild, level, renown, charm and declaration.
 * onRegister builds the view and ties the buttons to their windows, so it has to run before flush,
 * which reads the player's state again and rewrites the fields. The notifications it listens to
 * end in that same full flush, so a field with a new source also needs its command code among the
 * interests.
 */
import { CmdCode } from '@gen/net';
import { IdentityPlayerInfoUI } from '@gen/ui/Identity/IdentityPlayerInfoUI';
import { eGetWayType, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, RPPath } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { BuildingStarNewProxy } from '@/game/view/buildingNewStar/BuildingStarNewProxy';
import { bindView } from '@/game/view/common/bindView';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendFlowerView } from '@/game/view/friend/FriendFlowerView';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { openRename } from '@/game/view/mainCity/openRename';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { SetUpView } from '@/game/view/setUp/SetUpView';
import { GameMgr } from '@/login/GameMgr';
import type { Box } from '@/qj/engine';
import { ERPIconType, eRpSkinType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { SMediator } from '@/qj/window/SMediator';
import { IdentityDeclarationDialog } from '../IdentityDeclarationDialog';
import { IdentityInteractInfoDialog } from '../IdentityInteractInfoDialog';
import { IdentitySeeDialog } from '../IdentitySeeDialog';

/**
 * Joins the function's prefix and the further segments with slashes; without segments it gives the
 * prefix alone.
 */
const badgeOf = (fnId: number, ...path: (string | number)[]) => [RPPathMgr.prePath(fnId), ...path].join('/');

/**
 * Undefined both for a player without a guild and while the guild data is not there yet, so
 * callers treat the two alike.
 */
const ownGuild = () => (GlobalData.player.guildId > 0 ? GuildProxy.re.guildInfoData?.baseInfo : undefined);

/** The player's card: what he is called, how far he has come, what he says. */
export class IdentityPlayerScript extends SMediator<Box> {
  static readonly NAME = 'IdentityPlayerScript';

  private ui!: IdentityPlayerInfoUI;

  override listNotificationInterests() {
    return [
      CmdCode.PlayerBc,
      CmdCode.PlayerRename,
      CmdCode.ChangePlayerPersonality,
      CmdCode.ChangeFigure,
      CmdCode.PlayerModifyDeclaration,
      CmdCode.GuildInfo,
      CmdCode.GuildChangeBaseInfoBc,
      CmdCode.ItemBc,
    ];
  }

  override handleNotification() {
    this.flush();
  }

  override onRegister() {
    const ui = this.owner.addChild(new IdentityPlayerInfoUI());
    this.ui = ui;
    bindView(ui.imgCharming, FriendFlowerView);
    bindView(ui.btnInteraction, IdentityInteractInfoDialog);
    bindView(ui.boxSetup, SetUpView);
    UIHelper.bindClick(ui.boxRename, openRename);
    bindView(ui.btnLvDesc, IdentitySeeDialog);
    bindView(ui.boxPersonality, IdentityDeclarationDialog);
    ui.btnAddExp.onClick(() => UIHelper.showItemGetWay(new ItemVO(Item.RENOWN, ItemUtils.getResItemNum(Item.RENOWN))));
    ui.btnChange.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Change, event));
    // Read at the tap, so after a rename the name copied is the one on display.
    ui.labName.onClick(() => copy(ui.labName.text));
    ui.labPlayerId.onClick(() => copy(ui.labPlayerId.text));
    ui.labGuild.onClick(() => {
      // Taken from the guild data and not from the label, which holds underline markup or the text
      // for having no guild.
      const guild = ownGuild();
      if (guild) copy(guild.name);
    });
    RPMgr.setNode(ui.boxSetup, NoticeProxy.badge);
    RPMgr.setNode(ui.btnChange, badgeOf(eOpenRefId.change));
    const flowers = badgeOf(eOpenRefId.player, RPPath.Friend_Send_Flowers);
    // Has to come before setNode on the same path, or it would take away the node just set.
    RPMgr.removeNode(flowers);
    RPMgr.setNode(ui.imgCharming, flowers, ERPIconType.NewIcon, { skinType: eRpSkinType.newType });
  }

  override flush() {
    const { ui } = this;
    const { playerPersonality, vipLevel, nickname, playerId, level, declaration } = GlobalData.player;
    const { targetRenown } = PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!;
    const renown = ItemUtils.getResItemNum(Item.RENOWN);
    ui.viewHead.setData(playerPersonality, vipLevel);
    ui.labName.text = nickname;
    const starLevel = BuildingStarNewProxy.re.getBuildingNewStarMainVO()?.popularityLevel ?? 0;
    // Needs both the open function and a star level above 0; a missing main VO counts as 0. The
    // width of the guild label follows from this, 134 beside the visible plate and 300 without it,
    // so visibility must be set first.
    ui.viewBs.visible = FuncOpenProxy.re.isOpen(eOpenRefId.BuildingStar) && starLevel > 0;
    ui.viewBs.setData();
    ui.labGuild.maxWidth = ui.viewBs.visible ? 134 : 300;
    ui.labPlayerId.text = `${playerId}`;
    const guild = ownGuild();
    ui.labGuild.innerHTML = guild ? `<u>${guild.name}</u>` : Language.p422;
    ui.lbLv.text = `${level}级`;
    // A share of the level's target: 300 renown of 1200 gives 0.25.
    ui.lvProgress.value = renown / targetRenown;
    ui.lbProgress.text = MathUtil.briefOf(renown, targetRenown);
    // An empty declaration falls through to the default constant, and a missing constant to an
    // empty text, so the label does not get undefined.
    ui.labAutograph.text = declaration || ConstantRefMgr.it.getConstantRefById('DEFAULT_AUTOGRAPH')?.value || '';
    ui.lbCharm1.text = MathUtil.brief(ItemUtils.getResItemNum(Item.Charming));
  }
}

async function copy(text: string) {
  // The tip waits for the clipboard's answer and is left out when the copy reports failure.
  if (await GameMgr.it.copyText2Clipboard(text)) UIHelper.showTips('已复制');
}
