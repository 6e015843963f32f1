import { eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const EDITIONS = [
  ...[Way.Observatory1, Way.Observatory2, Way.Observatory3, Way.Observatory4, Way.Observatory5, Way.Observatory6],
  ...[Way.Observatory7, Way.Observatory8, Way.Observatory9, Way.Observatory10, Way.Observatory11, Way.Observatory12],
];

for (const way of EDITIONS) {
  GetWayMgr.it.register(way, activityId =>
    openView(async () => (await import('./ObservatoryMain')).ObservatoryMain, activityId),
  );
}
GetWayMgr.it.register(Way.ObservatoryGift, activityId =>
  openView(async () => (await import('./ObservatoryGift')).ObservatoryGift, activityId),
);
