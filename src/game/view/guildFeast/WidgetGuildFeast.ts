import { WidgetGuildFeastUI } from '@gen/ui/mainCity/item/WidgetGuildFeastUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildFeastProxy } from './GuildFeastProxy';
import { openGuildFeast } from './openGuildFeast';

/** The cook comes into the city while the player's guild sits at the table. */
export class WidgetGuildFeast extends WidgetGuildFeastUI {
  constructor() {
    super();
    UIHelper.bindClick(this, openGuildFeast);
  }

  get waits() {
    return GuildFeastProxy.re.isFeasting;
  }
}
