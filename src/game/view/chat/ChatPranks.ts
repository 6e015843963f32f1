import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { EffectHelper } from '@/game/view/common/EffectHelper';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Whoever is here when a prank is played on him sees it happen. */
const FRESH_PRANK = 10_000;

/** The pranks that people in the chat play on each other. */
export class ChatPranks extends BaseProxy {
  /** Those that are being played, by whom they are played on. */
  private readonly pranks = new Map<number, net.CmdPrankInfo>();

  override onRegister() {
    NetClient.it.on(CmdCode.PlayerPrankBc, this, this.onBC1767);
    EventCenter.ED.on(NotifyName.PrankCheck, this, this.endPranks);
  }

  getPrank(playerId: number) {
    return this.pranks.get(playerId);
  }

  async sendPrankOther(targetId: number, prankOptId: number) {
    const { prank, reward } = await NetClient.it.sendOnce(CmdCode.PrankOther, { targetId, prankOptId });
    GlobalData.player.prank = prank!;
    showReward(reward);
    EffectHelper.playPrankEffect(prankOptId);
  }

  /** Somebody was pranked, or the player hears how many pranks he has left. */
  private onBC1767({ prank }: net.CmdPlayerPrankBC) {
    const { targetId, prankOptId, startTime } = prank!;
    const isNews = startTime > (this.getPrank(targetId)?.startTime ?? 0);
    this.hold(prank!);
    if (targetId === GlobalData.player.playerId) {
      GlobalData.player.prank = prank!;
      if (isNews && TimerUtils.serverTime - startTime < FRESH_PRANK) EffectHelper.playPrankEffect(prankOptId);
    }
    this.sendNotification(CmdCode.PlayerPrankBc, prank);
    this.sendNotification(CmdCode.ChatBc);
  }

  hold(prank: net.CmdPrankInfo) {
    if (!prank.prankOptId) return;
    this.pranks.set(prank.targetId, prank);
    ExpireTimerProxy.re.add(prank.endTime, { name: NotifyName.PrankCheck });
  }

  private endPranks() {
    for (const [id, { endTime }] of this.pranks) if (endTime <= TimerUtils.serverTime) this.pranks.delete(id);
    this.sendNotification(CmdCode.ChatBc);
  }
}
