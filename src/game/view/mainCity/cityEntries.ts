import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { cityBadge, drawerBadge } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';
import type { ViewClass } from '@/qj/window/ViewMgr';

/** A way from the city into a feature. */
export interface CityEntry {
  label: string;
  icon: string;
  /** The function that has to be open. */
  fnId: number;
  /** The level from which on the city shows it, where that is later. */
  from: number;
  /** The path of its badge, which `cityCtrl` lights. */
  badge: string;
  /** False while the feature does not exist. */
  exists: boolean;
  /** Costs money: it is there, and nobody makes a feast of it. */
  isPaid?: boolean;
  open(event: ClickEvent): unknown;
}

/** It shows by itself as soon as the feature has registered its jump. `badgeOf` is a function that leads to the same place. */
const jump = (way: Way, icon: string, label: string, { from = 0, badgeOf = 0, path = cityBadge } = {}): CityEntry => ({
  label,
  icon,
  from,
  get fnId() {
    return GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
  },
  get badge() {
    return path(badgeOf || this.fnId);
  },
  get exists() {
    return GetWayMgr.it.has(way) && !GetWayMgr.it.checkWxGameHide(way);
  },
  open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event),
});

const drawer = (way: Way, icon: string, label: string) => jump(way, icon, label, { path: drawerBadge });
const paid = (...entry: Parameters<typeof drawer>) =>
  Object.defineProperty(drawer(...entry), 'isPaid', { value: true });

/** A drawer with a screen to which no jump leads. */
const screen = (load: () => Promise<ViewClass>, icon: string, label: string, fnId: number): CityEntry => ({
  label,
  icon,
  fnId,
  from: 0,
  badge: drawerBadge(fnId),
  exists: true,
  open: () => wish(() => openView(load)),
});

/** What lies behind one icon, because nobody needs it all day. Paid things stand last. */
export const DRAWER_ENTRIES: CityEntry[] = [
  drawer(Way.Email, 'icon/postbox', '邮件'),
  drawer(Way.Friends, 'icon/hugging-face', '好友'),
  drawer(Way.rank, 'icon/bar-chart', '排行'),
  drawer(Way.ADGodBless, 'icon/four-leaf-clover', '赐福'),
  drawer(Way.LeafEvent, 'icon/scroll', '花笺'),
  screen(
    async () => (await import('@/game/view/task/MakeMoneyTargetDialog')).MakeMoneyTargetDialog,
    'icon/money-bag',
    '目标',
    eOpenRefId.makeMoney,
  ),
  drawer(Way.CLOTHES_TARGET, 'icon/high-heeled-shoe', '衣饰'),
  screen(
    async () => (await import('@/game/view/funcForeshow/FuncForeshowDialog')).FuncForeshowDialog,
    'icon/telescope',
    '预告',
    eOpenRefId.foreshow,
  ),
  drawer(Way.NativeFriendShare, 'icon/love-letter', '邀请'),
  drawer(Way.rewardRecovery, 'icon/magnet', '奖励找回'),
  paid(Way.VIP, 'icon/crown', '特权'),
  paid(Way.Monthly_Card, 'icon/calendar', '月卡'),
  paid(Way.Cheng_Zhang_Ji_Jing, 'icon/potted-plant', '基金'),
  paid(Way.ZERO_MONEY_SHOPPING, 'icon/shopping-bags', '零元购'),
  paid(Way.StochasticRecharge, 'icon/red-envelope', '找零'),
  paid(Way.LimitBene, 'icon/wrapped-gift', '福利包'),
  paid(Way.SelectShop, 'icon/basket', '自选'),
  paid(Way.LIMIT_CARAVAN, 'icon/two-hump-camel', '商队'),
  paid(Way.Cornucopia, 'icon/coin', '聚宝盆'),
];

/** The last of `TOP_ENTRIES`. */
export const MORE: CityEntry = {
  label: '更多',
  icon: 'icon/card-file-box',
  fnId: 0,
  from: 7,
  badge: drawerBadge(),
  exists: true,
  open: () => wish(() => openView(async () => (await import('./MoreView')).MoreView)),
};

export const RACES = jump(Way.DyRankActivity, 'icon/trophy', '冲榜');

/** Above the shops; each keeps its place while others are missing. */
export const TOP_ENTRIES: CityEntry[] = [
  jump(Way.Daily_Task, 'icon/spiral-notepad', '任务'),
  jump(Way.Welfare, 'icon/wrapped-gift', '福利', { from: 7 }),
  RACES,
  jump(Way.Diamond_Shop, 'icon/shopping-cart', '商城', { from: 8, badgeOf: eOpenRefId.shop }),
  MORE,
];

/** Has an icon of its own, which shows the points. */
export const CELEBRATION = jump(Way.MARKETING_VIEW, 'icon/party-popper', '庆典');

export const CHAT = jump(Way.Chat, 'icon/teapot', '聊天', { from: 6 });

/** In the bar at the bottom, before the pages of the city. */
export const BAR_ENTRIES: CityEntry[] = [
  jump(Way.TALENT, 'folk/violet-b', '伙伴'),
  jump(Way.MAINLINE, 'icon/world-map', '主线'),
  jump(Way.BAG, 'icon/backpack', '背包'),
  jump(Way.SHANG_HUI, 'icon/handshake', '商会'),
];

export const ALL_ENTRIES = [...TOP_ENTRIES, ...DRAWER_ENTRIES, CELEBRATION, CHAT, ...BAR_ENTRIES];
