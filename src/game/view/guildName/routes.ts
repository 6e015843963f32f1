import { eGetWayType } from '@/data/constants';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

for (const way of [eGetWayType.GuildMassTask, eGetWayType.guildName]) {
  GetWayMgr.it.register(way, activityId =>
    openView(async () => (await import('./GuildNameView')).GuildNameView, activityId),
  );
}

joinChat('prefix', ([prefix = '']) => ({
  title: `一起姓“${prefix}”`,
  note: '改个名字，全会都有礼',
  kind: '商会集结',
  worth: '',
  skin: 'icon/label',
  label: '去改名',
  open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.guildName, event),
}));
