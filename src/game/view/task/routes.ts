// 任务

import { eGetWayType, TaskTabType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/**
 * Gives back a function, so the view's module is imported at the earliest when a route is taken,
 * not when the routes are registered below.
 */
const openTab = (tabIndex: TaskTabType) => () =>
  openView(async () => (await import('./TaskView')).TaskView, { tabIndex });

GetWayMgr.it.register(eGetWayType.Daily_Task, openTab(TaskTabType.DAILY));
GetWayMgr.it.register(eGetWayType.ACHIEVEMENT_TASK_VIEW, openTab(TaskTabType.ACHIEVEMENT));
