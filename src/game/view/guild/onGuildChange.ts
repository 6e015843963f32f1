import { CmdCode } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';

/** For what each guild has of its own: calls back when the player has entered a guild or left his. */
export function onGuildChange(caller: object, ask: () => unknown) {
  NetClient.it.on(CmdCode.PlayerBc, caller, ({ attr }) => {
    if (attr.some(({ key }) => key === 'guildId')) ask.call(caller);
  });
}
