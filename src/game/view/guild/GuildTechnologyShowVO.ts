/*
 * Joins what the server says about one skill with its reference rows and the state of the guild,
 * and answers what a list entry has to show. Level and refId come from the info given at the
 * start, while guild and rows are looked up at each call. The small questions, whether it is
 * locked, at its end or affordable, come together in isReady.
 */
import type { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { GuildSkillLevelRefMgr, GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { percent } from '@/game/view/building/incomeSections';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { GuildMainShowVO } from './GuildMainShowVO';
import { GuildProxy } from './GuildProxy';

/** Something that the guild can learn, and how far it has come. */
export class GuildTechnologyShowVO {
  constructor(private readonly info: net.CmdGuildSkillInfo) {}

  static all() {
    return GuildProxy.re.technology.guildTechnologyInfoData.map(info => new GuildTechnologyShowVO(info));
  }

  getRefId() {
    return this.info.refId;
  }

  getTitle() {
    return this.ref.name;
  }

  /** What it does now, and what the next level will do. */
  getContent() {
    const { effect, step } = this.ref;
    // The effect grows evenly with the level. At level 3 with a step of 0.02, percent gets 0.06
    // for now and 0.08 for next.
    const [now, next] = [0, 1].map(more => percent((this.getLevel() + more) * step));
    const change = this.isMaxLevel() ? now : `${now} <font color="#1EA009">→ ${next}</font>`;
    return `${effect} ${change}`;
  }

  getSkin() {
    return PathUtil.getItem(this.ref.icon);
  }

  getLevel() {
    return this.info.level;
  }

  getCurrentGuildMaxSkillLevel() {
    // Without a guild the limit is 0, so isMaxLevel is true and no next step is offered.
    return this.guild?.limits.skillLimit ?? 0;
  }

  isLock() {
    // No guild counts as level 0, which locks whatever needs level 1 or more.
    return (this.guild?.base.level ?? 0) < this.ref.guildLevel;
  }

  getUnlockTip() {
    return `商会${this.ref.guildLevel}级开启`;
  }

  /** Of what the guild is ready for. */
  isMaxLevel() {
    // Two things can end the way: the limit of the guild, or a table without a row for the next
    // level. With a limit of 5, level 4 can go on if there is a row for 5, and level 5 can't.
    return this.getLevel() >= this.getCurrentGuildMaxSkillLevel() || !this.hasNext;
  }

  getItem() {
    // The price of the next step stands in the row of the level reached so far. Only the first
    // item of that cost is used.
    return ItemUtils.design2itemList(this.levelRef?.cost ?? '')[0];
  }

  /** Whether the player could take the next step at once. */
  get isReady() {
    return !this.isLock() && !this.isMaxLevel() && !!this.getItem()?.isEnough;
  }

  get ref() {
    return GuildSkillRefMgr.it.getGuildSkillRefById(this.info.refId)!;
  }

  private get levelRef() {
    return GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(this.info.refId, this.info.level);
  }

  private get hasNext() {
    return !!GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(this.info.refId, this.info.level + 1);
  }

  private get guild() {
    const { guildInfoData } = GuildProxy.re;
    return guildInfoData && new GuildMainShowVO(guildInfoData);
  }
}
