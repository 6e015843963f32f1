import { CmdCode } from '@gen/net';
import { WidgetGuildNoctivagantUI } from '@gen/ui/mainCity/item/WidgetGuildNoctivagantUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildConst } from '@/game/view/guild/GuildConst';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';
import { openGuildNight } from './openGuildNight';

const CHANGES = [CmdCode.GuildNoctivagantInfo, CmdCode.GuildNoctivagantBc];

/** A lantern in the city while the player's guild walks without him. */
export class WidgetGuildNoctivagant extends WidgetGuildNoctivagantUI {
  constructor() {
    super();
    this.lbName.text = Language.kk28;
    UIHelper.bindClick(this, openGuildNight);
    RPMgr.setNode(this, GuildConst.NOCTIVAGANT_RED_POINT_PATH);
    for (const code of CHANGES) EventCenter.ED.on(code, this, this.draw);
    this.draw();
  }

  private draw() {
    const { re } = GuildNoctivagantProxy;
    this.visible = GlobalData.player.guildId > 0 && re.isOpening() && !re.isJoinActivity();
  }

  override destroy() {
    for (const code of CHANGES) EventCenter.ED.off(code, this, this.draw);
    super.destroy();
  }
}
