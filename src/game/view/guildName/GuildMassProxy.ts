/*
 * Answers whether the guildNameActivity runs and hands out its record, asking DynamicActivityProxy
 * each time and storing nothing.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';

/** The days on which guilds gather. */
export class GuildMassProxy extends BaseProxy {
  static readonly NAME = 'GuildMassProxy';
  static get re() {
    return proxy(GuildMassProxy);
  }

  /** Nothing between two gatherings. */
  get activity() {
    return DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.guildNameActivity);
  }

  get isOpen() {
    const { guildNameActivity } = net.CmdEnumActivityType;
    // Both must hold: the function is open for the player, and the activity itself is open. If the
    // first fails, the second isn't asked.
    return FuncOpenProxy.re.isOpen(eOpenRefId.guildMass) && DynamicActivityProxy.re.activityIsOpen(guildNameActivity);
  }
}
