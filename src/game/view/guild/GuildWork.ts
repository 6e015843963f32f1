/*
 * Gathers in one abstract base what a guild builds, learns and fights, with the requests and
 * pushes for all three. A request whose reply is kept waits for it, writes it into the fields,
 * sends the notification and then returns it, so that listeners and the awaiting caller both find
 * the new state. Pushes take the same way through the same small helpers. If such a request fails,
 * the await throws: the fields stay as they were and no notification goes out.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { BaseProxy, type InitReqFn } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { skillAttrs } from './guildSkills';

/** What the people of a guild do together: they build, learn and fight. */
export abstract class GuildWork extends BaseProxy {
  guildBuildInfoData: readonly net.CmdGuildConstructInfo[] = [];
  guildBoxReceiveRefIds: readonly number[] = [];
  guildConstructHistoryData: readonly net.CmdGuildConstructHistory[] = [];
  /** What the guild knows; nothing while the player is in none. */
  guildTechnologyInfoData: readonly net.CmdGuildSkillInfo[] = [];

  /** The doors of the trial by their ids. */
  guildBossInfoData: ReadonlyMap<number, net.CmdGuildBossInfo> = new Map();
  /** What the people of the guild are worth together. */
  guildBossTotalMemberPower = 0;

  override onRegister() {
    // The function is handed over, not its result. It reads the skills when it is called, so one
    // registration is enough for all later changes.
    FightUtil.addSource('商会科技', () => skillAttrs(this.guildTechnologyInfoData));
    NetClient.it.on(CmdCode.GuildSkillLevelUpBc, this, push => {
      this.learn(push.guildSkillInfo!);
      this.sendNotification(CmdCode.GuildSkillLevelUpBc, push);
    });
    NetClient.it.on(CmdCode.GuildUnlockBossBc, this, push => {
      // The state is changed before the push is handed on; a listener that draws at once would
      // otherwise show the door still closed.
      this.openDoor(push.refId);
      this.sendNotification(CmdCode.GuildUnlockBossBc, push);
    });
    NetClient.it.on(CmdCode.GuildBossUpdateBc, this, push => {
      this.holdBoss(push.bossInfo!);
      this.sendNotification(CmdCode.GuildBossUpdateBc, push);
    });
  }

  override getInitReqFns(): InitReqFn[] {
    // The first replies go through the same helpers as later ones, so both fill the fields alike.
    // These handlers send no notification of their own.
    return [
      { cmdCode: CmdCode.GuildConstructInfo, fn: (reply: net.CmdGuildConstructInfoRspMsg) => this.holdBuilding(reply) },
      { cmdCode: CmdCode.GuildBossList, fn: (reply: net.CmdGuildBossListRspMsg) => this.holdBosses(reply) },
      { cmdCode: CmdCode.GuildSkillList, fn: (reply: net.CmdGuildSkillListRspMsg) => this.know(reply.guildSkillInfos) },
    ];
  }

  override clear() {
    // Goes through know and not straight to the field, because the fight power has to lose the
    // bonuses as well.
    this.know([]);
    this.guildBossInfoData = new Map();
    this.guildBossTotalMemberPower = 0;
  }

  async sendGuildConstructInfoReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildConstructInfo);
    // holdBuilding comes before the notification, whose listeners may read the fields at once.
    this.holdBuilding(reply);
    this.sendNotification(CmdCode.GuildConstructInfo, reply);
    return reply;
  }

  async sendGuildConstructReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildConstruct, { refId });
    const news = reply.constructInf!;
    // Puts the new info in the place of the old one and keeps the order of the list. If the list
    // hasn't been loaded yet, nothing matches and it stays empty.
    this.guildBuildInfoData = this.guildBuildInfoData.map(info => (info.refId === refId ? news : info));
    this.sendNotification(CmdCode.GuildConstruct, reply);
    return reply;
  }

  async sendGuildConstructBoxRewardReqMsg(boxRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildConstructBoxReward, { boxRefId });
    // The box is added to those already received as the reply names it, in a new array. A box that
    // was refused never gets here, since the await has thrown before.
    this.guildBoxReceiveRefIds = [...this.guildBoxReceiveRefIds, reply.boxRefId];
    this.sendNotification(CmdCode.GuildConstructBoxReward, reply);
    return reply;
  }

  async sendGuildConstructHistory() {
    const reply = await NetClient.it.send(CmdCode.GuildConstructHistory);
    this.guildConstructHistoryData = reply.histories;
    this.sendNotification(CmdCode.GuildConstructHistory, reply);
    return reply;
  }

  sendGuildConstructTips(playerId: number, guildId: number) {
    // Nothing of the reply is kept in a field, which is why this needs no steps of its own after
    // the request.
    return NetClient.it.sendAndNotify(CmdCode.GuildConstructTips, { playerId, guildId });
  }

  guildSkillIsOpen() {
    // An empty list means no guild or nothing loaded yet, and closes the function even if
    // FuncOpenProxy would open it.
    return { open: !!this.guildTechnologyInfoData.length && FuncOpenProxy.re.isOpen(eOpenRefId.guildTechnology) };
  }

  async sendGuildSkillListReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildSkillList);
    this.know(reply.guildSkillInfos);
    this.sendNotification(CmdCode.GuildSkillList, reply);
    return reply;
  }

  async sendGuildSkillLevelUpReqMsg(refId: number) {
    // The refId has to be among the known skills. For another one this throws inside the async
    // method, so the caller gets a rejected promise and nothing is sent.
    const { level } = this.guildTechnologyInfoData.find(skill => skill.refId === refId)!;
    const reply = await NetClient.it.sendOnce(CmdCode.GuildSkillLevelUp, { refId, level });
    this.learn(reply.guildSkillInfo!);
    this.sendNotification(CmdCode.GuildSkillLevelUp, reply);
    return reply;
  }

  async sendGuildBossListReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildBossList);
    this.holdBosses(reply);
    this.sendNotification(CmdCode.GuildBossList, reply);
    return reply;
  }

  async sendGuildBossBattleReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildBossBattle, { refId });
    // The reply brings the boss as he is after the fight, and he takes the place of the old entry.
    // The joint power of the members is not touched.
    this.holdBoss(reply.bossInfo!);
    this.sendNotification(CmdCode.GuildBossBattle, reply);
    return reply;
  }

  async sendGuildUnlockBossReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildUnlockBoss, { refId });
    // The push about an opened door calls openDoor too. The order of the two doesn't matter, since
    // opening an open door keeps what is known about it.
    this.openDoor(reply.refId);
    this.sendNotification(CmdCode.GuildUnlockBoss, reply);
    return reply;
  }

  /** Reminds a member of the trial; 0 is everybody who has done nothing. */
  sendGuildBossTips(playerId: number, guildId: number) {
    return NetClient.it.sendAndNotify(CmdCode.GuildBossTips, { playerId, guildId });
  }

  private holdBosses({ bossInfos, totalMemberPower }: net.CmdGuildBossListRspMsg) {
    // Builds the map anew, so a boss that the list no longer names is gone. If a refId came twice,
    // the later one would count.
    this.guildBossInfoData = new Map(bossInfos.map(boss => [boss.refId, boss]));
    this.guildBossTotalMemberPower = totalMemberPower;
  }

  private holdBoss(boss: net.CmdGuildBossInfo) {
    this.guildBossInfoData = new Map(this.guildBossInfoData).set(boss.refId, boss);
  }

  private openDoor(refId: number) {
    const known = this.guildBossInfoData.get(refId);
    // Known fields are kept and unlocked is set over them. An unknown door starts from an empty
    // info, because Object.assign skips an undefined source.
    this.holdBoss(Object.assign(new net.CmdGuildBossInfo(), known, { refId, unlocked: true }));
  }

  private learn(news: net.CmdGuildSkillInfo) {
    // Changes a skill that is already in the list; one that isn't there is not added.
    this.know(this.guildTechnologyInfoData.map(skill => (skill.refId === news.refId ? news : skill)));
  }

  /** Talents are as strong as their guild has learnt to be. */
  private know(skills: readonly net.CmdGuildSkillInfo[]) {
    // The list has to be in place before FightUtil hears of the change, since the registered
    // source reads this very field.
    this.guildTechnologyInfoData = skills;
    FightUtil.changed();
  }

  private holdBuilding({ boxRefIds, constructInfos }: net.CmdGuildConstructInfoRspMsg) {
    // Boxes and buildings come from one reply and are replaced together, so they belong to the
    // same moment.
    this.guildBoxReceiveRefIds = boxRefIds;
    this.guildBuildInfoData = constructInfos;
  }
}
