// 商会宴席

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openGuildFeast } from './openGuildFeast';

// Runs on import, so loading this module is what registers the way.
GetWayMgr.it.register(eGetWayType.GuildFeastUserItem, openGuildFeast);
