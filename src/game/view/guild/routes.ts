import { eGetWayType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { GuildHelper } from './GuildHelper';

for (const way of [eGetWayType.GUILD_INS, eGetWayType.Guild_Juanxian]) {
  GetWayMgr.it.register(way, () => GuildHelper.openConstruction());
}
GetWayMgr.it.register(eGetWayType.SHANG_HUI, () => GuildHelper.open());

joinChat('trialDoor', ([name = '', refId]) => {
  const door = GuildBossRefMgr.it.getGuildBossRefById(Number(refId));
  return (
    door && {
      title: `${name}开了`,
      note: '就等人来敲',
      kind: '商会历练',
      worth: `副本势力 ${MathUtil.brief(door.hp)}`,
      skin: 'icon/door',
      label: '挑战',
      open: event => GuildHelper.openTrial(event),
    }
  );
});
