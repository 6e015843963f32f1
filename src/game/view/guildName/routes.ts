import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

for (const way of [eGetWayType.GuildMassTask, eGetWayType.guildName]) {
  GetWayMgr.it.register(way, activityId =>
    openView(async () => (await import('./GuildNameView')).GuildNameView, activityId),
  );
}
