// 商会宣传

import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { GuildHelper } from '@/game/view/guild/GuildHelper';
import { joinPublicity } from './joinPublicity';

// Whoever has no guild is led to the guild's own entrance instead. The view is imported only when
// it is needed.
GetWayMgr.it.register(eGetWayType.guildPublicity, () =>
  GlobalData.player.guildId
    ? openView(async () => (await import('./GuildPublicityMain')).GuildPublicityMain)
    : GuildHelper.open(),
);

joinChat('publicity', ([playerId, name]) => ({
  title: '一起上街宣传',
  note: '嗓子有一副，还缺一副',
  kind: '商会宣传',
  worth: '贡献翻倍',
  skin: 'icon/megaphone',
  label: '同去',
  // What comes out of the chat is text, so '1024' has to become the number 1024 before it is
  // compared with the player's id.
  open: () => joinPublicity(Number(playerId), name!),
}));
