/*
 * Draws one offered packet and decides what a tap on it does. drawState() picks between a mark and
 * the button, and a countdown changes that by itself when the time is up. The tap shows the takes
 * of a finished packet, and otherwise asks canTake() before takeShare() goes to the server.
 */
import { CmdCode, type net } from '@gen/net';
import { RedpacketReceiveItemUI } from '@gen/ui/redpacket/item/RedpacketReceiveItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { RedpacketUtils } from '../RedpacketUtils';
import { endOf, isExpired, isFinished, packetRef, takeOf } from '../redpacketRules';
import { canTake, openPacket, takeShare } from '../takePacket';

/** A packet that somebody offers. */
export class RedpacketReceiveItem extends RedpacketReceiveItemUI {
  /**
   * The item keeps the object it was given, while the proxy replaces packets instead of changing
   * them. Later takes therefore show only after another call with the newer object.
   */
  setData(packet: net.CmdRedPacketInfoVO) {
    const { playerName, playerPersonality, vipLevel, level } = packet.playerInfo!;
    const { type, diamondCount } = packetRef(packet.baseInfo!);
    this.imgBg.skin = RedpacketUtils.getImgBgSkin(type);
    this.imgCount.skin = RedpacketUtils.getImgCountBg(type);
    this.btnTake.skin = RedpacketUtils.getTagSkin(type);
    this.viewHead.setData(playerPersonality, vipLevel);
    this.lbLevel.text = `${level}级`;
    this.lbName.text = playerName;
    this.lbDesc.text = packet.blessing;
    this.lbDesc.color = RedpacketUtils.getTxtColor(type);
    this.lbCount.text = `${diamondCount}`;
    this.lbCount.color = RedpacketUtils.getTxtColor1(type);
    this.drawState(packet);
    UIHelper.bindClick(this, ({ target }) => {
      // Who comes too late is told so by the server, which counts it.
      if (isFinished(packet)) return openPacket(packet.baseInfo!.uniqueId);
      // The whole item is the target, so a tap gets here even when a mark has hidden the button.
      // canTake() is what stops it.
      if (!canTake(packet)) return;
      BeMgr.it.bindCode(target, CmdCode.RedPacketTakeReward);
      return takeShare(packet);
    });
  }

  private drawState(packet: net.CmdRedPacketInfoVO) {
    const { lbTime } = this;
    // An empty string means that he has not taken a share, and mark() then shows the button.
    const taken = takeOf(packet, GlobalData.player.playerId) ? '已领取' : '';
    // Clears what an earlier packet left behind, since the two early returns set no time.
    lbTime.text = '';
    // The order decides which mark wins: finished, then expired, then already taken. Only the last
    // of these keeps the countdown running.
    if (isFinished(packet)) return this.mark('已抢完');
    if (isExpired(packet)) return this.mark(Language.Lang.l5);
    this.mark(taken);
    lbTime.setData(endOf(packet), `${Language.p361}:{0}`, () => {
      lbTime.text = '';
      this.mark(Language.Lang.l5);
    });
  }

  /** Says why there is nothing more to take. */
  private mark(text: string) {
    // Mask and button exclude each other: any text shows the mask and hides the button, an empty
    // one does the reverse.
    this.imgMask.visible = !!text;
    this.btnTake.visible = !text;
    this.lbMark.text = text;
  }
}
