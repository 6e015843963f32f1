import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { GuildConstructRefMgr } from '@/data/ref/GuildConstructRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Something to do for the guild, and how often it can still be done today. */
export class GuildBuildMoneyShowVO {
  constructor(private readonly info: net.CmdGuildConstructInfo) {}

  get ref() {
    return GuildConstructRefMgr.it.getGuildConstructRefById(this.info.refId)!;
  }

  get price() {
    return ItemUtils.design2itemList(this.ref.cost);
  }

  getCount() {
    return this.ref.limit - this.info.dailyCount;
  }

  getCost() {
    return this.info.dailyCount < this.ref.free ? Language.l69 : `${this.price[0]!.count}`;
  }

  /** How long the player rests before he can do it again, in milliseconds. */
  get wait() {
    return this.getCount() > 0 ? Math.max(this.info.nextConstructTime - TimerUtils.serverTime, 0) : 0;
  }

  get isFreeNow() {
    return this.getCount() > 0 && !this.wait && this.getCost() === Language.l69;
  }
}
