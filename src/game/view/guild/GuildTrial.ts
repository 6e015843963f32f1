import { CmdCode, net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The doors at which the people of a guild knock together. */
export class GuildTrial extends BaseProxy {
  /** By their ids. */
  guildBossInfoData: ReadonlyMap<number, net.CmdGuildBossInfo> = new Map();
  /** What the people of the guild are worth together. */
  guildBossTotalMemberPower = 0;

  override onRegister() {
    NetClient.it.on(CmdCode.GuildUnlockBossBc, this, push => {
      this.openDoor(push.refId);
      this.sendNotification(CmdCode.GuildUnlockBossBc, push);
    });
    NetClient.it.on(CmdCode.GuildBossUpdateBc, this, push => {
      this.holdBoss(push.bossInfo!);
      this.sendNotification(CmdCode.GuildBossUpdateBc, push);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.GuildBossList, fn: (reply: net.CmdGuildBossListRspMsg) => this.hold(reply) };
  }

  override clear() {
    this.guildBossInfoData = new Map();
    this.guildBossTotalMemberPower = 0;
  }

  async sendGuildBossListReqMsg() {
    const reply = await NetClient.it.send(CmdCode.GuildBossList);
    this.hold(reply);
    this.sendNotification(CmdCode.GuildBossList, reply);
    return reply;
  }

  async sendGuildBossBattleReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildBossBattle, { refId });
    this.holdBoss(reply.bossInfo!);
    this.sendNotification(CmdCode.GuildBossBattle, reply);
    return reply;
  }

  async sendGuildUnlockBossReqMsg(refId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GuildUnlockBoss, { refId });
    this.openDoor(reply.refId);
    this.sendNotification(CmdCode.GuildUnlockBoss, reply);
    return reply;
  }

  /** Reminds a member of the trial; 0 is everybody who has done nothing. */
  sendGuildBossTips(playerId: number, guildId: number) {
    return NetClient.it.sendAndNotify(CmdCode.GuildBossTips, { playerId, guildId });
  }

  private hold({ bossInfos, totalMemberPower }: net.CmdGuildBossListRspMsg) {
    this.guildBossInfoData = new Map(bossInfos.map(boss => [boss.refId, boss]));
    this.guildBossTotalMemberPower = totalMemberPower;
  }

  private holdBoss(boss: net.CmdGuildBossInfo) {
    this.guildBossInfoData = new Map(this.guildBossInfoData).set(boss.refId, boss);
  }

  private openDoor(refId: number) {
    const known = this.guildBossInfoData.get(refId);
    this.holdBoss(Object.assign(new net.CmdGuildBossInfo(), known, { refId, unlocked: true }));
  }
}
