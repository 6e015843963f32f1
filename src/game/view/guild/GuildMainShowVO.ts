import type { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import { GuildLevelRefMgr } from '@/data/ref/GuildLevelRefMgr';
import { bbLog } from '@/qj/util/LogMgr';

/** Without an id that of a guild which never chose one. */
export function badgeSkin(badgeRefId = 0) {
  const badge = GuildBadgeRefMgr.it.getGuildBadgeRefById(badgeRefId || 1);
  if (!badge) bbLog.error(`GuildBadgeRef找不到配置3：badgeRefId=${badgeRefId}`);
  return badge ? PathUtil.getGuildBadge(badge.resources) : '';
}

/** The hall gets another roof after so many levels. */
const LEVELS_A_ROOF = 3;
const ROOFS = 4;
export const hallOf = (level: number) => `ui/guild/hall-${Math.min(1 + Math.floor(level / LEVELS_A_ROOF), ROOFS)}.png`;

/** The player's guild as screens show it. */
export class GuildMainShowVO {
  constructor(private readonly info: net.CmdGuildInfo) {}

  get base() {
    return this.info.baseInfo!;
  }

  get badge() {
    return badgeSkin(this.base.badgeRefId);
  }

  get members() {
    return `${this.base.memberCount}/${this.limits.peopleLimit}`;
  }

  get limits() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.base.level)!;
  }

  /** How far the guild is within its level: a text, and a part from 0 to 1. */
  get progress(): [text: string, value: number] {
    const next = GuildLevelRefMgr.it.getGuildLevelRefById(this.base.level + 1);
    if (!next) return ['已满级', 1];
    const [gained, needed] = [this.base.guildExp - this.limits.exp, next.exp - this.limits.exp];
    return [`${gained}/${needed}`, gained / needed];
  }
}
