/*
 * Puts one place of the shared market before the player so that he can attack its holder. The
 * target comes in as view arguments, and the getters turn it into the pitch, point, loot share and
 * cost that the siege needs. Asking the server refreshes the stall's points, which KFStallVO
 * changes in place, so a point in the arguments shows its new holder without being replaced.
 */
import { CmdCode } from '@gen/net';
import { KFStallChallengeViewUI } from '@gen/ui/stall/kfStall/KFStallChallengeViewUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { AccountManager } from '@/login/AccountManager';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { KFStallPointVO, KFStallVO } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { StallSiegeBase } from './StallSiegeBase';
import { KF_ARENA, pitchOf, stallIdOf } from './stallRules';

export interface StallTarget {
  stallVo: KFStallVO;
  stallPointVO?: KFStallPointVO;
  rank: number;
}

/** A place in the market of all towns that the player would like to have. */
export class KFStallChallengeView extends StallSiegeBase<StallTarget> {
  static readonly NAME = 'KFStallChallengeView';

  init() {
    this.setViewComponent(new KFStallChallengeViewUI());
  }

  override listNotificationInterests() {
    return [...super.listNotificationInterests(), CmdCode.KfStallInfo, CmdCode.KfStallUpdateBc];
  }

  override askServer() {
    KFStallProxy.re.sendKFStallInfo(this.getArgs().stallVo.refId);
  }

  protected get pitch() {
    const { stallVo, rank } = this.getArgs();
    const pitch = pitchOf(stallIdOf(KF_ARENA, stallVo.refId, rank))!;
    // The stall's own income takes the place of whatever the pitch says. Ranks count from 1: rank
    // 1 reads the first number of the list, and a rank past its end earns 0.
    return { ...pitch, income: stallVo.getRankIncome(rank) };
  }

  protected get point() {
    return this.getArgs().stallPointVO;
  }

  protected get share() {
    return GameUtil.getConstantRefNumber('kfSuccessLootPercent');
  }

  protected get holder() {
    return this.point?.holder ?? Language.c98;
  }

  protected get isNear() {
    return this.point?.serverId === AccountManager.ins().getLoginServer()?.id;
  }

  protected get cost() {
    return GameUtil.getConstantRefValue('stallPowerConsume');
  }

  protected showHolder({ target }: ClickEvent) {
    BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
    // Needs a point, so it may only be reached where there is a holder to show.
    const { playerId, serverId } = this.point!;
    FriendUtil.showPlayerDetail(playerId, serverId);
  }

  protected start({ target }: ClickEvent) {
    const { stallVo, stallPointVO, rank } = this.getArgs();
    BeMgr.it.bindCode(target, CmdCode.KfStallBattle);
    // When no point came with the target, its rank serves as the index.
    KFStallProxy.re.sendKFStallBattle(stallVo.refId, stallPointVO?.index ?? rank, this.slots);
    // Closes without waiting for the reply; the proxy shows the battle once it arrives.
    this.onBtnClose();
  }
}
