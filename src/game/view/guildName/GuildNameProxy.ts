import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { measures } from '@/game/view/dynamicActivity/activityRewards';
import { onGuildChange } from '@/game/view/guild/onGuildChange';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { GuildMassProxy } from './GuildMassProxy';
import { GuildNameTaskVO } from './GuildNameTaskVO';
import { bearsPrefix, GATHERING, type GuildNameTaskRef } from './guildNameRules';

/** The prefix that the members of the guild bear in these days, and what they get for it. */
export class GuildNameProxy extends BaseProxy {
  static readonly NAME = 'GuildNameProxy';
  static get re() {
    return proxy(GuildNameProxy);
  }

  private names = new net.CmdGuildNameInfoRspMsg();

  override onRegister() {
    measures[net.CmdEnumActivityType.guildNameActivity] = ref => {
      const task = new GuildNameTaskVO('', ref as GuildNameTaskRef, this.names);
      return this.isWorthy(task) ? task.getTaskProgress() : 0;
    };
    NetClient.it.on(CmdCode.GuildNameBc, this, push => {
      this.names = push;
      this.sendNotification(CmdCode.GuildNameBc, push);
    });
    // Who has come, gone or taken another name counts anew.
    EventCenter.ED.on(CmdCode.PlayerRename, this, this.sendGuildNameInfo);
    onGuildChange(this, this.sendGuildNameInfo);
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.GuildNameInfo, reply => {
      this.names = reply;
    });
  }

  /** Empty while the guild has none. */
  get prefixName() {
    return this.names.prefixName;
  }

  get isNamed() {
    return bearsPrefix(GlobalData.player.nickname, this.prefixName);
  }

  getTasks() {
    const { activity } = GuildMassProxy.re;
    const refs = activity?.getRefs<GuildNameTaskRef>('guildNameTaskRef') ?? [];
    return refs.map(ref => new GuildNameTaskVO(activity!.activityId, ref, this.names));
  }

  /** Whether the player's name allows him to claim a row. */
  isWorthy({ type }: GuildNameTaskVO) {
    return type === GATHERING || this.isNamed;
  }

  sendGuildNameInfo() {
    return NetClient.it.ask(CmdCode.GuildNameInfo, {}, reply => {
      this.names = reply;
    });
  }

  /** The new prefix has come before the reply. */
  sendGuildNamePrefix(prefixName: string) {
    return NetClient.it.askOnce(CmdCode.GuildNamePrefix, { prefixName });
  }

  sendDyGuildNameReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.DyGuildNameReward, { refId });
  }
}
