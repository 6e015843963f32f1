// 锦鲤集市

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The import sits inside the callback, so the view's module loads when that runs.
leadToActivity(eGetWayType.PUCKY, net.CmdEnumActivityType.pucky, async () => (await import('./PuckyView')).PuckyView);
