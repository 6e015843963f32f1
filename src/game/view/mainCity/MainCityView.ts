/*
 * Shows the city: the player's name, level and income, the entry icons, the carousel, and a bar
 * that leads to features and to the other pages. `drawPlayer` fills in the player and calls
 * `drawEntries` when the level text changes; that redraws icons and bar and then has `celebrate`
 * run. Notifications lead to one of these two. `celebrate` compares what shows now with `known`,
 * opens a window for what is new, and `placeOf` tells that window where each icon belongs. The
 * first look only fills `known`.
 */
import { CmdCode, net } from '@gen/net';
import { MainCityViewUI } from '@gen/ui/mainCity/MainCityViewUI';
import { CGuideUid, eGetWayType, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { LogEventConst } from '@/data/LogEventConst';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { mentionOfflineIncome } from '@/game/view/building/offlineIncome';
import { cityBadge } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInCity, openView } from '@/game/view/common/openView';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { AccountManager } from '@/login/AccountManager';
import type { UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { loadBarScreens } from './barScreens';
import { CityPage } from './CityPage';
import { BAR_ENTRIES, CELEBRATION, CHAT, type CityEntry, DRAWER_ENTRIES, MORE, TOP_ENTRIES } from './cityEntries';
import { CITY_PAGES } from './cityPages';
import { openPlaces, type Place } from './cityPlaces';
import { FunctionOpenedView, type Sight } from './FunctionOpenedView';
import { CURRENCIES, FIRST_ATLASES, firstPictures } from './firstSight';
import { MainCityAutoFightWidget } from './item/MainCityAutoFightWidget';
import { MainCityStageWidget } from './item/MainCityStageWidget';
import { MainCityTabItem } from './item/MainCityTabItem';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';
import { MainCityRollingProxy } from './MainCityRollingProxy';

const shown = (entries: CityEntry[]) => MainCityIconCustomChecker.it.shown(entries);

/** The player's city, where everything begins and everybody comes back to. */
export class MainCityView extends BaseTabMediator<MainCityViewUI, { tabIndex: number } | undefined> {
  static readonly NAME = LogEventConst.MAIN_CITY_VIEW;

  /** The entries that he has seen here; nothing before the first look. */
  private known?: Set<Sight>;

  init() {
    // The first street shall be there at once, with its entries and whose it is.
    this._atlasNames = FIRST_ATLASES;
    const { avatar } = net.CmdPlayerPersonalityType;
    const head = GlobalData.player.playerPersonality.find(({ type }) => type === avatar);
    const { plotSkin, rollingList } = MainCityRollingProxy.re;
    this._pictures = [...firstPictures(), plotSkin];
    // The list is sorted by what ends first, and the carousel starts with its first page, so one
    // picture is enough.
    if (rollingList[0]) this._pictures.push(rollingList[0].picture('thumb'));
    if (head) this._pictures.push(PathUtil.getHeadImgUrl(head.refId));
    this.setViewComponent(new MainCityViewUI());
  }

  override collectGuideNode() {
    const { ui, tab } = this;
    // On the page itself the lesson goes on with what stands there.
    const wayTo = (page: CityPage) => () => (tab.selectedIndex === page ? undefined : tab.items[page]);
    this.setGuideUI(CGuideUid.uid101, wayTo(CityPage.street));
    this.setGuideUI(CGuideUid.uid111, wayTo(CityPage.home));
    // Whoever has taken his reward already is not sent for it.
    this.setGuideUI(CGuideUid.uid2, () => (TaskProxy.re.isMainTaskDone ? ui.boxTask.btnGo : undefined));
    this.setGuideUI(CGuideUid.uid6, () => ui.marketing);
    this.setGuideUI(CGuideUid.uid121, () => ui.boxPackets);
    // Whoever is in a guild already finds none to join.
    this.setGuideUI(CGuideUid.uid141, () => (GlobalData.player.guildId ? undefined : ui.boxBar.find('商会')));
    this.setGuideUI(CGuideUid.uid151, () => ui.boxBar.find('伙伴'));
  }

  /** Who is on another page is led back first to what the city itself has. */
  override getGuideUI(uid: number) {
    const node = super.getGuideUI(uid);
    const page = this.tab.selectedIndex;
    // The city is page 0 and needs no way back, nor does a node that can be seen from here, such
    // as a tab.
    if (!page || node?.displayed) return node;
    // The node may belong to this view or to the city's own page. If neither knows it, the player
    // isn't led away from where he is.
    const isInCity = !!node || !!this.getSubMediator(CityPage.city)?.getGuideUI(uid);
    const away = this.getSubMediator(page)?.ui as { btnClose?: UIComponent } | undefined;
    return isInCity ? away?.btnClose : undefined;
  }

  override getSubNameList() {
    // The index in this list is also the tab index, so `CITY_PAGES` must keep the order of
    // `CityPage`.
    return CITY_PAGES.map(({ page }) => page);
  }

  /** The back button of each page leads to the city. */
  override onBtnClose() {
    this.tab.selectedIndex = CityPage.city;
  }

  override leavePage() {
    // Asked before `onBtnClose`, which sets the index back to the city.
    const isAway = this.tab.selectedIndex !== CityPage.city;
    this.onBtnClose();
    return isAway;
  }

  override listNotificationInterests() {
    return [
      CmdCode.PlayerBc,
      CmdCode.PlayerRename,
      CmdCode.ChangeFigure,
      CmdCode.FuncOpenBc,
      NotifyName.MAIN_CITY_UPDATE_ICON,
      QJNotifyName.SEND_BE_OPEN_CMD,
      QJNotifyName.RENEW,
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.PlayerBc:
      case CmdCode.PlayerRename:
      case CmdCode.ChangeFigure:
        // What is missed while the city is hidden is made up for below, on the way back.
        if (this.ui.displayed) this.drawPlayer();
        return;
      // Back from wherever something may have changed.
      case QJNotifyName.SEND_BE_OPEN_CMD:
        // Goes on only when the event isn't an opening and the city is the topmost view.
        if (notification.getBody<{ isOpen: boolean }>().isOpen || ViewMgr.it.views.at(-1) !== this) return;
        this.drawPlayer();
        mentionOfflineIncome();
        return;
      default:
        this.drawEntries();
    }
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, CURRENCIES);
    // The diamonds may stand in any of the three places, so they are found by their `dataSource`.
    // `CURRENCIES` has to contain them.
    const diamonds = [ui.viewRes, ui.viewRes1, ui.viewRes2].find(({ dataSource }) => dataSource === Item.DIAMONDS)!;
    RPMgr.setNode(diamonds, cityBadge(eOpenRefId.diamondsRecharge));
    const income = ui.lbIncome.getComponent(NumberRollScript)!;
    income.format = value => `每分赚 ${MathUtil.brief(value)}`;
    // The first income then rolls up from 0.
    income.jumpTo(0);
    for (const node of [ui.head, ui.boxName]) {
      UIHelper.bindClick(node, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.PLAYER_INFO_VIEW, event));
    }
    RPMgr.setNode(ui.head, cityBadge(eOpenRefId.player));
    UIHelper.bindClick(ui.boxIncome, event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.EARNINGS, event));
    UIHelper.bindClick(ui.marketing, event => CELEBRATION.open(event));
    // Outside production a tester's tap on the level opens the gm window, whose code is loaded
    // only at that tap.
    if (import.meta.env.MODE !== 'production' && AccountManager.ins().isTester) {
      UIHelper.bindClick(ui.boxLevel, () => openView(async () => (await import('@/game/view/gm/GmView')).GmView));
    }
    super.onInitUI();
    // This leads to `drawBar`, which needs a tab item for each page, so the tabs have to be there
    // before.
    this.drawPlayer();
    loadBarScreens(ui);
  }

  /** The city goes on; at most the street changes. */
  override onReopen() {
    // Without a `tabIndex` the player stays on the page where he was.
    this.tab.selectedIndex = this.getArgs()?.tabIndex ?? this.tab.selectedIndex;
  }

  override addTabItems() {
    // One item for each page in the same order: `drawBar` and `placeOf` find an item by its index
    // in `CITY_PAGES`.
    for (const { icon, label, badge } of CITY_PAGES) {
      const item = this.tab.addChild(new MainCityTabItem(icon, label));
      if (badge) RPMgr.setNode(item.iconImage, badge());
    }
  }

  override onTabChanged(_page: unknown, index: number) {
    const { boxTop, boxLow, boxTask } = this.ui;
    // The top and the low box go away on other pages; the task box is not hidden here, only told
    // where it is.
    boxTop.visible = boxLow.visible = boxTask.isInCity = index === CityPage.city;
  }

  private drawPlayer() {
    const { ui } = this;
    const { nickname, level, vipLevel, playerPersonality } = GlobalData.player;
    ui.head.setData(playerPersonality);
    const levelText = `${level}级`;
    // Entries depend on the level, so a new one redraws them. The comparison has to come before
    // the label gets the new text.
    if (ui.lbLevel.text !== levelText) this.drawEntries();
    ui.lbLevel.text = levelText;
    ui.lbName.text = nickname;
    // The name is kept shorter where the VIP mark needs room.
    ui.lbName.maxWidth = vipLevel ? 128 : 216;
    ui.boxVip.visible = vipLevel > 0;
    ui.lbVip.text = StringUtil.format(Language.hx11, vipLevel);
    ui.timer.onceSeen(this.showIncome);
  }

  /** To work it out takes a phone as long as a screen: the city is to be seen first. */
  private readonly showIncome = () => {
    this.ui.lbIncome.getComponent(NumberRollScript)!.rollTo(BuildingUtil.getCityIncome());
  };

  private drawEntries() {
    const { ui } = this;
    ui.boxEntries.show(TOP_ENTRIES);
    ui.boxChat.show([CHAT]);
    ui.marketing.visible = shown([CELEBRATION]).length > 0;
    ui.boxRolling.update();
    ui.boxGuests.look();
    this.drawBar();
    // All that comes with a level is one piece of news.
    ui.timer.once(0, this.celebrate);
  }

  /** The features, then the pages, share the width of the bar. */
  private drawBar() {
    const { boxBar, tab } = this.ui;
    // Walks a copy, since destroying a child can change the list itself.
    for (const child of [...boxBar.children]) child.destroy();
    for (const { icon, label, badge, fnId, open } of shown(BAR_ENTRIES)) {
      // The label is also the node's name, by which `collectGuideNode` and `placeOf` find it in
      // the bar.
      const item = boxBar.addChild(Object.assign(new MainCityTabItem(icon, label), { name: label }));
      item.height = tab.itemHeight;
      item.onClick(event => open(event));
      RPMgr.setNode(item.iconImage, badge);
      if (fnId !== eOpenRefId.main) continue;
      item.addChild(Object.assign(new MainCityStageWidget(), { centerX: 0, y: 77 }));
      item.addChild(Object.assign(new MainCityAutoFightWidget(), { centerX: 0, y: -12 }));
    }
    // Pages that are closed are hidden and not removed, so the indices still fit `CITY_PAGES`.
    for (const [i, { isShown }] of CITY_PAGES.entries()) tab.items[i]!.visible = isShown();
    // Home stands before the street.
    const all = [...boxBar.children, ...tab.items.filter(({ visible }) => visible).reverse()];
    // With 600 for 5 items each share is 120: the second item starts at 124 and is 112 wide, which
    // leaves gaps of 8.
    const width = tab.width / all.length;
    for (const [i, item] of all.entries()) Object.assign(item, { x: i * width + 4, width: width - 8 });
  }

  /** Celebrates all that the player finds new in the city at once, as soon as he is back there. */
  private readonly celebrate = () => {
    // Paid entries of the drawer are not celebrated, and none of it is while the drawer itself
    // doesn't show.
    const inDrawer = shown([MORE]).length ? shown(DRAWER_ENTRIES).filter(({ isPaid }) => !isPaid) : [];
    const pages = CITY_PAGES.filter(({ isShown }) => isShown());
    const places = openPlaces();
    const entries = shown([...TOP_ENTRIES, CELEBRATION, CHAT, ...BAR_ENTRIES]);
    const all: Sight[] = [...entries, ...pages, ...inDrawer, ...places];
    const { known } = this;
    // Only ever grows, so an icon that goes and comes back isn't celebrated twice. What is left
    // out below counts as known too.
    this.known = new Set([...(known ?? []), ...all]);
    // On the first look there is nothing to compare with; going on would celebrate the whole city.
    if (!known) return;
    // A drawer or a page that is new itself brings all that is in it.
    const old = [
      ...(known.has(MORE) ? inDrawer : []),
      ...places.filter(({ at }) => known.has(at)),
      ...entries,
      ...pages,
    ];
    // If the drawer is new, `old` lacks its entries, so the drawer alone is celebrated; with a
    // drawer known before, a new entry in it is news itself.
    const news = old.filter(sight => !known.has(sight) && MainCityIconCustomChecker.it.isNews(sight));
    // A function, because `drawBar` may replace the items of the bar before the icons fly; a node
    // found now could be gone by then.
    const args = news.map(sight => ({ sight, place: () => this.placeOf(sight) }));
    if (news.length) openInCity(async () => FunctionOpenedView, args);
  };

  private placeOf(sight: Sight & Partial<Place>): UIComponent | undefined {
    const { ui, tab } = this;
    // A place inside a page carries that page as `at` and flies to its tab.
    const { label } = sight.at ?? sight;
    // A label that no page has gives index -1, hence no item, and the search goes on below.
    const page = tab.items[CITY_PAGES.findIndex(each => each.label === label)];
    if (page) return page;
    if (sight === CELEBRATION) return ui.marketing;
    const inBar = ui.boxBar.find(sight.label);
    // What is found neither in the bar, the chat nor the entries lies in the drawer, so it flies
    // to the icon of `MORE`.
    return inBar ?? ui.boxChat.iconOf(sight) ?? ui.boxEntries.iconOf(sight) ?? ui.boxEntries.iconOf(MORE);
  }
}
