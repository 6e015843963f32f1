import { UIHelper } from '@/game/view/common/UIHelper';
import type { View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildProxy } from './GuildProxy';
import { NO_MEMBER } from './guildRules';

/** Whether the player belongs to a guild. If not, he reads so. */
export function isMember() {
  const { guildInfoData } = GuildProxy.re;
  if (!guildInfoData) UIHelper.showTips(NO_MEMBER);
  return !!guildInfoData;
}

/** A room of the guild: open only to who belongs to it. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class GuildMediator<UI extends View = View, Args = any> extends BaseMediator<UI, Args> {
  override isThere() {
    return isMember();
  }
}
