/*
 * Shows the card of one player and the ways to deal with him. prepare fetches his description, and
 * load, onInitUI and draw all read it, so it must be there before them. onInitUI fills in what is
 * set once, such as room, clothes and name, while draw renews the figures and the friendship. A
 * notice may bring a newer description, and in either case it leads to a redraw.
 */
import { CmdCode, net } from '@gen/net';
import { OtherPlayerDescDialogUI } from '@gen/ui/friend/OtherPlayerDescDialogUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PlayerProxy } from '@/data/PlayerProxy';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { visitHome } from '@/game/view/home/visitHome';
import { IndustryViewOthers } from '@/game/view/industry/IndustryViewOthers';
import { ItemFlowerUseDialog } from '@/game/view/item/ItemFlowerUseDialog';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FriendMakeMoneyDialog } from './FriendMakeMoneyDialog';
import { FriendProxy } from './FriendProxy';
import { FriendOpera } from './friendRules';

const { avatarFrame, chatBubble, designation } = net.CmdPlayerPersonalityType;

/** What the bubble needs around its words, and for its tail below. */
const AROUND_SPEECH = 38;
/**
 * Taken off before the words are centred, so that they sit in the middle of the bubble's body and
 * not of the whole picture.
 */
const TAIL = 18;

/** Another player at home: who he is, and what one can do for him. */
export class OtherPlayerDescDialog extends BaseMediator<OtherPlayerDescDialogUI, number> {
  static readonly NAME = 'OtherPlayerDescDialog';

  /**
   * Empty until prepare is done, which the assertion hides from the compiler. Later only a
   * description of the same player replaces it.
   */
  private player!: net.CmdPlayerDescVO;

  override async prepare() {
    this.player = await FriendProxy.re.requestPlayer(this.getArgs());
  }

  init() {
    this.setViewComponent(new OtherPlayerDescDialogUI());
  }

  override async load() {
    // Which pictures are needed depends on the clothes he wears, so they can be named only once
    // the player is known, and before the base class loads.
    this._pictures = await modelPictures(this.player.look.clothingRefId);
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.FriendList, CmdCode.OtherPlayerInfo];
  }

  /** Whoever gets flowers has more charm. */
  override handleNotification(notification: Notification) {
    // The body can belong to either code, hence the Partial. An info about somebody else is passed
    // over, so a request made elsewhere can't swap the player on this card.
    const { info } = notification.getBody<Partial<net.CmdOtherPlayerInfoRspMsg>>();
    if (info?.playerId === this.getArgs()) this.player = info;
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const { player } = this;
    const { playerId, nickname } = player;
    this.fitItemsTopHeight = [ui.btnClose, ui.btnRemove, ui.title, ui.imgSpeech];
    ui.room.show(playerId);
    // Not everybody has a soulmate, and without one nothing is hung up.
    if (player.soulmateInfo) ui.room.hang(player.soulmateInfo);
    DressHelper.putModelWithClothes(ui.room.boxFemale, player.look.clothingRefId);
    // Finds the id of what he wears of one kind; the title above and the rows of the list share
    // it.
    const wornId = (kind: net.CmdPlayerPersonalityType) =>
      PlayerProxy.re.getPersonalityId(player.playerPersonality, kind);
    ui.title.setData(wornId(designation));
    ui.listWorn.array = [
      [Language.x194, wornId(avatarFrame)],
      [Language.x195, wornId(chatBubble)],
      [Language.w42, wornId(designation)],
    ];
    ui.head.setData(player.playerPersonality, player.vipLevel);
    ui.lbName.text = nickname;
    ui.lbMansion.text = player.mansionName;
    // An empty declaration falls back to the default as well, which ?? would not do.
    this.speak(player.declaration || GameUtil.getConstantRefValue('DEFAULT_AUTOGRAPH'));
    const isMe = playerId === GlobalData.player.playerId;
    // Nobody befriends, visits or gives flowers to himself. btnRemove is left out here because
    // draw decides on it, and the income can be opened on one's own card too.
    for (const button of [ui.btnFriend, ui.btnFlower, ui.btnVisit, ui.btnHome]) button.visible = !isMe;
    showLock(ui.btnFriend, eOpenRefId.friend, 'btn-green');
    ui.btnFriend.onClick(event => this.meet(event));
    ui.btnRemove.onClick(event => this.remove(event));
    bindView(ui.btnFlower, ItemFlowerUseDialog, (): [number, string] => [playerId, nickname]);
    bindView(ui.boxIncome, FriendMakeMoneyDialog, () => playerId);
    bindView(ui.btnVisit, IndustryViewOthers, () => playerId);
    UIHelper.bindClick(ui.btnHome, ({ target }) => visitHome(playerId, target));
  }

  /** The bubble is as high as what he has to say. */
  private speak(text: string) {
    const { imgSpeech, lbDeclaration } = this.ui;
    lbDeclaration.text = text;
    // The text must be set before its height is read. In a bubble 60 high, words of 40 need 78 and
    // make it grow, while words of 10 need 48 and leave it at 60.
    imgSpeech.height = Math.max(lbDeclaration.height + AROUND_SPEECH, imgSpeech.height);
    // For the same two cases this gives (78 - 18 - 40) / 2 = 10 and (60 - 18 - 10) / 2 = 16.
    lbDeclaration.y = (imgSpeech.height - TAIL - lbDeclaration.height) / 2;
  }

  override draw() {
    const { ui, player } = this;
    // An identity without an entry in the table leaves the name blank and does not stop the
    // drawing.
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId)?.name ?? '';
    ui.lbLevel.text = `${player.level}级　${identity}`;
    ui.lbGuild.text = player.guildName || Language.p422;
    ui.lbIncome.text = MathUtil.brief(player.makeMoneySpeed * 60);
    ui.lbCharm.text = MathUtil.brief(player.charm);
    ui.lbPower.text = MathUtil.brief(player.power);
    // Asked of the proxy at each draw and not kept, so the buttons follow as soon as a FriendList
    // notice comes in. The label has to agree with the branch that meet takes.
    const isFriend = !!FriendProxy.re.getFriendInfo(this.getArgs());
    ui.btnRemove.visible = isFriend;
    ui.btnFriend.label = isFriend ? '私聊' : '加好友';
  }

  private meet(event: ClickEvent) {
    if (!OpenMgr.it.checkTipsOpen(eOpenRefId.friend, event)) return;
    const playerId = this.getArgs();
    // One button does two things: a friend is taken to the chat, and anybody else is sent a
    // request. The friendship is looked up at the click, so it does not hang on what was last
    // drawn.
    if (FriendProxy.re.getFriendInfo(playerId)) return GetWayMgr.it.pushMediatorOfId(eGetWayType.Chat, { playerId });
    BeMgr.it.bindCode(event.target, CmdCode.FriendApply);
    // Nothing waits for this here; the proxy shows the tip when the reply comes.
    FriendProxy.re.sendFriendApply(playerId);
  }

  private remove({ target }: ClickEvent) {
    // The request leaves only from the callback of the confirmation. Its reply takes the friend
    // out of the list and sends FriendList, whereupon draw hides this button again.
    UIHelper.showConfirmView(Language.languageFriend.friendConfirmDelete, () => {
      BeMgr.it.bindCode(target, CmdCode.FriendOpera);
      FriendProxy.re.sendFriendOpera(FriendOpera.remove, [this.getArgs()]);
    });
  }
}
