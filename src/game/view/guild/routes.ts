// 商会

import { eGetWayType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { GuildHelper } from './GuildHelper';
import { badgeSkin } from './GuildMainShowVO';

// Both ways end at the construction screen, so one callback without arguments does for the two.
for (const way of [eGetWayType.GUILD_INS, eGetWayType.Guild_Juanxian]) {
  GetWayMgr.it.register(way, () => GuildHelper.openConstruction());
}
GetWayMgr.it.register(eGetWayType.SHANG_HUI, () => GuildHelper.open());

// Here and below, a share's parameters are read by position and turned into a card. A missing name
// becomes an empty text, so the title never reads “undefined”.
joinChat('buildTip', ([name = '']) => ({
  title: `${name}，搬砖去`,
  note: '今天的砖还在原地',
  kind: '商会建设',
  worth: '',
  skin: 'icon/brick',
  label: '建设',
  open: () => GuildHelper.openConstruction(),
}));

joinChat('trialTip', ([names = '']) => ({
  title: `${names}，就等你了`,
  note: '试炼之门开着',
  kind: '商会历练',
  worth: '',
  skin: 'icon/crossed-swords',
  label: '挑战',
  open: event => GuildHelper.openTrial(event),
}));

// Both ids go through Number: the badge's at once, for the picture, the guild's only when the card
// is opened.
joinChat('guildInvite', ([name = '', guildId, badgeRefId]) => ({
  title: name,
  note: '今天挂牌，椅子随便坐',
  kind: '商会',
  worth: '',
  skin: badgeSkin(Number(badgeRefId)),
  label: '看看',
  open: () => GuildHelper.openGuild(Number(guildId)),
}));

// The refId may fit no door. The result is then that missing door instead of a card, and the &&
// keeps door.hp from being read.
joinChat('trialDoor', ([name = '', refId]) => {
  const door = GuildBossRefMgr.it.getGuildBossRefById(Number(refId));
  return (
    door && {
      title: `${name}开了`,
      note: '就等人来敲',
      kind: '商会历练',
      worth: `副本生命 ${MathUtil.brief(door.hp)}`,
      skin: 'icon/door',
      label: '挑战',
      open: event => GuildHelper.openTrial(event),
    }
  );
});
