import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { onGuildChange } from '@/game/view/guild/onGuildChange';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { dailyLimit, fitsGuild, orderOf } from './redpacketRules';

const idOf = ({ baseInfo }: net.CmdRedPacketInfoVO) => baseInfo!.uniqueId;

/** Red packets: what others offer, what the player can hand out, and what became of his. */
export class RedPacketProxy extends BaseProxy {
  static readonly NAME = 'RedPacketProxy';
  static get re() {
    return proxy(RedPacketProxy);
  }

  /** Shares that the player took today. */
  canReceivedRedPacket = 0;
  /** One of his packets was handed out since he last looked at the records. */
  redpacketRecordNew = false;

  private offered: net.CmdRedPacketInfoVO[] = [];
  private own: net.CmdRedPacketVO[] = [];
  private handedOut: net.CmdRedPacketInfoVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.RedPacketSendBc, this, push => {
      this.hold(push.packet!);
      this.sendNotification(CmdCode.RedPacketSendBc, push.packet);
    });
    NetClient.it.on(CmdCode.RedPacketNewBc, this, push => {
      this.own.push(push.packet!);
      this.sendNotification(CmdCode.RedPacketNewBc, push.packet);
    });
    onGuildChange(this, this.sendRedPacketList);
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.RedPacketList, reply => this.holdOffered(reply));
  }

  getRedpacketReceivedArr() {
    return [...this.offered];
  }

  getRedpacketSendArr(): readonly net.CmdRedPacketVO[] {
    return this.own;
  }

  /** Whether one of his own can be handed out now. */
  canSend() {
    return this.own.some(fitsGuild);
  }

  /** What the player handed out, the latest first. */
  get records(): readonly net.CmdRedPacketInfoVO[] {
    return this.handedOut.toSorted((a, b) => b.expireTime - a.expireTime);
  }

  /** How many he can take right now. */
  getMinCount() {
    const open = this.offered.filter(packet => orderOf(packet, GlobalData.player.playerId) < 0).length;
    return Math.max(Math.min(open, dailyLimit() - this.canReceivedRedPacket), 0);
  }

  getPacket(uniqueId: number) {
    return [...this.offered, ...this.handedOut].find(packet => idOf(packet) === uniqueId);
  }

  sendRedPacketList() {
    return NetClient.it.ask(CmdCode.RedPacketList, {}, reply => this.holdOffered(reply));
  }

  sendRedPacketPersonalList() {
    return NetClient.it.ask(CmdCode.RedPacketPersonalList, {}, reply => {
      this.own = reply.packets;
      this.handedOut = reply.records;
    });
  }

  /** How a packet stands by now. */
  async sendRedPacketInfo(uniqueId: number) {
    const { packet } = await NetClient.it.ask(CmdCode.RedPacketInfo, { uniqueId }, reply => this.hold(reply.packet!));
    return packet!;
  }

  sendRedPacketSend(uniqueId: number) {
    return NetClient.it.askOnce(CmdCode.RedPacketSend, { uniqueId }, ({ packet }) => {
      this.own = this.own.filter(own => own.uniqueId !== uniqueId);
      this.hold(packet!);
      this.redpacketRecordNew = true;
    });
  }

  /** Tells of the packet itself, with whoever has taken his share by now. */
  async sendRedPacketTakeReward(uniqueId: number, playerId: number) {
    const { takenToday, packet } = await NetClient.it.sendOnce(CmdCode.RedPacketTakeReward, { uniqueId, playerId });
    this.canReceivedRedPacket = takenToday;
    this.hold(packet!);
    this.sendNotification(CmdCode.RedPacketTakeReward, packet);
  }

  private holdOffered({ packets, takenToday }: net.CmdRedPacketListRspMsg) {
    this.offered = packets;
    this.canReceivedRedPacket = takenToday;
  }

  private hold(packet: net.CmdRedPacketInfoVO) {
    const isOwn = packet.playerInfo!.playerId === GlobalData.player.playerId;
    const list = isOwn ? this.handedOut : this.offered;
    const index = list.findIndex(other => idOf(other) === idOf(packet));
    if (index < 0) list.push(packet);
    else list[index] = packet;
  }
}
