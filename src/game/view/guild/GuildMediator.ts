import { UIHelper } from '@/game/view/common/UIHelper';
import type { View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildProxy } from './GuildProxy';

/** A room of the guild: open only to who belongs to it. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class GuildMediator<UI extends View = View, Args = any> extends BaseMediator<UI, Args> {
  override isThere() {
    const isMember = !!GuildProxy.re.guildInfoData;
    if (!isMember) UIHelper.showTips('你已离开商会');
    return isMember;
  }
}
