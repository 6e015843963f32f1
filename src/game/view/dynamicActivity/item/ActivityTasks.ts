import { ActivityTasksUI } from '@gen/ui/dynamicActivity/item/ActivityTasksUI';
import { Language } from '@/data/Language';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Received } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type Goal, getGoals, isReady } from '../activityRewards';
import { A_DAY, A_WEEK, IN_ALL, type TaskRef } from '../activityRules';
import type { DynamicActivityVO } from '../DynamicActivityVO';
import { isWithinReach } from '../withinReach';

/** Some of an activity's tasks, which stand together. */
interface Group {
  label: string;
  note: string;
  /** Why a tap does not show it yet. */
  locked?: string;
  has(task: TaskRef): boolean;
}

export interface Tasks {
  info: DynamicActivityVO;
  table: string;
  /** The command of the request, which `claim` sends for a row. */
  code: number;
  claim: (refId: number) => Promise<{ reward: Received[] }>;
  /** By how long they count, where nothing else is said. */
  groups?: readonly Group[];
  /** The one to begin with when nothing waits. */
  first?: number;
  /** The screen has a button of its own that takes all. */
  takenOutside?: boolean;
}

const during = (label: string, time: number, note: string): Group => ({
  label,
  note,
  has: ({ resetType = IN_ALL }) => resetType === time,
});
/** What would begin anew after the end is not promised. */
function byTime({ endTime }: DynamicActivityVO) {
  const { oneDayMilliseconds: DAY, serverTime, zeroPoint, formatTimeWeekly } = TimerUtils;
  const until = (next: number, text: string) => (next < endTime ? text : '算到活动结束');
  return [
    during('每日', A_DAY, until(zeroPoint(serverTime) + DAY, Language.p359)),
    during('每周', A_WEEK, until(formatTimeWeekly(1, serverTime) + 7 * DAY, Language.p360)),
    during('全程', IN_ALL, '活动期间累计'),
  ];
}
const WIDTH = 702;
const WIDEST = 120;
const TAB_HEIGHT = 68;

/** The page of tasks of any activity, with what counts for a day, a week and the whole time apart. */
export class ActivityTasks extends ActivityTasksUI {
  setData({ info, table, code, claim, groups = byTime(info), first = 0, takenOutside }: Tasks) {
    const { tab, list, lblNote, btnClaimAll } = this;
    const tasks = getGoals<TaskRef>(info, table).filter(isWithinReach);
    const shown = groups.filter(group => tasks.some(({ ref }) => group.has(ref)));
    const isSplit = shown.length > 1;
    const labels = isSplit ? shown.map(({ label }) => label).join(',') : '';
    if (tab.labels !== labels) {
      tab.itemWidth = Math.min(WIDEST, WIDTH / shown.length - tab.space);
      tab.labels = labels;
      const due = shown.findIndex(group => tasks.some(task => isReady(task) && group.has(task.ref)));
      tab.selectedIndex = due < 0 ? first : due;
    }
    tab.canSelect = index => {
      const { locked } = shown[index]!;
      if (locked) UIHelper.showTips(locked);
      return !locked;
    };
    tab.onSelect = () => {
      list.scrollPosition = 0;
      draw();
    };
    const draw = () => {
      const group = shown[isSplit ? tab.selectedIndex : 0]!;
      lblNote.text = isSplit ? group.note : '';
      list.array = tasks
        .filter(({ ref }) => group.has(ref))
        .sort((a, b) => claimOrder(a.state) - claimOrder(b.state))
        .map(task => ({ ...task, code, claim: () => claim(task.ref.refId) }));
    };
    for (const [i, item] of tab.items.entries())
      RPMgr.setIcon(
        tasks.some(task => isReady(task) && shown[i]!.has(task.ref)),
        item,
      );
    const isOpen = ({ ref }: Goal<TaskRef>) => groups.some(({ locked, has }) => !locked && has(ref));
    const ready = () => getGoals<TaskRef>(info, table).filter(task => isReady(task) && isOpen(task));
    if (!takenOutside) drawClaimAll(btnClaimAll, ready, ({ ref }) => claim(ref.refId), list);
    list.top = isSplit ? TAB_HEIGHT : 0;
    draw();
  }
}
