import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { isEvening, nextChange } from '@/game/view/guild/guildEvenings';
import { onGuildChange } from '@/game/view/guild/onGuildChange';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { lastNight } from './nightRules';

const LANTERNS = 'GuildNightLanterns';

/** The evening on which the guild dresses up and walks: who has come, in what, and how it was judged. */
export class GuildNoctivagantProxy extends BaseProxy {
  static readonly NAME = 'GuildNoctivagantProxy';
  static get re() {
    return proxy(GuildNoctivagantProxy);
  }

  /** The members, the best looks first. Those without a look have not come. */
  members: readonly net.CmdGuildNightMember[] = [];
  private startTime = 0;

  override onRegister() {
    NetClient.it.on(CmdCode.GuildNoctivagantBc, this, push => {
      this.hold(push);
      this.sendNotification(CmdCode.GuildNoctivagantBc, push);
    });
    EventCenter.ED.on(LANTERNS, this, this.sendGuildNoctivagantInfo);
    onGuildChange(this, this.sendGuildNoctivagantInfo);
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.GuildNoctivagantInfo, this.hold);
  }

  isOpening() {
    return isEvening('noctivagant');
  }

  isJoinActivity() {
    return this.startTime === lastNight().startTime && !!this.own?.look;
  }

  get own() {
    return this.members.find(({ playerId }) => playerId === GlobalData.player.playerId);
  }

  sendGuildNoctivagantInfo() {
    return NetClient.it.ask(CmdCode.GuildNoctivagantInfo, {}, this.hold);
  }

  /** The new order of the members has come before the reply. */
  sendGuildNoctivagantDress(look: readonly number[]) {
    return NetClient.it.askOnce(CmdCode.GuildNoctivagantDress, { clothingRefId: [...look] });
  }

  sendGuildNoctivagantTips(playerId: number) {
    return NetClient.it.askOnce(CmdCode.GuildNoctivagantTips, { playerId });
  }

  private readonly hold = ({
    startTime,
    members,
  }: Pick<net.CmdGuildNoctivagantInfoRspMsg, 'startTime' | 'members'>) => {
    Object.assign(this, { startTime, members });
    ExpireTimerProxy.re.add(nextChange(['noctivagant']), { name: LANTERNS });
  };
}
