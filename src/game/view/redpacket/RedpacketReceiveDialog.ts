/*
 * Holds one closed packet out to the player, with its giver, its worth and the time left.
 * isThere() decides from the state in RedPacketProxy whether there is still something to take, and
 * draw() closes the dialog with a tip when there is not. A tap on the button closes it as well and
 * leaves the rest to takeShare().
 */
import { CmdCode, type net } from '@gen/net';
import { RedpacketReceiveDialogUI } from '@gen/ui/redpacket/RedpacketReceiveDialogUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { RedPacketProxy } from './RedPacketProxy';
import { RedpacketUtils } from './RedpacketUtils';
import { endOf, isExpired, isFinished, packetRef } from './redpacketRules';
import { takeShare } from './takePacket';

/** A packet that somebody holds out to the player. */
export class RedpacketReceiveDialog extends BaseMediator<RedpacketReceiveDialogUI, net.CmdRedPacketInfoVO> {
  static readonly NAME = 'RedpacketReceiveDialog';

  private get row() {
    return packetRef(this.getArgs().baseInfo!);
  }

  override isThere() {
    // Looks the packet up by id, because the argument is as old as the invitation. One that the
    // proxy doesn't hold counts as gone, just like a finished or an expired one.
    const packet = RedPacketProxy.re.getPacket(this.getArgs().baseInfo!.uniqueId);
    return !!packet && !isFinished(packet) && !isExpired(packet);
  }

  init() {
    this.toDialog();
    this.setViewComponent(new RedpacketReceiveDialogUI());
  }

  override listNotificationInterests() {
    // The proxy stores the pushed packet before it passes this on, so isThere() already sees the
    // newer takes.
    return [CmdCode.RedPacketSendBc];
  }

  override onInitUI() {
    const { ui } = this;
    const packet = this.getArgs();
    const { type, diamondCount } = this.row;
    const { playerName, playerPersonality, vipLevel, level } = packet.playerInfo!;
    ui.imgBg.skin = RedpacketUtils.getBG1Skin(type);
    ui.btnTake.skin = RedpacketUtils.getTagSkin1(type);
    ui.imgCount.skin = RedpacketUtils.getImgCountBg1(type);
    ui.viewHead.setData(playerPersonality, vipLevel);
    ui.lbTitle.text = StringUtil.format(Language.kk41, playerName);
    ui.lbLevel.text = `${level}级`;
    ui.lbDesc.text = packet.blessing;
    ui.lbDesc.color = RedpacketUtils.getTxtColor(type);
    ui.lbCount.text = `${diamondCount}`;
    ui.lbCount.color = RedpacketUtils.getTxtColor1(type);
    // When the time runs out while the dialog is open, only the label changes here; the button
    // stays as it is.
    ui.lbTime.setData(endOf(packet), `${Language.p361}:{0}`, () => {
      ui.lbTime.text = Language.Lang.l5;
    });
    UIHelper.bindClick(ui.btnTake, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.RedPacketTakeReward);
      // The handler keeps the packet in a local constant, so taking the share goes on after the
      // dialog is closed.
      this.destroy();
      return takeShare(packet);
    });
  }

  /** Others may have been faster while he looked at it. */
  override draw() {
    if (this.isThere()) return;
    // Expiry is tested first, so a packet that is both expired and finished is reported as
    // expired.
    UIHelper.showTips(isExpired(this.getArgs()) ? Language.w248 : Language.m278);
    this.destroy();
  }
}
