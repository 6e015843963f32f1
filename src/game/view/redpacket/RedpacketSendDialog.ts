/*
 * Shows a packet that the player has just received, with a button to hand it out. What it looks
 * like comes from the reference row of the packet, and whether it can still go out is asked of
 * RedPacketProxy and the guild rule. After a tap the dialog closes and handOut() does the sending
 * and the final tip.
 */
import { CmdCode, type net } from '@gen/net';
import { RedpacketSendDialogUI } from '@gen/ui/redpacket/RedpacketSendDialogUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { canHandOut, handOut } from './handOut';
import { RedPacketProxy } from './RedPacketProxy';
import { RedpacketUtils } from './RedpacketUtils';
import { fitsGuild, packetRef } from './redpacketRules';

/** The player has got a packet, and can hand it out at once. */
export class RedpacketSendDialog extends BaseMediator<RedpacketSendDialogUI, readonly net.CmdRedPacketVO[]> {
  static readonly NAME = 'RedpacketSendDialog';

  private get packet() {
    // The arguments are a list with the packet in first place, so an opener has to wrap it: args:
    // [packet].
    return this.getArgs()[0]!;
  }

  /** He may have handed it out since he was told of it, or left his guild. */
  override isThere() {
    const { uniqueId } = this.packet;
    // The proxy drops a packet from this list once the server has confirmed the handing out, so a
    // missing id means that it is gone.
    return fitsGuild(this.packet) && RedPacketProxy.re.getRedpacketSendArr().some(own => own.uniqueId === uniqueId);
  }

  init() {
    this.toDialog();
    this.setViewComponent(new RedpacketSendDialogUI());
  }

  override onInitUI() {
    const { ui, packet } = this;
    const { type, name, desc, diamondCount, count } = packetRef(packet);
    ui.imgBg.skin = RedpacketUtils.getBG1Skin(type);
    ui.btnSend.skin = RedpacketUtils.getTagSkin(type);
    ui.imgTitle.skin = RedpacketUtils.getTitleSkin(type);
    ui.imgCount.skin = RedpacketUtils.getImgCountBg1(type);
    ui.lbTitle.text = name;
    ui.lbDesc.text = desc;
    ui.lbDesc.color = RedpacketUtils.getTxtColor(type);
    ui.lbCount.text = `${diamondCount}`;
    ui.lbCount.color = RedpacketUtils.getTxtColor1(type);
    // Nobody has taken from it yet, so both numbers are the full count: a packet of 10 shares
    // reads 10/10.
    ui.lbShares.text = `${Language.m271}${count}/${count}`;
    UIHelper.bindClick(ui.btnSend, ({ target }) => {
      // Without the right guild the tip appears and the dialog stays open, with nothing sent.
      if (!canHandOut(packet, Language.p176)) return;
      BeMgr.it.bindCode(target, CmdCode.RedPacketSend);
      this.destroy();
      return handOut(packet);
    });
  }

  override finalClose() {
    // Announced by name, so that listeners can tell this dialog from others that send the same
    // event.
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, RedpacketSendDialog.NAME);
  }
}
