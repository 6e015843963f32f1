/*
 * Runs the screen of the wish tree, where each tab stands for one kind of wish. The trees are
 * built once, and the selected one decides the pool, the light and the suit that are drawn.
 * Changing the tab sets the currencies, asks for news, draws and greets; a finished draw paints
 * again and picks what the slip says. Badges count as seen when the shop is opened or the screen
 * closes.
 */
import { CmdCode } from '@gen/net';
import { WishTreeViewUI } from '@gen/ui/wishtree/WishTreeViewUI';
import {
  CommonName,
  eGetWayType,
  eOpenRefId,
  eSystemType,
  eCURRENCY_INITIAL_TYPE as Item,
  WishType,
} from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawLogDialog } from '@/game/view/draw/DrawLogDialog';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { TEN } from '@/game/view/draw/drawRules';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { WISH_MOODS } from './item/WishScene';
import { RPWishPath, WISH_FLAGS } from './RPWishTreeCtrl';
import { WishTreeSubView } from './sub/WishTreeSubView';
import { bestOf, MOODS, suitOf, suitsIn, type Tree, wishStage } from './WishTreeLogic';
import { WishTreeViewDialog } from './WishTreeViewDialog';

const { DIAMAND, SILVER, CARD } = WishType;
/**
 * The place in this list is the tab's index. CURRENCIES is read by the same index, so the two must
 * keep one order.
 */
const KINDS = [DIAMAND, SILVER, CARD];
const CURRENCIES = [
  [Item.WISH_TREE_COIN, Item.DIAMONDS],
  [Item.WISH_CARD_DEBRIS, Item.SILVER_COIN],
  [Item.WISH_CARD_DEBRIS, Item.WISH_CARD],
];

/** The tree in which clothes hang: three kinds of wish, each in its own light. Opened with the place of one of them. */
export class WishTreeView extends BaseTabMediator<WishTreeViewUI, { tabIndex: number } | undefined> {
  static readonly NAME: string = 'WishTreeView';
  static readonly fnId = eOpenRefId.wishTree;

  override isBuiltAhead = true;
  /**
   * Called while fields are being set, so an override of makeTrees cannot rely on fields of its
   * own subclass.
   */
  protected readonly trees = this.makeTrees();

  init() {
    this._atlasNames = ['wishtree', 'folk'];
    this.setViewComponent(new WishTreeViewUI());
  }

  protected makeTrees(): Tree[] {
    // Looked up at the time of playing; for a closed view it gives undefined, and the stage then
    // plays nothing.
    const scene = () => (this.isOpen ? this.ui.scene : undefined);
    return KINDS.map(kind => ({
      stage: wishStage(kind, scene),
      mood: MOODS[kind],
      free: RPWishPath.single(RPWishPath.free(kind)),
      ten: RPWishPath.single(RPWishPath.ten(kind)),
    }));
  }

  override getSubNameList() {
    return this.trees.map(() => WishTreeSubView);
  }

  override getSubArgs(index: number) {
    return this.trees[index];
  }

  override listNotificationInterests() {
    return [CmdCode.DrawBc];
  }

  override handleNotification() {
    this.draw();
    this.greet();
    const latest = DrawProxy.re.getDrawn(this.tree.stage.pool.key);
    // The latest come first, so whatever shares the first entry's time is counted as one draw. An
    // empty list counts 0.
    const isTen = latest.filter(({ time }) => time === latest[0]?.time).length >= TEN;
    // The second part of a reward is the item id: '1_500_1' would give 500. Only the first entry
    // is looked at, and suitOf answers 0 for what belongs to no suit.
    const isClothing = latest[0] && !!suitOf(Number(latest[0].reward.split('_')[1]));
    // Clothing goes before ten, and either replaces the greeting just given. The slip turns only
    // if no wish is free, since otherwise it would turn the greeting away.
    if (isClothing) this.ui.slip.say('树上掉下来一件衣裳，叶子让它披过');
    else if (isTen) this.ui.slip.say('树说，记不住那么多，写下来吧');
    else if (!DrawProxy.re.isFree(this.tree.stage.pool)) this.ui.slip.turn();
  }

  override redraw() {
    // Holds back only this way of painting; handleNotification calls draw directly.
    if (!DrawProxy.re.isDrawing) super.redraw();
  }

  /** What the tree says while a wish is free. */
  protected get greeting() {
    return '这一回免费。树闲着，你说';
  }

  protected get tree() {
    return this.trees[this.tab.selectedIndex] ?? this.trees[0]!;
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    // Passed as a function, so that the pool can be that of the tab selected by then, not of the
    // one at the start.
    bindView(ui.btnPool, DrawPoolDialog, () => this.tree.stage.pool);
    bindView(ui.btnLog, DrawLogDialog, () => this.tree.stage.pool.key);
    bindView(ui.btnSuit, WishTreeViewDialog, () => this.tree.stage.pool);
    this.furnish();
    super.onInitUI();
  }

  /** What only this tree has. */
  protected furnish() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.wishTree;
    UIHelper.bindClick(ui.btnShop, event => {
      this.markSeen(RPWishPath.shop, CommonName.WishCardShop);
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.WISH_CARD_SHOP, event);
    });
    RPMgr.setNode(ui.btnShop, RPWishPath.single(RPWishPath.shop));
    for (const [i, kind] of KINDS.entries()) RPMgr.setNode(ui.tab.items[i]!, RPWishPath.single(RPWishPath.of(kind)));
  }

  protected currenciesOf(index: number) {
    return CURRENCIES[index]!;
  }

  override onTabChanged(_page: unknown, index: number) {
    showCurrencies(this.ui, this.currenciesOf(index));
    // Not awaited: the tree is drawn and greets while the news is still under way.
    this.listen();
    this.draw();
    this.greet();
  }

  override draw() {
    const { ui, tree } = this;
    const { pool } = tree.stage;
    // Suits that the player lacks come first, so the first is the one to show. The pool must hold
    // something of a suit, as its name and star are read unchecked.
    const [suitId] = suitsIn(pool);
    const { name, star } = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId!)!;
    [ui.imgSky.color, ui.imgHill.color] = WISH_MOODS[tree.mood];
    ui.lbSuit.text = name;
    DressUtil.setStarByCount(ui.imgStars, star);
    ui.scene.show(tree.mood, bestOf(pool), suitId!);
  }

  protected greet() {
    if (DrawProxy.re.isFree(this.tree.stage.pool)) this.ui.slip.say(this.greeting);
  }

  /** Others have been lucky. */
  protected async listen() {
    const news = await DrawProxy.re.sendNews(this.tree.stage.pool.key);
    const lines = news.map(({ playerName, reward }) => {
      const [item] = ItemUtils.design2itemList(reward);
      return `把${item!.itemName}给了${playerName}，正合身`;
    });
    // The view may have been closed during the wait.
    if (this.isOpen) this.ui.slip.hear(lines);
  }

  override onClose() {
    for (const kind of KINDS) this.markSeen(RPWishPath.ten(kind), WISH_FLAGS[kind]);
  }

  /** Who has seen that he could wish ten times, or what the shop has, need not be called again today. */
  private markSeen(badge: string, flag: string) {
    const { re } = PlayerAppendInfoProxy;
    // A badge that is not showing has not been seen, so its flag stays unspent and can still call
    // the player later that day.
    if (RPMgr.isShow(badge) && re.getIsDayFirst(flag)) re.sendDayFirst(flag);
  }
}
