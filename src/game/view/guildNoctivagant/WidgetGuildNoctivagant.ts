/*
 * Puts a figure into the city that leads to the guild's night, and reports when its presence may
 * have to change. News about the members reaches tell(), which asks the city to update its icons,
 * while waits answers from the player's guild and GuildNoctivagantProxy whether the figure is
 * wanted.
 */
import { CmdCode } from '@gen/net';
import { WidgetGuildNoctivagantUI } from '@gen/ui/mainCity/item/WidgetGuildNoctivagantUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';
import { openGuildNight } from './openGuildNight';

const CHANGES = [CmdCode.GuildNoctivagantInfo, CmdCode.GuildNoctivagantBc];

/** Somebody with a lantern waits in the city while the player's guild walks without him. */
export class WidgetGuildNoctivagant extends WidgetGuildNoctivagantUI {
  constructor() {
    super();
    this.lbName.text = Language.kk28;
    UIHelper.bindClick(this, openGuildNight);
    for (const code of CHANGES) EventCenter.ED.on(code, this, this.tell);
  }

  /**
   * Nothing is stored, so each read follows the clock and the proxy. It turns false once the
   * player has dressed for the night.
   */
  get waits() {
    const { re } = GuildNoctivagantProxy;
    return GlobalData.player.guildId > 0 && re.isOpening() && !re.isJoinActivity();
  }

  private tell() {
    AppFacade.it.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  override destroy() {
    // Code, caller and method must match those given to on() in the constructor, or a destroyed
    // widget would go on sending updates.
    for (const code of CHANGES) EventCenter.ED.off(code, this, this.tell);
    super.destroy();
  }
}
