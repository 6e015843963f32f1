import { eCURRENCY_INITIAL_TYPE, eITEM_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { visit } from '@/qj/util/visit';
import { ItemUtils, type Received } from './ItemUtils';
import type { ItemVO } from './ItemVO';

/** More kinds than this want to be looked at. */
const FEW = 3;
/** From this quality on an item is an event. */
const PRECIOUS = 4;
const MANY_DIAMONDS = 200;
/** Coins: more than an hour's income, and for a beginner more than this. */
const LONG_SECONDS = 3600;
const MANY_COINS = 10_000;

/** Who claims one reward after another is congratulated once: so soon after it, the others only fly. */
const ROW_MS = 5000;
const MOST_IN_FLIGHT = 5;

let celebratedAt = Number.NEGATIVE_INFINITY;

/** The player has looked at a reward, and goes on. */
export function endCelebration() {
  celebratedAt = performance.now();
}

/** Shows what a reply has brought. Small change flies to its counter; what is new or large is celebrated. */
export async function showReward(reward: readonly Received[]) {
  const items = together(reward);
  if (!items.length) return;
  const isSmall = items.length <= FEW && items.every(isSmallChange);
  remember(items);
  if (!isSmall && !isNextInRow(items)) return UIHelper.showRewardView(items);
  (await import('@/game/view/common/flyItems')).showGain(items);
}

/** What somebody has fought for is a moment of its own, however much it is. */
export const celebrate = (reward: readonly Received[]) => UIHelper.showRewardView(together(reward));

function together(reward: readonly Received[]) {
  const items: ItemVO[] = [];
  ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
  return items;
}

function isNextInRow(items: readonly ItemVO[]) {
  const isNext = performance.now() - celebratedAt < ROW_MS;
  if (!isNext || items.length > MOST_IN_FLIGHT || items.some(isTreasure)) return false;
  endCelebration();
  return true;
}

/** Somebody sees it for the first time, and will not forget it. */
const isTreasure = (item: ItemVO) =>
  item.getItemConfig()?.type !== eITEM_TYPE.currency && item.order >= PRECIOUS && item.getBagCount() <= item.count;

/** The items have arrived already, so who holds no more than these had none. */
function isSmallChange(item: ItemVO) {
  const { itemRefId, count } = item;
  if (itemRefId === eCURRENCY_INITIAL_TYPE.DOLLAR)
    return count < Math.max(GlobalData.player.makeMoneySpeed * LONG_SECONDS, MANY_COINS);
  if (itemRefId === eCURRENCY_INITIAL_TYPE.DIAMONDS) return count < MANY_DIAMONDS;
  const isFigure = item.getItemConfig()?.type === eITEM_TYPE.currency;
  return isFigure || (item.order < PRECIOUS && (item.getBagCount() > count || seenItems().has(itemRefId)));
}

/** What the player uses up at once would otherwise be new to him every time. */
const seenItems = () => new Set(UserLocalStore.get(UserLocalStore.Seen_Items).split(',').map(Number));

function remember(items: readonly ItemVO[]) {
  const seen = seenItems();
  const fresh = items.filter(({ itemRefId }) => !seen.has(itemRefId));
  if (!fresh.length) return;
  UserLocalStore.set(UserLocalStore.Seen_Items, [...seen, ...fresh.map(({ itemRefId }) => itemRefId)].join(','));
}

/**
 * Claims one after another until nothing is `ready`, for a claim may bring up the next. All rewards are shown together,
 * also when one is refused on the way.
 */
export async function claimAll<Row>(ready: () => readonly Row[], claim: (row: Row) => Promise<{ reward: Received[] }>) {
  const { isOver } = visit();
  const all: Received[] = [];
  try {
    for (let [row] = ready(); row; [row] = ready()) all.push(...(await claim(row)).reward);
  } finally {
    if (!isOver()) showReward(all);
  }
}
