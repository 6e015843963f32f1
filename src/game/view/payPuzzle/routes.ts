// 还东西, a puzzle a day

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

// The view is passed as a loader, so registering this way doesn't itself import PayPuzzleMain.
leadToActivity(
  eGetWayType.PayPuzzle,
  net.CmdEnumActivityType.payPuzzle,
  async () => (await import('./PayPuzzleMain')).PayPuzzleMain,
);
