/*
 * Keeps the client's picture of the player's guild and sends the requests that change it. Replies
 * and pushes write into the same fields, and a push is handed on as a notification after the
 * fields have changed, so that a listener reads the new state. Building, technology and trial are
 * parts of their own, which are registered, asked for their first data and cleared together with
 * this proxy. Whether the player is in a guild hangs on guildInfoData: hold fills it, or goes to
 * leave when the reply brings no guild, and leave empties it together with the parts.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { told } from '@/qj/net/Message';
import { NetClient } from '@/qj/net/NetClient';
import { GuildConstruction } from './GuildConstruction';
import { GuildTechnology } from './GuildTechnology';
import { GuildTrial } from './GuildTrial';
import { LOGS, NO_MEMBER } from './guildRules';

/** The player's guild, and what he is there. */
export class GuildProxy extends BaseProxy {
  static readonly NAME = 'GuildProxy';
  static get re() {
    return proxy(GuildProxy);
  }

  readonly construction = new GuildConstruction();
  readonly technology = new GuildTechnology();
  readonly trial = new GuildTrial();
  /**
   * The same three objects as above, for the loops. A part that isn't in this list would neither
   * listen to the server, nor ask for its first data, nor be emptied when the player leaves.
   */
  private readonly parts = [this.construction, this.technology, this.trial];
  /** Nothing while the player is in no guild. */
  guildInfoData?: net.CmdGuildInfo;
  powerType = net.CmdMemberType.MEMBER;
  /** Who waits for an answer; 0 for who may not give it. */
  applyListCount = 0;
  guilds: readonly net.CmdGuildBaseInfo[] = [];
  appliedGuildIds: readonly number[] = [];
  /**
   * Filled by sendGuildMemberListReqMsg. Pushes take somebody out or change his role, but they
   * don't add anybody, so a newcomer appears after the next request.
   */
  members: readonly net.CmdGuildMemberInfo[] = [];
  applicants: readonly net.CmdFriendBaseVO[] = [];
  /** The latest last. */
  logs: readonly net.CmdGuildLogInfo[] = [];

  override onRegister() {
    for (const part of this.parts) part.onRegister();
    const { GuildChangeBaseInfoBc, GuildMemberTypeBc, GuildExitBc, GuildLogInfoBc, GuildApplyCountBc } = CmdCode;
    NetClient.it.on(GuildChangeBaseInfoBc, this, push => {
      this.change(push.guildOptInfo!);
      this.sendNotification(GuildChangeBaseInfoBc, push);
    });
    NetClient.it.on(GuildMemberTypeBc, this, push => this.onRole(push));
    NetClient.it.on(GuildExitBc, this, push => {
      this.members = this.members.filter(({ baseInfo }) => baseInfo!.playerId !== push.targetPlayerId);
      // The reply to the player's own exit calls leave as well. Whichever comes second finds
      // guildInfoData empty and returns at once, so he reads the tip a single time.
      if (push.targetPlayerId === GlobalData.player.playerId) this.leave();
      this.sendNotification(GuildExitBc, push);
    });
    NetClient.it.on(GuildLogInfoBc, this, push => {
      // A log that comes late is sorted into its place: times 5 and 9 with a push of 7 become 5,
      // 7, 9. Cutting from the end then drops the oldest, so the sort has to come before the
      // slice.
      this.logs = [...this.logs, push.logInfo!].sort((a, b) => a.createTime - b.createTime).slice(-LOGS);
      this.sendNotification(GuildLogInfoBc, push);
    });
    NetClient.it.on(GuildApplyCountBc, this, push => {
      this.applyListCount = this.isLeader ? push.count : 0;
      this.sendNotification(GuildApplyCountBc, push);
    });
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.GuildInfo, reply => this.hold(reply)),
      ...this.parts.map(part => part.getInitReqFns()),
    ];
  }

  /** Wherever the player is, he reads it. Screens of the guild that are open close. */
  private leave() {
    // A player who logs in without a guild gets here through hold. He must not read that he was
    // put out of one.
    if (!this.guildInfoData) return;
    UIHelper.showTips(NO_MEMBER);
    // Emptying the technology part also tells FightUtil, so the bonuses of the guild end here too.
    for (const part of this.parts) part.clear();
    this.guildInfoData = undefined;
    this.powerType = net.CmdMemberType.MEMBER;
    this.applyListCount = 0;
    // The four lists share one empty array. That works as long as they are replaced as a whole and
    // nobody pushes into them.
    this.guilds = this.members = this.applicants = this.logs = [];
    this.appliedGuildIds = [];
    this.sendNotification(QJNotifyName.RENEW);
  }

  get isLeader() {
    // Compares by number, so the order of the enum's values counts: the leading roles have to come
    // first, and a role put in before VICE_PRESIDENT would get the same rights.
    return this.powerType <= net.CmdMemberType.VICE_PRESIDENT;
  }

  sendGuildInfoReqMsg() {
    return NetClient.it.ask(CmdCode.GuildInfo, {}, reply => this.hold(reply));
  }

  sendGuildInfoListReqMsg(searchKey?: string) {
    return NetClient.it.ask(CmdCode.GuildInfoList, { searchKey }, reply => {
      this.guilds = reply.guildInfos;
      this.appliedGuildIds = reply.appliedGuildIds;
    });
  }

  /** Without a guild: to any that has room and asks nothing. */
  sendGuildApplyReqMsg(guildId?: number) {
    return NetClient.it.askOnce(CmdCode.GuildApply, { guildId }, reply => {
      // A guild that lets people in at once may have done so before this runs. The player then has
      // a guildId, and no application is waiting.
      if (!GlobalData.player.guildId) this.appliedGuildIds = [...this.appliedGuildIds, reply.guildId];
    });
  }

  sendGuildCancelApplyReqMsg(guildId: number) {
    return NetClient.it.ask(CmdCode.GuildCancelApply, { guildId }, reply => {
      this.appliedGuildIds = this.appliedGuildIds.filter(id => id !== reply.guildId);
    });
  }

  sendGuildCreateReqMsg(badgeRefId: number, name: string, declaration: string, autoApply: boolean) {
    return NetClient.it.askOnce(CmdCode.GuildCreate, { badgeRefId, name, declaration, autoApply }, reply => {
      // The founder has his guild from the reply itself. A push about his role that comes later
      // finds guildInfoData filled and doesn't welcome him as a newcomer.
      this.guildInfoData = reply.guildInfo!;
      this.powerType = reply.type;
    });
  }

  sendGuildDetailedInfoReqMsg(guildId: number) {
    return NetClient.it.ask(CmdCode.GuildDetailedInfo, { guildId });
  }

  sendGuildMemberListReqMsg() {
    return NetClient.it.ask(CmdCode.GuildMemberList, {}, reply => {
      this.members = reply.memberInfos;
    });
  }

  sendGuildApplyListReqMsg() {
    return NetClient.it.ask(CmdCode.GuildApplyList, {}, reply => {
      this.applicants = reply.applies;
      // The length of the list just read takes the place of the count that pushes have told.
      this.applyListCount = reply.applies.length;
    });
  }

  sendGuildProcessApplyReqMsg(type: net.CmdApplyAction, targetId?: number) {
    return NetClient.it.askOnce(CmdCode.GuildProcessApply, { type, targetId });
  }

  sendGuildNominateReqMsg(targetId: number, type: net.CmdMemberType) {
    return NetClient.it.askOnce(CmdCode.GuildNominate, { targetId, type });
  }

  sendGuildKickMemberReqMsg(targetPlayerId: number) {
    return NetClient.it.askOnce(CmdCode.GuildKickMember, { targetPlayerId });
  }

  /** Who agreed to leave as a member may have become president since: the guild doesn't end with him. */
  sendGuildExitReqMsg(asMember = false) {
    return NetClient.it.askOnce(CmdCode.GuildExit, { asMember }, () => this.leave());
  }

  sendGuildChangeBaseInfoReqMsg(type: number, param: string) {
    return NetClient.it.askOnce(CmdCode.GuildChangeBaseInfo, { type, param });
  }

  sendGuildLogInfoListReqMsg() {
    return NetClient.it.ask(CmdCode.GuildLogInfoList, {}, reply => {
      this.logs = reply.logInfos;
    });
  }

  private hold(reply: net.CmdGuildInfoRspMsg) {
    const { guildInfo, type } = reply;
    if (!guildInfo) return this.leave();
    this.guildInfoData = guildInfo;
    this.powerType = type;
    // A count of 0 is taken over, since ?? passes over nothing but null and undefined. If told
    // gives none, the count known so far stays.
    this.applyListCount = told(reply, 'applyCount') ?? this.applyListCount;
  }

  /** Only what is present has changed. */
  private change(news: net.CmdGuildOptionalInfo) {
    const guild = this.guildInfoData;
    if (!guild) return;
    // A field goes to the guild itself if it has one of that name, else to its baseInfo: a new
    // bulletin lands on guildInfoData, a new declaration on guildInfoData.baseInfo. Both objects
    // are changed in place, so whoever holds them sees the news without asking again.
    for (const [key, value] of Object.entries(news))
      Object.assign(key in guild ? guild : guild.baseInfo!, { [key]: value });
  }

  private async onRole(push: net.CmdGuildMemberTypeBC) {
    const isMe = push.targetId === GlobalData.player.playerId;
    // Has to be read before the request below, whose reply fills guildInfoData and would make a
    // newcomer look like an old member.
    const isNew = isMe && !this.guildInfoData;
    if (isMe) this.powerType = push.type;
    for (const member of this.members) if (member.baseInfo!.playerId === push.targetId) member.type = push.type;
    this.sendNotification(CmdCode.GuildMemberTypeBc, push);
    if (!isMe) return;
    // Somebody let him in, or his rights have changed.
    this.technology.sendGuildSkillListReqMsg();
    this.trial.sendGuildBossListReqMsg();
    // The welcome needs the guild's name, which a newcomer gets with this reply; that is why this
    // request is awaited and the two before it are not.
    await this.sendGuildInfoReqMsg();
    if (isNew) UIHelper.showTips(`“${this.guildInfoData?.baseInfo?.name}”开了门，你是商会的人了`);
  }
}
