/*
 * Lists the meet cards in tabs, one for all and one for each soulmate, and shows the chosen card
 * with its sheet beside them. The state of its own is chosenId; ownership, levels and flags are
 * read anew from SoulmateProxy. A change of tab or a tap on an owned card runs draw, which first
 * settles the choice and then hands fresh arguments to the open page. Tab indexes double as
 * soulmate refIds, so tabs, cards and links depend on the same numbering.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateCardRef } from '@gen/refs';
import { SoulmateMeetCardDialogUI } from '@gen/ui/soulmateMeet/SoulmateMeetCardDialogUI';
import { eOpenRefId, eSystemType, eGetWayType as Way } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { HONEY_CLUBS } from '@/game/view/soulmateHoney/honeyClubs';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { isWholeCard } from './cardRules';
import { FILM } from './cardScenes';
import { SoulmateCardPreViewDialog } from './SoulmateCardPreViewDialog';
import { SoulmateMeetCardShopDialog } from './SoulmateMeetCardShopDialog';
import { SoulPreViewVO } from './SoulPreViewVO';
import { canGoOn, RPMeetPath } from './soulmateMeetCtrl';
import { SoulmateMeetSubView3 } from './sub/SoulmateMeetSubView3';

const ALL = 0;
const GIVEN_NAME = 2;
const ALBUM = 2;
/**
 * Cards on one page of the album, used to find the page where the chosen card lies.
 */
const A_PAGE = 4;

/** The album of meet cards: the chosen one, and its scenes. Opened for one soulmate, it begins with his. */
export class SoulmateMeetCardDialog extends BaseTabMediator<SoulmateMeetCardDialogUI, number | undefined> {
  static readonly NAME = 'SoulmateMeetCardDialog';
  static readonly fnId = eOpenRefId.soulmateCard;

  /**
   * 0 means that no card is chosen, as on a tab where the player owns nothing.
   */
  private chosenId = 0;

  init() {
    this.setViewComponent(new SoulmateMeetCardDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.SoulmateCardUnlockBc,
      CmdCode.SoulmateCardLevelUnlock,
      CmdCode.SoulmateCardLevelUp,
      CmdCode.SoulmateCardLevelReward,
      CmdCode.SoulmateCardColorEgg,
    ];
  }

  /**
   * The tab for all comes first, at index 0. Those after it follow the reference table, and
   * cardsOf takes their index for a soulmate's refId, so the table has to run 1, 2, 3 and so on.
   */
  override addTabItems() {
    this.tab.addItem('全部');
    // Keeps the last two characters: a name of three loses its first, a name of two stays whole.
    for (const { name } of SoulmateRefMgr.it.getAllRefs()) this.tab.addItem(name.slice(-GIVEN_NAME));
  }

  override getSubNameList() {
    return this.tab.items.map(() => SoulmateMeetSubView3);
  }

  override getSubArgs(index: number) {
    return {
      cards: this.cardsOf(index),
      // Looks at chosenId when asked, so a page can ask again after a new choice without new
      // arguments.
      isChosen: ({ refId }: SoulmateCardRef) => refId === this.chosenId,
      choose: (card: SoulmateCardRef) => this.choose(card),
    };
  }

  /**
   * The soulmate's refId from the arguments serves as the tab index as it stands.
   */
  protected override wantedTab() {
    return this.getArgs();
  }

  /** Those that the player owns first. */
  private cardsOf(index: number) {
    const cards = index === ALL ? SoulmateCardRefMgr.it.getRefs() : SoulmateCardRefMgr.it.getCardRefsOf(index);
    // Owned gives 0 and missing gives 1. The sort is stable, so both groups keep their order: of
    // A, B, C, D with B and D owned, the result is B, D, A, C.
    const isMissing = ({ refId }: SoulmateCardRef) => Number(!SoulmateProxy.re.cards.get(refId));
    return cards.toSorted((a, b) => isMissing(a) - isMissing(b));
  }

  private get chosen() {
    return SoulmateProxy.re.cards.get(this.chosenId);
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.soulmateCard;
    ui.viewFilm.dataSource = FILM;
    ui.boxTap.onClick(() => ViewMgr.it.push(SoulmateCardPreViewDialog, new SoulPreViewVO(this.chosenId)));
    UIHelper.bindClick(ui.btnEgg, event => this.switchEgg(event));
    const whose = () => SoulmateCardRefMgr.it.getCardRefById(this.chosenId)?.soulmateRefId;
    // On the tab for all the index is 0, so the soulmate of the chosen card is taken instead. With
    // no card chosen either, the shop gets undefined and picks for itself.
    bindView(ui.btnShop, SoulmateMeetCardShopDialog, () => this.tab.selectedIndex || whose());
    // Lined up with the tabs: the general way at index 0, then the clubs. HONEY_CLUBS has to keep
    // the order of the soulmates.
    const honeyClubs = [Way.mihui_LY, ...HONEY_CLUBS];
    ui.btnHoney.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(honeyClubs[this.tab.selectedIndex]!, event));
    RPMgr.setNode(ui.btnShop, RPMeetPath.shops);
    super.onInitUI();
  }

  override onTabChanged() {
    // Has to come first, since it may choose another card, and the page is looked up for that one.
    this.draw();
    const place = this.cardsOf(this.tab.selectedIndex).findIndex(({ refId }) => refId === this.chosenId);
    // Pages count from 0: the card at place 5 is on page 1, as 5 / 4 is rounded down. When nothing
    // is chosen the place is -1, and the album isn't turned.
    if (place >= 0) EventCenter.eventAll(NotifyName.SOULMATE_MEET_CHANGE_PAPER, [ALBUM, Math.floor(place / A_PAGE)]);
  }

  /** Unless the player has chosen one of this page: the card that waits for him, or the first one. */
  private chooseFirst() {
    const cards = this.cardsOf(this.tab.selectedIndex);
    const owned = cards.flatMap(({ refId }) => SoulmateProxy.re.cards.get(refId) ?? []);
    // Keeps the choice through redraws and changes of tab, as long as the card is among the owned
    // ones listed here.
    if (owned.some(({ cardRef }) => cardRef.refId === this.chosenId)) return;
    this.chosenId = (owned.find(canGoOn) ?? owned[0])?.cardRef.refId ?? 0;
  }

  private choose({ refId }: SoulmateCardRef) {
    // A card that isn't owned can be looked at but not chosen, so chosenId stays as it was.
    if (!SoulmateProxy.re.cards.get(refId)) {
      return ViewMgr.it.push(SoulmateCardPreViewDialog, new SoulPreViewVO(refId));
    }
    this.chosenId = refId;
    this.draw();
    this.ui.viewCard.gleam();
  }

  override draw() {
    // Before anything is read, because the getter for the chosen card depends on it.
    this.chooseFirst();
    const { ui, chosen } = this;
    const all = this.cardsOf(this.tab.selectedIndex);
    const count = all.filter(({ refId }) => SoulmateProxy.re.cards.get(refId)).length;
    ui.lbCount.text = `相册 ${count}/${all.length}`;
    ui.boxNobody.visible = ui.imgNone.visible = ui.imgNoneLock.visible = !chosen;
    ui.viewCard.visible = ui.boxTap.visible = ui.boxSheet.visible = !!chosen;
    this.drawPage();
    ui.btnEgg.visible = !!chosen && isWholeCard(this.chosenId, chosen.data.level);
    // The parts for a card are hidden by now, and there is no data to fill them with.
    if (!chosen) return;
    ui.viewCard.setData(this.chosenId, chosen.data.colorEggFlag, chosen.data.level);
    ui.boxSheet.show(chosen);
  }

  /**
   * Cards may have come or changed places since the page was opened, so it gets new arguments
   * before it is told to draw again. A page that isn't open is left alone.
   */
  private drawPage() {
    const index = this.tab.selectedIndex;
    const page = this.getSubMediator<SoulmateMeetSubView3>(index);
    if (!page?.isOpen) return;
    page._args = this.getSubArgs(index);
    page.onReopen();
  }

  private async switchEgg({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.SoulmateCardColorEgg);
    // Asks for the opposite of the present flag. The stored one changes when the reply comes.
    await SoulmateProxy.re.cards.sendSoulmateCardColorEgg(this.chosenId, !this.chosen!.data.colorEggFlag);
    // The player may have closed the album during the wait.
    if (this.isOpen) this.ui.viewCard.gleam();
  }
}
