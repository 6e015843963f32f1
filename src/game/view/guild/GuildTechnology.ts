/*
 * Holds the skills of the player's guild and brings their bonuses into his fight power. The first
 * load, a refresh, a level-up of his own, a push about a level-up and the clearing all end in
 * know, which replaces the list and then tells FightUtil. The source registered at the start reads
 * the list whenever it is called, so it needs no new registration after a change.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy, InitReqFn } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { skillAttrs } from './guildSkills';

/** What the people of a guild learn together. */
export class GuildTechnology extends BaseProxy {
  /** Nothing while the player is in no guild. */
  guildTechnologyInfoData: readonly net.CmdGuildSkillInfo[] = [];

  override onRegister() {
    FightUtil.addSource('商会科技', () => skillAttrs(this.guildTechnologyInfoData));
    NetClient.it.on(CmdCode.GuildSkillLevelUpBc, this, push => {
      this.learn(push.guildSkillInfo!);
      this.sendNotification(CmdCode.GuildSkillLevelUpBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.GuildSkillList, reply => this.know(reply.guildSkillInfos));
  }

  override clear() {
    this.know([]);
  }

  guildSkillIsOpen() {
    // Without a guild the list is empty and the answer is no, whatever FuncOpenProxy says.
    return { open: !!this.guildTechnologyInfoData.length && FuncOpenProxy.re.isOpen(eOpenRefId.guildTechnology) };
  }

  sendGuildSkillListReqMsg() {
    return NetClient.it.ask(CmdCode.GuildSkillList, {}, reply => this.know(reply.guildSkillInfos));
  }

  sendGuildSkillLevelUpReqMsg(refId: number) {
    // The skill has to be in the list already; for an unknown refId this throws before anything is
    // sent. The level that goes along is the one the client knows, before the step.
    const { level } = this.guildTechnologyInfoData.find(skill => skill.refId === refId)!;
    return NetClient.it.askOnce(CmdCode.GuildSkillLevelUp, { refId, level }, reply =>
      this.learn(reply.guildSkillInfo!),
    );
  }

  private learn(news: net.CmdGuildSkillInfo) {
    // Replaces the skill with the same refId and leaves the others as they are. A skill that isn't
    // in the list is not added.
    this.know(this.guildTechnologyInfoData.map(skill => (skill.refId === news.refId ? news : skill)));
  }

  /** Talents are as strong as their guild has learnt to be. */
  private know(skills: readonly net.CmdGuildSkillInfo[]) {
    this.guildTechnologyInfoData = skills;
    FightUtil.changed();
  }
}
