import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';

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

export const MANOR = jump(Way.HOME, 'icon/house-with-garden', '庄园');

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
  MANOR,
  jump(Way.NativeFriendShare, 'icon/love-letter', '邀请'),
];

export const CLOTHES: CityEntry = {
  label: '换装',
  icon: 'icon/dress',
  fnId: eOpenRefId.leaf,
  badge: eOpenRefId.leaf,
  exists: true,
  open: () => wish(() => openView(async () => (await import('@/game/view/dress/DressMainView')).DressMainView)),
};

/** Below the shops. */
export const LOW_ENTRIES: CityEntry[] = [
  {
    label: '目标',
    icon: 'icon/money-bag',
    fnId: eOpenRefId.makeMoney,
    badge: eOpenRefId.makeMoney,
    exists: true,
    open: () =>
      wish(() => openView(async () => (await import('@/game/view/task/MakeMoneyTargetDialog')).MakeMoneyTargetDialog)),
  },
  CLOTHES,
  jump(Way.CLOTHES_TARGET, 'icon/high-heeled-shoe', '衣饰'),
  jump(Way.Friends, 'icon/hugging-face', '好友'),
  jump(Way.LeafEvent, 'icon/scroll', '花笺'),
  {
    label: '预告',
    icon: 'icon/telescope',
    fnId: eOpenRefId.foreshow,
    badge: eOpenRefId.foreshow,
    exists: true,
    open: () =>
      wish(() =>
        openView(async () => (await import('@/game/view/funcForeshow/FuncForeshowDialog')).FuncForeshowDialog),
      ),
  },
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
