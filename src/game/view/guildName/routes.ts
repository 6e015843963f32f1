// 商会同名

import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

/**
 * The view's module is fetched when load is called, so registering the routes here does not pull
 * it in.
 */
const load = async () => (await import('./GuildNameView')).GuildNameView;

for (const way of [eGetWayType.GuildMassTask, eGetWayType.guildName])
  leadToActivity(way, net.CmdEnumActivityType.guildNameActivity, load);

// The share carries one word: with 林 the title reads 一起姓“林”, and without it the quotes stay empty.
joinChat('prefix', ([prefix = '']) => ({
  title: `一起姓“${prefix}”`,
  note: '改个名字，全会都有礼',
  kind: '商会集结',
  worth: '',
  skin: 'icon/label',
  label: '去改名',
  open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.guildName, event),
}));
