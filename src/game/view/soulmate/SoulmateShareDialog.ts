/*
 * Previews a soulmate, with or without the player, and shares that picture to a chat channel. The
 * checkbox drives both the preview in draw and the flag that is sent. Either button leads through
 * ask, where the request goes out only after the player has confirmed. The soulmate's id is the
 * dialog's argument, and he must already be held by SoulmateProxy, since his current clothing is
 * read from there.
 */
import { CmdCode, net } from '@gen/net';
import { SoulmateShareDialogUI } from '@gen/ui/soulmate/view/SoulmateShareDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SoulmateProxy } from './SoulmateProxy';

/**
 * Read at run time, which is why `net` is imported here as a value and not as a type.
 */
const { World, Guild } = net.ChatChannel;

/** Shows a soulmate to the town or to the guild, alone or with the player beside him. */
export class SoulmateShareDialog extends BaseMediator<SoulmateShareDialogUI, number> {
  static readonly NAME = 'SoulmateShareDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateShareDialogUI());
  }

  override async load() {
    // Set before super.load() runs, so the base class already finds the pictures of the player's
    // current look when it loads.
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    const refId = this.getArgs();
    ui.lbName.text = SoulmateRefMgr.it.getSoulmateRefById(refId)!.name;
    DressHelper.putMaleModel(SoulmateProxy.re.getInfo(refId)!.clothingRefId, ui.boxMan);
    DressHelper.putModelWithClothes(ui.boxPlayer, DressProxy.re.shownLook);
    ui.checkTogether.selected = true;
    ui.checkTogether.onChange = () => this.draw();
    ui.btnWorld.onClick(event => this.ask(World, Language.p896, event));
    ui.btnGuild.onClick(event => {
      // Without a guild there is nobody to share with, so the player gets a tip and no
      // confirmation.
      if (GlobalData.player.guildId) this.ask(Guild, '商会', event);
      else UIHelper.showTips(Language.p1006);
    });
  }

  override draw() {
    const { boxMan, boxPlayer, checkTogether } = this.ui;
    boxPlayer.visible = checkTogether.selected;
    // Alone he stands 90 further right than beside the player, at 150 instead of 60.
    boxMan.x = checkTogether.selected ? 60 : 150;
  }

  private ask(channel: net.ChatChannel, name: string, { target }: ClickEvent) {
    UIHelper.showConfirmView(StringUtil.format(Language.y6, name), async () => {
      // Bound inside the callback, so declining the confirmation leaves no binding on the button.
      BeMgr.it.bindCode(target, CmdCode.SoulmateShare);
      // The checkbox is read on confirmation. If the request fails, the success tip and the
      // closing below are skipped and the dialog stays open.
      await SoulmateProxy.re.sendShare(this.getArgs(), channel, this.ui.checkTogether.selected);
      UIHelper.showTips(channel === World ? Language.y5 : '商会的伙伴们都看见了');
      this.onBtnClose();
    });
  }
}
