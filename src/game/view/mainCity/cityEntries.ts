import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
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
  /** The function whose badge the icon shows. */
  badge: number;
  /** False while the feature does not exist. */
  exists: boolean;
  open(event: ClickEvent): unknown;
}

/** It shows by itself as soon as the feature has registered its jump. */
const jump = (way: Way, icon: string, label: string, badge = 0): CityEntry => ({
  label,
  icon,
  get fnId() {
    return GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
  },
  get badge() {
    return badge || this.fnId;
  },
  get exists() {
    return GetWayMgr.it.has(way) && !GetWayMgr.it.checkWxGameHide(way);
  },
  open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event),
});

/** A screen to which no jump leads. */
const screen = (load: () => Promise<ViewClass>, icon: string, label: string, fnId: number): CityEntry => ({
  label,
  icon,
  fnId,
  badge: fnId,
  exists: true,
  open: () => wish(() => openView(load)),
});

/** Above the shops. */
export const TOP_ENTRIES: CityEntry[] = [
  jump(Way.GuildFeastUserItem, 'icon/red-paper-lantern', '花朝宴'),
  jump(Way.Welfare, 'icon/wrapped-gift', '福利'),
  jump(Way.Daily_Task, 'icon/spiral-notepad', '任务'),
  jump(Way.DyRankActivity, 'icon/trophy', '冲榜'),
  jump(Way.SEVEN_DAY_ACTIVITY, 'icon/spiral-calendar', '七日乐'),
  jump(Way.Diamond_Shop, 'icon/shopping-cart', '商城', eOpenRefId.shop),
  jump(Way.VIP, 'icon/crown', '特权'),
  jump(Way.Email, 'icon/postbox', '邮件'),
  jump(Way.ADGodBless, 'icon/four-leaf-clover', '赐福'),
  jump(Way.rank, 'icon/bar-chart', '排行'),
  jump(Way.NativeFriendShare, 'icon/love-letter', '邀请'),
];

/** Below the shops. */
export const LOW_ENTRIES: CityEntry[] = [
  screen(
    async () => (await import('@/game/view/task/MakeMoneyTargetDialog')).MakeMoneyTargetDialog,
    'icon/money-bag',
    '目标',
    eOpenRefId.makeMoney,
  ),
  jump(Way.CLOTHES_TARGET, 'icon/high-heeled-shoe', '衣饰'),
  jump(Way.Friends, 'icon/hugging-face', '好友'),
  jump(Way.LeafEvent, 'icon/scroll', '花笺'),
  screen(
    async () => (await import('@/game/view/funcForeshow/FuncForeshowDialog')).FuncForeshowDialog,
    'icon/telescope',
    '预告',
    eOpenRefId.foreshow,
  ),
];

/** Has an icon of its own, which shows the points. */
export const CELEBRATION = jump(Way.MARKETING_VIEW, 'icon/party-popper', '庆典');

/** Whether a function has a place of its own among the icons. */
export const hasIcon = (fnId: number) => [...TOP_ENTRIES, ...LOW_ENTRIES].some(entry => entry.fnId === fnId);

/** In the bar at the bottom, between the two streets. */
export const BAR_ENTRIES: CityEntry[] = [
  jump(Way.TALENT, 'folk/violet-b', '伙伴'),
  jump(Way.MAINLINE, 'icon/world-map', '主线'),
  jump(Way.BAG, 'icon/backpack', '背包'),
  jump(Way.SHANG_HUI, 'icon/handshake', '商会'),
];
