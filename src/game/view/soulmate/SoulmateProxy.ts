import { CmdCode, type net } from '@gen/net';
import type { SoulmateRef } from '@gen/refs';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { SoulmateDates } from '@/game/view/soulmateHoney/SoulmateDates';
import type { SoulmateCardVO } from '@/game/view/soulmateMeet/SoulmateCards';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** One of the four; `info` is there once he is the player's soulmate. */
export interface SoulmateVO {
  ref: SoulmateRef;
  info?: net.CmdSoulmateInfo;
  /** His meet cards that the player owns. */
  cardVO: SoulmateCardVO[];
}

/** The player's soulmates: who they are to him, and who is his favourite. */
export class SoulmateProxy extends SoulmateDates {
  static readonly NAME = 'SoulmateProxy';
  static get re() {
    return proxy(SoulmateProxy);
  }

  private readonly infos = new Map<number, net.CmdSoulmateInfo>();
  /** 0 while none is chosen. */
  favoriteRefId = 0;
  nextRestoreEnergyTime = 0;

  override onRegister() {
    super.onRegister();
    NetClient.it.on(CmdCode.SoulmateUnlockBc, this, push => {
      this.hold(push.soulmate!);
      this.sendNotification(CmdCode.SoulmateUnlockBc, push);
    });
    NetClient.it.on(CmdCode.SoulmateIntimacyInfoBc, this, push => {
      this.getInfo(push.soulmateRefId)!.intimacy = push.intimacy;
      this.sendNotification(CmdCode.SoulmateIntimacyInfoBc, push);
    });
  }

  override getInitReqFns() {
    return [
      ...super.getInitReqFns(),
      {
        cmdCode: CmdCode.SoulmateList,
        daily: true,
        fn: ({ soulmate }: net.CmdSoulmateListRspMsg) => {
          this.infos.clear();
          for (const info of soulmate) this.hold(info);
        },
      },
      {
        cmdCode: CmdCode.SoulmateInfo,
        fn: ({ favorite, nextRestoreEnergyTime }: net.CmdSoulmateInfoRspMsg) => {
          this.favoriteRefId = favorite?.soulmateRefId ?? 0;
          this.nextRestoreEnergyTime = nextRestoreEnergyTime;
        },
      },
    ];
  }

  override clear() {
    super.clear();
    this.infos.clear();
    this.favoriteRefId = 0;
    this.nextRestoreEnergyTime = 0;
  }

  /** All four, in the order of their table. */
  getSoulmateInfos(): SoulmateVO[] {
    return SoulmateRefMgr.it
      .getAllRefs()
      .map(ref => ({ ref, info: this.getInfo(ref.refId), cardVO: this.getCardsOf(ref.refId) }));
  }

  /** What the server knows of him; nothing until he is a soulmate. */
  getInfo(soulmateRefId: number) {
    return this.infos.get(soulmateRefId);
  }

  async sendChooseFavorite(soulmateRefId: number) {
    const reply = await NetClient.it.send(CmdCode.SoulmateChooseFavorite, { soulmateRefId });
    this.favoriteRefId = reply.soulmateRefId;
    this.sendNotification(CmdCode.SoulmateChooseFavorite, reply);
  }

  private hold(info: net.CmdSoulmateInfo) {
    this.infos.set(info.soulmateRefId, info);
  }
}
