/*
 * Lists the suits that pass the chosen filter, the most pressing first, and counts how many of
 * them are complete. Choosing a filter stores it and calls `draw`, which filters, sorts and counts
 * afresh. A subclass can swap `filters` and set `forTraining`, which changes the cells, hides the
 * upgrade button and replaces the count with a fixed text.
 */
import { CmdCode } from '@gen/net';
import type { ClothingSuitRef } from '@gen/refs';
import { DressSuitListViewUI } from '@gen/ui/dress/suit/DressSuitListViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';
import { DressUtil } from './DressUtil';
import { RPDressPath } from './dressCtrl';
import { SuitSearchDialog } from './SuitSearchDialog';

interface Filter {
  name: string;
  fits(suit: ClothingSuitRef): boolean;
}

/**
 * Complete means that `DressProxy` has an entry for the suit; the pieces are not counted here. It
 * must stand above `FILTERS`, which reads it while the module loads, whereas `owned` may follow
 * because it is needed only when a filter runs.
 */
const isComplete = ({ refId }: ClothingSuitRef) => !!DressProxy.re.getSuitInfo(refId);
const FILTERS: Filter[] = [
  { name: '全部', fits: () => true },
  { name: '女装', fits: ({ male }) => !male },
  { name: '男装', fits: ({ male }) => !!male },
  { name: '已集齐', fits: isComplete },
  { name: '收集中', fits: suit => !isComplete(suit) && owned(suit) > 0 },
];

const owned = (suit: ClothingSuitRef) =>
  ClothingSuitRefMgr.it.getPieces(suit).filter(refId => ItemProxy.re.hasItem(refId)).length;

/** What waits for the player comes first, then what he has most of. */
function order(suits: readonly ClothingSuitRef[]) {
  // A waiting reward adds 100, the owned share up to 20, and the stars break near ties. Four of
  // eight pieces with 5 stars give 10 + 5 = 15; a full suit with a reward waiting gives 100 + 20 +
  // 5 = 125.
  const rank = (suit: ClothingSuitRef) => {
    const info = DressProxy.re.getSuitInfo(suit.refId);
    const share = owned(suit) / ClothingSuitRefMgr.it.getPieces(suit).length;
    return (info?.canReward ? 100 : 0) + share * 20 + suit.star;
  };
  // Each rank is worked out once, since the sort would otherwise count the pieces again at every
  // comparison.
  const ranks = new Map(suits.map(suit => [suit, rank(suit)]));
  return [...suits].sort((a, b) => ranks.get(b)! - ranks.get(a)!);
}

/** All suits, with their rewards. */
export class DressSuitListView extends BaseMediator<DressSuitListViewUI> {
  /**
   * Typed as `string`, so that a subclass may give a different name.
   */
  static readonly NAME: string = 'DressSuitListView';
  static readonly fnId = eOpenRefId.Dress_Suit;

  protected readonly forTraining: boolean = false;
  protected filters = FILTERS;
  private filter = FILTERS[0]!;

  init() {
    this.setViewComponent(new DressSuitListViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.ClothingSuitActiveBc,
      CmdCode.ClothingSuitReward,
      CmdCode.ClothingSuitLevelUp,
      CmdCode.ClothingSuitStageUp,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.listFilter.renderHandler = (cell, _, filter: Filter) => {
      cell.imgOn.visible = filter === this.filter;
      cell.lbFilter.text = filter.name;
      cell.lbFilter.color = filter === this.filter ? '#FFFFFF' : '';
    };
    ui.listFilter.onSelect = (_, filter) => {
      this.filter = filter;
      ui.list.scrollPosition = 0;
      this.draw();
    };
    // Set here because the field initializer runs before a subclass has put its own `filters` in
    // place.
    this.filter = this.filters[0]!;
    ui.listFilter.array = this.filters;
    ui.list.renderHandler = (cell, _, suit) => cell.setData(suit, this.forTraining);
    ui.list.onSelect = (_, { refId }) => DressUtil.openSuit(refId);
    bindView(ui.btnSearch, SuitSearchDialog);
    ui.btnUpgrade.visible = !this.forTraining;
    if (this.forTraining) ui.list.bottom = 0;
    ui.btnUpgrade.onClick(() => DressUtil.openSuitTraining());
    RPMgr.setNode(ui.btnUpgrade, RPDressPath.anyTraining);
  }

  override draw() {
    const { ui } = this;
    // `fits` is handed over without its filter object, so it must not use `this`.
    const all = ClothingSuitRefMgr.it.getRefs().filter(this.filter.fits);
    ui.listFilter.refresh();
    ui.list.array = order(all);
    ui.boxEmpty.visible = !all.length;
    const count = `${Language.w216} ${all.filter(isComplete).length}/${all.length}`;
    ui.lbCount.text = this.forTraining ? Language.p330 : count;
  }
}
