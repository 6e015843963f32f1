import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { catLevel, catRatio, TOUCHES_A_DAY } from './catRules';

/** Before that there is enough that is new. */
const CAT_FROM_LEVEL = 48;

/** The lucky cat loses a bell in every shop each day. Whoever brings back enough of them has it for good. */
export class LuckyCatProxy extends BaseProxy {
  static readonly NAME = 'LuckyCatProxy';
  static get re() {
    return proxy(LuckyCatProxy);
  }

  private found: number[] = [];
  private isBought = false;
  private touched = 0;
  bells = 0;

  override onRegister() {
    NetClient.it.on(CmdCode.LuckyCatUnlockBc, this, push => {
      this.isBought = true;
      UIHelper.showTips('喵。（好，这家店归我看。你也归我看。）');
      this.sendNotification(CmdCode.LuckyCatUnlockBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.LuckyCatInfo, this.hold);
  }

  /** A bell lies in the player's shop. */
  hasBell(buildingRefId: number) {
    return !this.found.includes(buildingRefId);
  }

  /** 0 until it has moved in. */
  get level() {
    return catLevel(this.bells, this.isBought);
  }

  /** It waits outside until the player has found out about it. */
  get isThere() {
    return this.level > 0 || GlobalData.player.level >= CAT_FROM_LEVEL;
  }

  /** What it adds to each shop, in ten-thousandths. */
  get incomeRatio() {
    return catRatio(this.level);
  }

  /** How often its paw can still be shaken today. */
  get touchesLeft() {
    return this.level ? TOUCHES_A_DAY - this.touched : 0;
  }

  sendLuckyCatBell(buildingRefId: number) {
    return NetClient.it.askOnce(CmdCode.LuckyCatBell, { buildingRefId }, reply => {
      this.found = reply.found;
      this.bells = reply.bells;
    });
  }

  sendTouch() {
    return NetClient.it.askOnce(CmdCode.LuckyCatTouch, {}, reply => {
      this.touched = reply.touched;
    });
  }

  private readonly hold = ({ found, bells, isBought, touched }: net.CmdLuckyCatInfoRspMsg) => {
    Object.assign(this, { found, bells, isBought, touched });
  };
}
