import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { GuildHelper } from './GuildHelper';

for (const way of [eGetWayType.GUILD_INS, eGetWayType.Guild_Juanxian]) {
  GetWayMgr.it.register(way, () => GuildHelper.openConstruction());
}
GetWayMgr.it.register(eGetWayType.SHANG_HUI, () => GuildHelper.open());
