/*
 * Shows how one packet was shared out: the player's own share, the takes from the largest down,
 * and a button that thanks the giver or just closes. onInitUI() sets what is fixed at opening,
 * while draw() works out the takes again and ends in settle(), which sizes the list and moves the
 * button. Both read the packet through a getter that asks RedPacketProxy by id, so a redraw shows
 * takes that came in since. The dialog keeps no copy of its own.
 */
import { CmdCode, net } from '@gen/net';
import { RedpacketGrabInfoDialogUI } from '@gen/ui/redpacket/RedpacketGrabInfoDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { ChatProxy } from '@/game/view/chat/ChatProxy';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Stage, wantsStillness } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { openPocket } from './openPocket';
import { RedPacketProxy } from './RedPacketProxy';
import { RedpacketUtils } from './RedpacketUtils';
import { GUILD_PACKET, isExpired, isFinished, packetRef, takeOf } from './redpacketRules';

const AROUND_ROWS = 94;
/** Room for the notice that nobody has taken anything. */
const EMPTY = 220;
/**
 * Part of BUTTON, not added to it: of the 148 kept free below the list, 18 go here and 130 remain
 * from the top of the button down.
 */
const GAP = 18;
/** What the button needs below the list. */
const BUTTON = 148;

/** Who has got how much out of a packet. The flag tells that the player has just opened it. */
export class RedpacketGrabInfoDialog extends BaseMediator<
  RedpacketGrabInfoDialogUI,
  [packet: net.CmdRedPacketInfoVO, fresh?: boolean]
> {
  static readonly NAME = 'RedpacketGrabInfoDialog';

  /** As it stands by now: others go on taking. */
  private get packet() {
    // The argument only names the packet and serves as a fallback. The proxy puts a new object in
    // place of the old one when news arrives, so the argument may be out of date.
    const [packet] = this.getArgs();
    return RedPacketProxy.re.getPacket(packet.baseInfo!.uniqueId) ?? packet;
  }

  private get row() {
    return packetRef(this.packet.baseInfo!);
  }

  /**
   * Zero stands for "took nothing", and the rest of the dialog tests it that way.
   */
  private get won() {
    return takeOf(this.packet, GlobalData.player.playerId)?.diamonds ?? 0;
  }

  init() {
    this.setViewComponent(new RedpacketGrabInfoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSendBc, CmdCode.RedPacketInfo];
  }

  override onInitUI() {
    const { ui, won } = this;
    const { playerInfo, blessing } = this.packet;
    const [back, front] = RedpacketUtils.getOpenSkins(this.row.type);
    this.fitItemsTopHeight = [ui.boxTop, ui.boxCoins, ui.imgList];
    ui.imgBack.skin = back!;
    ui.imgFront.skin = front!;
    ui.viewHead.setData(playerInfo!.playerPersonality);
    ui.lbTitle.text = StringUtil.format(Language.kk41, playerInfo!.playerName);
    ui.lbBlessing.text = blessing;
    ui.boxWon.visible = won > 0;
    ui.lbMissed.visible = !won;
    ui.btnThank.label = won ? '谢谢老板' : '知道了';
    UIHelper.bindClick(ui.btnThank, () => (this.won ? this.thank() : this.destroy()));
    // The amount rolls up only for a packet opened just now, and only once openPocket() calls
    // back. When it is looked at again, or when stillness is wanted, the number stands there at
    // once.
    const number = ui.lbWon.getComponent(NumberRollScript)!;
    if (!this.getArgs()[1] || wantsStillness()) number.jumpTo(won);
    else openPocket(ui, () => number.rollTo(won));
  }

  override draw() {
    const { ui, packet, row } = this;
    const takes = packet.takeInfo.toSorted((a, b) => b.diamonds - a.diamonds);
    const isDone = isFinished(packet);
    // With takes of 20 and 50 from a packet of 5 shares and 200 diamonds, the labels read 2/5 and
    // 70/200.
    const sum = takes.reduce((all, { diamonds }) => all + diamonds, 0);
    ui.lbTaken.text = `已抢 ${takes.length}/${row.count} 个`;
    ui.lbDiamonds.text = `${sum}/${row.diamondCount} 钻石`;
    ui.list.renderHandler = (cell, index, take) => cell.setData(take, isDone && !index);
    ui.list.array = takes;
    ui.boxEmpty.visible = !takes.length;
    // The takes are sorted, so the first is the largest. isDone comes first and keeps takes[0]
    // from being read while the list may be empty; before the packet is finished nobody is called
    // the luckiest. settle() has to follow the filling of the list, since it reads its content
    // size.
    this.drawLuck(isDone && this.won === takes[0]!.diamonds);
    this.settle();
  }

  /** The list is as high as its rows, as far as there is room. */
  override settle() {
    const { imgList, list, btnThank } = this.ui;
    // With the list at y 300 on a stage 1280 high, room is 1280 - 300 - 148 = 832. Rows of 400
    // give a height of 494, rows of 900 are cut to 832 and the button lands at 1150. An empty list
    // has size 0 and so falls back to EMPTY, which gives 314.
    const room = Stage.it.height - imgList.y - BUTTON;
    imgList.height = Math.min(AROUND_ROWS + (list.contentSize || EMPTY), room);
    btnThank.y = imgList.y + imgList.height + GAP;
  }

  private drawLuck(isBest: boolean) {
    const { ui, packet, won } = this;
    const isOwn = packet.playerInfo!.playerId === GlobalData.player.playerId;
    // This text shows only if the player won nothing. His own packet gets a kind word in any case,
    // even when it has expired.
    const missed = isExpired(packet) ? Language.Lang.l5 : '手慢了';
    ui.lbRibbon.text = won ? (isBest ? '手气最佳' : '抢到啦') : this.row.name;
    ui.lbMissed.text = isOwn ? '心意到了' : missed;
  }

  /** Says so where the packet was handed out. */
  private async thank() {
    const channel = this.row.type === GUILD_PACKET ? net.ChatChannel.Guild : net.ChatChannel.World;
    const { playerName } = this.packet.playerInfo!;
    // Channel and name are read before the dialog closes, so the message does not depend on it any
    // more, and the player need not wait for the server.
    this.destroy();
    await ChatProxy.re.sendSendChat(channel, net.ChatType.NormalMsg, `谢谢${playerName}的红包！`);
  }
}
