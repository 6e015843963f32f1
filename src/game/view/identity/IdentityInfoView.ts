/*
 * Shows the player in his room above a row of tabs, each of which brings up one of three pages.
 * Texts come from `GlobalData` and `PlayerProxy`, while the clothes and the soulmate's part of the
 * room come with the reply to `askServer`. Notifications keep it current: most just redraw the
 * texts, some dress the model again, and a rename asks the server once more. The tab's `kind`
 * alone decides which page is visible.
 */
import { CmdCode, net } from '@gen/net';
import { IdentityInfoMainUI } from '@gen/ui/Identity/IdentityInfoMainUI';
import { CGuideUid, eCURRENCY_INITIAL_TYPE, eOpenRefId, RPPath } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { PlayerProxy } from '@/data/PlayerProxy';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BaseUIScript } from '@/qj/window/BaseUIScript';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IdentityPreView } from './IdentityPreView';
import type { IdentityTab } from './item/IdentityTabItem';
import { MansionRenameView } from './MansionRenameView';
import { IdentityPersonalityScript } from './script/IdentityPersonalityScript';
import { IdentityPlayerScript } from './script/IdentityPlayerScript';
import { IdentityTitleScript } from './script/IdentityTitleScript';

const { designation, avatar, avatarFrame, chatBubble } = net.CmdPlayerPersonalityType;

/**
 * The first tab has no `kind`, and that is how `showPage` knows the player's own page. The list is
 * built at each call, so the names are read from `Language` when the view opens.
 */
const tabs = (): IdentityTab[] => [
  { name: Language.p677, badge: RPPath.Change_Personality },
  { name: Language.w42, kind: designation, badge: RPPath.Change_Title },
  { name: Language.x193, kind: avatar, badge: RPPath.Change_Avatar },
  { name: Language.x194, kind: avatarFrame, badge: RPPath.Change_AvatarFrame },
  { name: Language.x195, kind: chatBubble, badge: RPPath.Change_ChatBubble },
];

/** The player's own page: himself in his room, and all that others see of him. */
export class IdentityInfoView extends BaseMediator<IdentityInfoMainUI> {
  static readonly NAME = 'IdentityInfoView';
  static readonly fnId = eOpenRefId.player;

  init() {
    this.setViewComponent(new IdentityInfoMainUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid86, () => this.ui.btnIdentityUp);
  }

  override listNotificationInterests() {
    return [
      CmdCode.PlayerBc,
      CmdCode.PlayerRename,
      CmdCode.ChangePlayerPersonality,
      CmdCode.DesignationChangeBc,
      CmdCode.PlayerMansionInfo,
      CmdCode.PlayerMansionSave,
      NotifyName.DRESS_CLOTHES_CHANGED,
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      // The reply to `askServer` lands here. It fills the texts, the room and the clothes in one
      // go; without a `soulmateInfo` nothing is hung.
      case CmdCode.PlayerMansionInfo: {
        const { clothingInfo, soulmateInfo } = notification.getBody<net.CmdPlayerMansionInfoRspMsg>();
        this.drawIdentity();
        if (soulmateInfo) this.ui.boxRoom.hang(soulmateInfo);
        return this.dress(clothingInfo.look.clothingRefId);
      }
      case NotifyName.DRESS_CLOTHES_CHANGED:
        return this.dress(notification.getBody<number[]>());
      // His home bears his name.
      case CmdCode.PlayerRename:
        // Nothing is drawn yet: the answer arrives as `PlayerMansionInfo` and is handled by the
        // case above.
        return PlayerProxy.re.requestPlayerMansionInfo();
      // Broadcasts, changed titles and a saved mansion touch only the texts and the title picture,
      // so the model is left alone.
      default:
        this.drawIdentity();
    }
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop, ui.boxMid];
    ui.viewDiamond.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    ui.boxRoom.show(GlobalData.player.playerId);
    UIHelper.bindClick(ui.btnIdentityUp, event => {
      // The preview opens only if the check lets it; the event goes along for the check's own use.
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.industryLevel, event)) this.openPreview(event.target);
    });
    ui.btnMake.onClick(({ target }) => {
      BeMgr.it.bindView('DressMainView', BeTransVO.create(target));
      DressUtil.openDressMainView(IdentityInfoView.NAME);
    });
    bindView(ui.boxMansion, MansionRenameView);
    // Draws at once from what is already known; the server's reply draws the same fields again.
    this.drawIdentity();
    BaseUIScript.regScriptFlush(ui.uiPlayer, IdentityPlayerScript);
    BaseUIScript.regScriptFlush(ui.uiTitle, IdentityTitleScript);
    this.fillTabs();
    const path = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), RPPath.Change_Identity);
    RPMgr.setNode(ui.btnIdentityUp, path);
  }

  override askServer() {
    PlayerProxy.re.requestPlayerMansionInfo();
  }

  private openPreview(target: UIComponent) {
    BeMgr.it.bindView(IdentityPreView.NAME, BeTransVO.create(target));
    ViewMgr.it.push(IdentityPreView);
  }

  private drawIdentity() {
    const { ui } = this;
    const { identityRefId, titleId } = GlobalData.player;
    // An identity that is not in the table leaves the label empty instead of failing.
    ui.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
    ui.imgTitle.setData(titleId);
    ui.lbMansion.text = PlayerProxy.re.mansionName;
    // A title id of 0 or less means that none is worn, and the picture for that case is shown
    // instead.
    ui.imgNoTitle.visible = titleId <= 0;
  }

  /**
   * Used for the server's reply as well as for a change of clothes, so both take the same path to
   * the model and its background.
   */
  private dress(clothes: number[]) {
    const { boxFemale } = this.ui.boxRoom;
    DressHelper.putModelWithClothes(boxFemale, clothes, () => {
      // The callback may come after the view was closed, hence the question first. The index of
      // `boxMid` is read only then, so that it fits the children as they are at that moment.
      if (!this.isShut) this.setFemaleBg(clothes, this.ui.getChildIndex(this.ui.boxMid));
    });
  }

  private fillTabs() {
    const { listTab } = this.ui;
    listTab.renderHandler = (cell, index, tab) => {
      cell.setData(tab);
      // Cells are drawn anew by the list, so each has to be told again whether it is the chosen
      // one.
      cell.select(index === listTab.selectedIndex);
    };
    listTab.onSelect = (_, tab) => this.showPage(tab);
    listTab.selectedIndex = 0;
    listTab.array = tabs();
    // The first page is shown by hand, so that the right one is visible without waiting for a tap.
    this.showPage(listTab.array[0]!);
  }

  /**
   * Exactly one of the three pages is left visible: no kind shows `uiPlayer`, `designation` shows
   * `uiTitle`, and avatar, frame and chat bubble share `uiPersonality`.
   */
  private showPage({ kind }: IdentityTab) {
    const { uiPlayer, uiTitle, uiPersonality } = this.ui;
    // Reports that this kind was looked at; the first tab has none and sends nothing.
    if (kind) PlayerProxy.re.requestClickNewPlayerPersonality(kind);
    const isWorn = !!kind && kind !== designation;
    if (isWorn) {
      const page = BaseUIScript.regScript(uiPersonality, IdentityPersonalityScript);
      // The page is shared by three tabs, so it must be filled for the new kind and set back to
      // its start each time. Otherwise it would still show the tab before.
      page.flush(kind);
      page.resetPoint();
    }
    uiPlayer.visible = !kind;
    uiTitle.visible = kind === designation;
    uiPersonality.visible = isWorn;
  }
}
