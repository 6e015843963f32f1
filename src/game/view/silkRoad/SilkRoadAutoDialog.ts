/*
 * Sends the caravan on one automatic round after another and lists what each brought. run() loops
 * while isRunning holds and strength is left, and keeps the replies in rounds, from which draw()
 * works out the list and the sums. pause() and onClose() stop it only by clearing the flag, so a
 * round already asked for still comes back. The rewards are gathered and shown together at
 * closing.
 */
import { CmdCode, type net } from '@gen/net';
import { SilkRoadAutoDialogUI } from '@gen/ui/silkRoad/SilkRoadAutoDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hasStrength } from './hasStrength';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadUtil } from './SilkRoadUtil';

const { SILK_ROAD_COIN, SILK_ROAD_COIN2 } = eCURRENCY_INITIAL_TYPE;
const ROUND_MS = 700;

const nameOf = (cityId: number) => SilkRoadRefMgr.it.getCityRef(cityId)!.name;

/** The caravan trades by itself, city after city, until it is tired or called back. */
export class SilkRoadAutoDialog extends BaseMediator<SilkRoadAutoDialogUI> {
  static readonly NAME = 'SilkRoadAutoDialog';
  static readonly fnId = eOpenRefId.SilkRoadAuto;

  private rounds: net.CmdSilkRoadAutoRspMsg[] = [];
  private isRunning = false;
  /**
   * The level when the window was made; onClose() hands this one to celebrate(), not the level
   * reached by then.
   */
  private readonly level = SilkRoadProxy.re.level;

  init() {
    this.toDialog();
    this.setViewComponent(new SilkRoadAutoDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { list, btnStart } = this.ui;
    list.renderHandler = (cell, _, { fromCityId, info, bought, profit }: net.CmdSilkRoadAutoRspMsg) => {
      cell.lbWay.text = `${nameOf(fromCityId)} → ${nameOf(info.cityId)}`;
      cell.lbLoad.text = `载货${bought}`;
      cell.lbGain.text = `+${MathUtil.brief(profit)}`;
    };
    btnStart.onClick(event => (this.isRunning ? this.pause() : this.run(event)));
  }

  private get reward() {
    return this.rounds.flatMap(({ reward }) => reward);
  }

  override draw() {
    const { ui, rounds } = this;
    const coins = this.reward.filter(({ itemRefId }) => itemRefId === SILK_ROAD_COIN);
    ui.lbStrength.text = `${ItemUtils.getResItemNum(SILK_ROAD_COIN2)}`;
    ui.lbProfit.text = MathUtil.brief(rounds.reduce((sum, { profit }) => sum + profit, 0));
    ui.lbCoins.text = `${coins.reduce((sum, { count }) => sum + count, 0)}`;
    // Newest first in the list; toReversed() copies, so rounds itself stays in order.
    ui.list.array = rounds.toReversed();
    ui.lbEmpty.visible = !rounds.length;
    ui.btnStart.label = this.isRunning ? '暂停' : '出发';
    ui.btnStart.skin = this.isRunning ? 'btn-white' : 'btn-yellow';
  }

  private pause() {
    this.isRunning = false;
    UIHelper.showTips(Language.zz97);
    this.draw();
  }

  private async run(event: ClickEvent) {
    if (SilkRoadUtil.isAway()) return;
    if (!hasStrength(event)) return;
    const { re } = SilkRoadProxy;
    this.isRunning = true;
    try {
      while (this.isRunning && ItemUtils.getResItemNum(SILK_ROAD_COIN2)) {
        BeMgr.it.bindCode(event.target, CmdCode.SilkRoadAuto);
        // Taken before the send, because the round can raise it.
        const { level } = re;
        const round = await re.sendAuto();
        // onClose() has already shown the rounds kept so far, so a late one shows its own reward
        // here and is not pushed.
        if (this.isShut) {
          showReward(round.reward);
          return re.celebrate(level);
        }
        this.rounds.push(round);
        this.draw();
        await new Promise(resolve => setTimeout(resolve, ROUND_MS));
      }
      // Pausing and closing clear the flag, so it is still set here only when the strength ran
      // out.
      if (this.isRunning) UIHelper.showTips(Language.zz96);
    } finally {
      // Also reached when a send fails, so the button does not stay on pause.
      this.isRunning = false;
      if (!this.isShut) this.draw();
    }
  }

  override onClose() {
    // Must come before the flag is cleared, or the tip would not show.
    if (this.isRunning) UIHelper.showTips(Language.zz95);
    this.isRunning = false;
    showReward(this.reward);
    SilkRoadProxy.re.celebrate(this.level);
  }
}
