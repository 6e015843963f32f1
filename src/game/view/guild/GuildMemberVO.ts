/*
 * Wraps a member's record for the screens and works out what depends on the clock or on the player
 * himself. membersInOrder makes the list: a lower type number comes first, and among equals the
 * greater contribution. It sorts a copy, so the proxy's own list keeps its order.
 */
import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildConst } from './GuildConst';
import { ROLE_NAMES } from './GuildHelper';
import { GuildProxy } from './GuildProxy';
import { GuildUtil } from './GuildUtil';
import { canLead, powerOf } from './guildRules';

/** Somebody in the player's guild. */
export class GuildMemberVO {
  constructor(private readonly info: net.CmdGuildMemberInfo) {}

  get base() {
    return this.info.baseInfo!;
  }

  get role() {
    return this.info.type;
  }

  getPlayerId() {
    return this.base.playerId;
  }

  getTitle() {
    // An identity without a ref gives an empty title instead of an error.
    return PlayerIdentityRefMgr.it.getPlayerIdentityRefById(this.base.identityRefId)?.name ?? '';
  }

  getJob() {
    return ROLE_NAMES[this.role];
  }

  get powerLevel() {
    return powerOf(this.role);
  }

  getContribution() {
    return `${this.info.guildContribution}`;
  }

  get isOnLine() {
    return this.base.online;
  }

  get isLongAway() {
    const { GUILD_OFF_LINE_TIME } = GuildConst;
    // With the clock at 1000 and a limit of 300, someone last seen at 600 is long away, but at
    // exactly 700 not yet.
    return !this.isOnLine && this.base.offlineTime < TimerUtils.serverTime - GUILD_OFF_LINE_TIME;
  }

  getOnLineTime() {
    // Passes 0 for someone online, whatever offline time the record still holds.
    return GuildUtil.timeToString(this.isOnLine ? 0 : this.base.offlineTime);
  }

  isCanApposition() {
    // The player can't appoint himself, and for others his own rank is weighed against theirs.
    return this.getPlayerId() !== GlobalData.player.playerId && canLead(GuildProxy.re.powerType, this.role);
  }
}

/** Leaders first, then who has done most. */
export const membersInOrder = () =>
  GuildProxy.re.members
    .toSorted((a, b) => a.type - b.type || b.guildContribution - a.guildContribution)
    .map(info => new GuildMemberVO(info));
