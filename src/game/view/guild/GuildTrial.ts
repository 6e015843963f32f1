/*
 * Holds the doors of the trial by refId, and the joint power of the members. The list from the
 * server replaces everything, while a battle, an opened door or a push changes a single entry
 * through holdBoss. Each change makes a new map, so a map that somebody took earlier stays as it
 * was.
 */
import { CmdCode, net } from '@gen/net';
import { BaseProxy, DailyReqFn } from '@/qj/facade/BaseProxy';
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
    return new DailyReqFn(CmdCode.GuildBossList, reply => this.hold(reply));
  }

  override clear() {
    this.guildBossInfoData = new Map();
    this.guildBossTotalMemberPower = 0;
  }

  sendGuildBossListReqMsg() {
    return NetClient.it.ask(CmdCode.GuildBossList, {}, reply => this.hold(reply));
  }

  sendGuildBossBattleReqMsg(refId: number) {
    return NetClient.it.askOnce(CmdCode.GuildBossBattle, { refId }, reply => this.holdBoss(reply.bossInfo!));
  }

  sendGuildUnlockBossReqMsg(refId: number) {
    // The reply and the push about the same door may both arrive. Opening it a second time leaves
    // it open and changes nothing else.
    return NetClient.it.askOnce(CmdCode.GuildUnlockBoss, { refId }, reply => this.openDoor(reply.refId));
  }

  /** Reminds a member of the trial; 0 is everybody who has done nothing. */
  sendGuildBossTips(playerId: number, guildId: number) {
    return NetClient.it.askOnce(CmdCode.GuildBossTips, { playerId, guildId });
  }

  private hold({ bossInfos, totalMemberPower }: net.CmdGuildBossListRspMsg) {
    this.guildBossInfoData = new Map(bossInfos.map(boss => [boss.refId, boss]));
    this.guildBossTotalMemberPower = totalMemberPower;
  }

  private holdBoss(boss: net.CmdGuildBossInfo) {
    // The copy comes first and set works on it. A boss that wasn't known yet is added, a known one
    // is replaced as a whole.
    this.guildBossInfoData = new Map(this.guildBossInfoData).set(boss.refId, boss);
  }

  private openDoor(refId: number) {
    const known = this.guildBossInfoData.get(refId);
    // Later sources win, so unlocked becomes true whatever was known, and the other known fields
    // stay. For a door that isn't in the map, known is undefined, which Object.assign skips; what
    // remains is a fresh info with its refId and the open door.
    this.holdBoss(Object.assign(new net.CmdGuildBossInfo(), known, { refId, unlocked: true }));
  }
}
