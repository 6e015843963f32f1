/*
 * Previews one saved outfit and sends it to the world or the guild channel. The argument is the
 * outfit's own `index`, which `onInitUI` looks up in the list and `share` passes on to the
 * request.
 */
import { net } from '@gen/net';
import { DressShareDialogUI } from '@gen/ui/dress/DressShareDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressHelper } from './DressHelper';
import { DressProxy } from './DressProxy';

const { World, Guild } = net.ChatChannel;

/** Shows a saved outfit to the town or to the guild. */
export class DressShareDialog extends BaseMediator<DressShareDialogUI, number> {
  static readonly NAME = 'DressShareDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new DressShareDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const outfit = DressProxy.re.outfitList.find(({ index }) => index === this.getArgs())!;
    ui.lbName.text = outfit.name;
    DressHelper.putModelWithClothes(ui.boxModel, outfit.look?.clothingRefId ?? []);
    ui.btnWorld.onClick(() => this.share(World));
    // Without a guild there is no channel to send to, so the player gets a tip and the dialog
    // stays open.
    ui.btnGuild.onClick(() => {
      if (GlobalData.player.guildId) this.share(Guild);
      else UIHelper.showTips(Language.p1006);
    });
  }

  private async share(channel: net.ChatChannel) {
    // Tip and closing wait for the request; if it rejects, neither happens and the player can try
    // again.
    await DressProxy.re.requestShare(this.getArgs(), channel);
    UIHelper.showTips(channel === World ? Language.y17 : '商会的伙伴们都看见了');
    this.onBtnClose();
  }
}
