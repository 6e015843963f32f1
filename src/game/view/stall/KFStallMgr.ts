import { net } from '@gen/net';
import type { KFStallRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { KFStallRefMgr } from '@/data/ref/StallRefs';
import { GameUtil } from '@/game/view/common/GameUtil';
import { serverName } from '@/game/view/common/serverName';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Dictionary } from '@/qj/util/Dictionary';

/** One of the places of a stall, and who holds it. */
export class KFStallPointVO extends net.CmdKfStallPoint {
  getPower() {
    return GameUtil.longToNumber(this.power);
  }

  /** Who holds it, with his town. */
  get holder() {
    return this.playerId > 0 ? `[${serverName(this.serverId, `S${this.serverId}`)}]${this.playerName}` : Language.c98;
  }
}

/** A stall of the market that all towns share. */
export class KFStallVO {
  points: KFStallPointVO[] = [];

  constructor(readonly ref: KFStallRef) {}

  get refId() {
    return this.ref.refId;
  }

  /** What its points earn a minute, the best first. */
  get income() {
    return this.ref.income.split(',').map(Number);
  }

  getRankIncome(rank: number) {
    return this.income[rank - 1] ?? 0;
  }

  get incomeIcon() {
    return new ItemVO(eCURRENCY_INITIAL_TYPE.STALL_ITEM).getItemIcon();
  }

  /** Open screens hold the points: they are changed in place. */
  update(infos: readonly net.CmdKfStallPoint[]) {
    for (const info of infos) {
      const known = this.points.find(({ index }) => index === info.index);
      if (known) Object.assign(known, info);
      else this.points.push(Object.assign(new KFStallPointVO(), info));
    }
    this.points.sort((a, b) => a.index - b.index);
  }
}

/** The market that all towns share, as far as the player has looked at it. */
export class KFStallMgr {
  static readonly it = new KFStallMgr();

  weekTips?: { players: net.CmdKFStallWeekTipsPlayer[] };
  private stalls?: Dictionary<KFStallVO>;

  get kfStallVoDic() {
    if (!this.stalls) {
      this.stalls = new Dictionary();
      for (const ref of KFStallRefMgr.it.getRefs()) this.stalls.set(ref.refId, new KFStallVO(ref));
    }
    return this.stalls;
  }

  clear() {
    this.weekTips = this.stalls = undefined;
  }
}
