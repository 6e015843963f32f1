/*
 * Shows the held items on two tabs and the recipes on a third. The selected index decides
 * everything: `draw` looks up its kind in `KINDS`, and an index without one means the recipes.
 * Each item's badge is worked out when its cell is drawn, and once more when a click may have
 * changed the answer.
 */
import { CmdCode, net } from '@gen/net';
import type { ItemComposeRef } from '@gen/refs';
import { BagViewUI } from '@gen/ui/bag/BagViewUI';
import { BagViewTips, eCURRENCY_INITIAL_TYPE, eITEM_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { ItemTypeRefMgr } from '@/data/ref/ItemTypeRefMgr';
import { CdkProxy } from '@/game/view/cdk/CdkProxy';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { CyclicityActivityProxy } from '@/game/view/cyclicityActivity/CyclicityActivityProxy';
import { BagProxy } from '@/game/view/item/BagProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { bagOrder } from './bagOrder';
import { itemComposeCtrl } from './itemComposeCtrl';

/**
 * The position in this array is the index of the tab, so a new kind shifts the recipes and
 * `COMPOSE` must move with them.
 */
const KINDS = [eITEM_TYPE.item, eITEM_TYPE.talentFragment];
/** Kinds that lie on the first tab. */
const THINGS = [
  eITEM_TYPE.item,
  eITEM_TYPE.training,
  eITEM_TYPE.vehicleFragment,
  eITEM_TYPE.friendGift,
  eITEM_TYPE.dyActivityItem,
];
/**
 * The recipes' tab comes after those of `KINDS`, hence 2. The routes of the bag keep the same
 * number of their own.
 */
const COMPOSE = 2;
const { CYCLICITY_ACTIVITY_ITEM, DIAMONDS, DOLLAR, GOLD } = eCURRENCY_INITIAL_TYPE;
const CURRENCIES = [DIAMONDS, DOLLAR, GOLD];

const HELP =
  '点击道具可查看用途与获取途径，并可使用、出售或分解。<br><br>集齐伙伴碎片即可招募伙伴。<br><br>带红点的道具可以使用或合成，数量足够时可在“合成”页换成更好的道具。';

/** The bag: things, fragments of talents, and what can be composed. */
export class BagView extends BaseMediator<BagViewUI, number | undefined> {
  static readonly NAME = 'BagView';
  static readonly fnId = eOpenRefId.bag;

  init() {
    this.setViewComponent(new BagViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = true;
    ui.btnTips.onClick(() => UIHelper.showDescView('背包说明', HELP));
    showCurrencies(ui, CURRENCIES);
    ui.list.renderHandler = ({ item }, _, data: ItemVO) => this.drawItem(item, data);
    this.addTabs();
    // The tabs have to exist before one is selected by index. Without an argument the first opens;
    // an argument of 2 leads to the recipes.
    ui.tab.selectedIndex = this.getArgs() ?? 0;
    ui.tab.onSelect = () => this.draw();
  }

  private addTabs() {
    const { tab } = this.ui;
    const names = KINDS.map(kind => ItemTypeRefMgr.it.getItemTypeRefById(kind)!.name);
    // The left side runs first, so the length already counts the new tab: in an empty strip the
    // first is named BagViewItem0 and the recipes BagViewItem2.
    for (const name of [...names, Language.hx4]) tab.addItem(name).name = `BagViewItem${tab.items.length - 1}`;
    RPMgr.setNode(tab.items[COMPOSE]!, itemComposeCtrl.path);
  }

  /**
   * Both lists are filled on every pass, the one not in use with an empty array, so no rows of
   * another tab stay behind. The note for an empty bag belongs to the item tabs alone. A kind must
   * not be 0, because a falsy one is taken for the recipes.
   */
  override draw() {
    const { list, listCompose, boxEmpty, tab } = this.ui;
    const kind = KINDS[tab.selectedIndex];
    const items = kind ? this.itemsOf(kind) : [];
    list.array = items;
    listCompose.array = kind ? [] : composeRows();
    list.visible = !!kind;
    listCompose.visible = !kind;
    boxEmpty.visible = !!kind && !items.length;
    if (kind) boxEmpty.find<Label>('lbEmpty')!.text = BagViewTips[kind]!;
  }

  /**
   * The first tab gathers several kinds and the gift codes, and sorts them as one row, so kinds
   * mix according to `bagOrder`. Other tabs hold just their own kind.
   */
  private itemsOf(kind: eITEM_TYPE) {
    const bag = BagProxy.re;
    if (kind !== eITEM_TYPE.item) return bag.getTypeItemVOs(kind).sort(bagOrder);
    return [...THINGS.flatMap(type => bag.getTypeItemVOs(type)), ...bag.getCdkItemVOs()].sort(bagOrder);
  }

  private drawItem(box: ItemBox, item: ItemVO) {
    box.showOperation = true;
    box.setData(item);
    box.onClick(event => this.showItem(item, event));
    RPMgr.setIcon(wantsAttention(item), box);
  }

  private showItem(item: ItemVO, { target }: ClickEvent) {
    if (item.itemRefId === CYCLICITY_ACTIVITY_ITEM) {
      // The item is marked as seen before its badge is worked out again; the other way round the
      // badge would stay lit. It can still stay for another reason, such as a count that suffices
      // for composing.
      CyclicityActivityProxy.re.itemRed = true;
      RPMgr.setIcon(wantsAttention(item), target);
    }
    // Gift codes have a dialog of their own, and the name bound to the clicked node has to be that
    // of the dialog which then opens.
    const isGiftCode = item.itemType === net.CmdItemType.cdkeyGift;
    BeMgr.it.bindView(isGiftCode ? 'CdkDialog' : 'ItemInfoDialog', BeTransVO.create(target));
    if (isGiftCode) return CdkProxy.re.openCdkView(item);
    ItemUtils.showCommonItemDetail(item, undefined, true, true, BagView.NAME);
  }
}

/**
 * One reason of four is enough: the count suffices for a recipe, a gift code calls for it, the
 * activity item was not looked at yet, or the item's config demands it. If a recipe needs 10, a
 * count of 10 lights the badge and 9 does not; an item without a recipe skips that test.
 */
function wantsAttention(item: ItemVO) {
  const needed = ItemComposeRefMgr.it.composeCountByItemRefId.get(item.itemRefId);
  const isUnseen = item.itemRefId === CYCLICITY_ACTIVITY_ITEM && !CyclicityActivityProxy.re.itemRed;
  return (!!needed && item.count >= needed) || item.cdkShowRp() || isUnseen || item.getItemConfig()?.redDot === 1;
}

/** What can be composed now comes first. */
function composeRows() {
  const rows = ItemComposeRefMgr.it.getItemComposeRefByShow();
  const isShort = ({ consumeGoods }: ItemComposeRef) => Number(!ItemUtils.isCostEnough(consumeGoods));
  // A recipe that can be paid for weighs 0 and one that cannot weighs 1, so a payable one of order
  // 5 comes before a short one of order 1. Among equals the smaller order leads.
  return rows.sort((a, b) => isShort(a) - isShort(b) || a.order - b.order);
}
