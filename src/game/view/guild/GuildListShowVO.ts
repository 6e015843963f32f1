/*
 * Joins a guild's base info with whether the player has applied there, and answers what a row
 * shows and what its button may do. GuildJoinHelper builds these and asks in order: may he act at
 * all, must he wait, and is it an application or its withdrawal.
 */
import type { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { GuildLevelRefMgr } from '@/data/ref/GuildLevelRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { badgeSkin } from './GuildMainShowVO';

/** A guild in the list, and how the player stands to it. */
export class GuildListShowVO {
  constructor(
    private readonly info: net.CmdGuildBaseInfo,
    private readonly isApplied: boolean,
  ) {}

  getID() {
    return this.info.guildId;
  }

  getBadgeSkin() {
    return badgeSkin(this.info.badgeRefId);
  }

  getName() {
    return this.info.name;
  }

  getLevel() {
    return this.info.level;
  }

  getCheckTip() {
    return this.info.autoApply ? '直接加入' : Language.p54;
  }

  getMemberCount() {
    return this.info.memberCount;
  }

  getMemberLimitCount() {
    return GuildLevelRefMgr.it.getGuildLevelRefById(this.info.level)!.peopleLimit;
  }

  getPower() {
    return this.info.power;
  }

  getDeclaration() {
    return this.info.declaration;
  }

  /** 1 while the player's application waits for an answer. */
  getApplicationState() {
    return Number(this.isApplied);
  }

  getBtnLabel() {
    return this.isApplied ? Language.p55 : Language.p56;
  }

  isCanApply() {
    // A full guild still lets an applicant act, since his click takes the application back. At 30
    // of 30 members, only someone who has applied gets through.
    const hasRoom = this.getMemberCount() < this.getMemberLimitCount();
    return GlobalData.player.guildId <= 0 && (this.isApplied || hasRoom);
  }

  isApplyGuildCD() {
    return this.getNextCanApplyTime() > 0;
  }

  /** How long the player still has to wait, in milliseconds. */
  getNextCanApplyTime() {
    // A time already past gives 0, which isApplyGuildCD reads as no wait. With the server at 10000
    // and the next time at 13000, 3000 are left.
    return Math.max(this.info.nextCanApplyTime - TimerUtils.serverTime, 0);
  }
}
