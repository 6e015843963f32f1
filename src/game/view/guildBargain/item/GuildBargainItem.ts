/*
 * Draws one peddler's box, either with him at his stall or still on the road, depending on whether
 * an activity is given. setData does all the drawing and may be called again with news; the only
 * things kept between calls are the last percent, which tells whether the price fell, and his
 * resting place. The buttons send through GuildBargainProxy, and the new state comes back by
 * another setData.
 */
import { CmdCode, type net } from '@gen/net';
import type { GuildPeddlerRef } from '@gen/refs';
import { GuildBargainItemUI } from '@gen/ui/guildBargain/item/GuildBargainItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { GuildBargainRefMgr } from '@/data/ref/GuildBargainRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildBargainProxy } from '../GuildBargainProxy';
import { FULL, LOWEST, limitOf, priceAt, type visitsAt } from '../guildBargainRules';

/** Below this part of the price he sweats. */
const SWEATING = 80;
/** How far he walks to the guild's gate, and for how long. */
const ROAD = 460;
/**
 * With two days for 460, he covers 230 a day.
 */
const ROAD_MS = 2 * TimerUtils.oneDayMilliseconds;
const STEP = 6;
const STEP_MS = 160;
const STEP_EVERY_MS = 700;
/**
 * Offsets from his resting place, not from the last position. The final 0 brings him back exactly.
 */
const SHAKES = [10, -8, 0];
const SHAKE_MS = 90;

/** A peddler in front of the guild: his goods, their price, and who has talked it down. */
export class GuildBargainItem extends GuildBargainItemUI {
  /**
   * The percent drawn last. It starts at the full price, so a box that opens on a price already
   * cut shakes once as well.
   */
  private percent = FULL;
  /**
   * Taken before anything moves him. Reading x at the start of a shake could catch him halfway
   * through an earlier one, and he would drift.
   */
  private readonly home = this.imgPeddler.x;

  constructor() {
    super();
    const step = () => this.boxRoad.visible && Tween.hop(this.boxWalker, STEP, STEP_MS);
    // For a player who wants stillness the loop isn't even started. Otherwise it keeps running,
    // and step does nothing while the road is hidden.
    if (!wantsStillness()) this.timer.loop(STEP_EVERY_MS, step);
  }

  /** Without an activity he is still on his way. */
  setData(
    peddler: GuildPeddlerRef,
    visit: ReturnType<typeof visitsAt>[number],
    activity?: net.CmdGuildBargainActivity,
  ) {
    const goods = GuildBargainRefMgr.it.getGuildBargainRefById(visit.refId)!;
    // Without an activity these are the values of an untouched visit: full price, no cuts, and
    // below that no buyers.
    const { percent = FULL, cuts = [], info } = activity ?? {};
    const seats = limitOf() - (info?.players.length ?? 0);
    this.imgStall.skin = `ui/fight/stall-${peddler.stall}.png`;
    this.imgPeddler.skin = peddler.folk;
    this.imgPeddler.visible = !!activity;
    this.lbWords.text = activity ? wordsOf(peddler, percent, seats) : peddler.away;
    this.lbName.text = goods.name;
    this.listGoods.array = ItemUtils.design2itemList(goods.reward);
    this.lbPrice.text = `${priceAt(percent, goods)}`;
    this.lbOldPrice.text = percent < FULL ? `原价${goods.price}` : '';
    this.lbSeats.text = `还剩${seats}份，每人一份`;
    if (activity) this.lbTime.setData(visit.endTime, '{0}后收摊');
    else this.lbTime.setData(visit.startTime, '{0}后开摊');
    this.bar.visible = !!activity;
    // The bar measures the way from the full price to the lowest, not to zero. At 70 percent it is
    // (100 - 70) / (100 - 40) = 0.5, and at 40 it is full.
    this.bar.value = (FULL - percent) / (FULL - LOWEST);
    this.bar.label = percent === LOWEST ? '砍到底了' : `已砍${FULL - percent}%，最多${FULL - LOWEST}%`;
    this.listCuts.array = cuts;
    this.lbNobody.visible = !!activity && !cuts.length;
    this.boxRoad.visible = !activity;
    this.imgWalker.skin = peddler.folk;
    // With one day to go he is at 460 * (1 - 0.5) = 230. With three days to go the part would be
    // -0.5, so it is held at 0 and he waits at the start.
    this.boxWalker.x = ROAD * Math.max(1 - (visit.startTime - TimerUtils.serverTime) / ROAD_MS, 0);
    this.btnCut.visible = this.btnBuy.visible = !!activity;
    if (activity) this.drawButtons(activity.startTime, seats, priceAt(percent, goods), goods.name);
    // The comparison must come before the new percent is stored. A rise, as when a fresh visit
    // starts at 100 again, doesn't shake him.
    if (percent < this.percent) this.shake();
    this.percent = percent;
  }

  private drawButtons(startTime: number, seats: number, price: number, goods: string) {
    const { btnCut, btnBuy } = this;
    const hasCut = GuildBargainProxy.re.hasCut(startTime);
    const hasBought = GuildBargainProxy.re.getActivityBuy(startTime);
    btnCut.label = hasCut ? '已砍价' : Language.y210;
    btnCut.skin = hasCut ? 'btn-grey' : 'btn-blue';
    btnCut.onClick(event => this.cut(startTime, event));
    // Having bought comes before being sold out, so a buyer of the last share reads that he has
    // bought it.
    btnBuy.label = hasBought ? '已买下' : seats ? '买一份' : '卖完了';
    btnBuy.skin = hasBought || !seats ? 'btn-grey' : 'btn-green';
    btnBuy.onClick(event => {
      // The grey button still answers: its own label says why nothing can be bought.
      if (hasBought || !seats) return UIHelper.showTips(btnBuy.label);
      UIHelper.showConfirmView(`花${price}钻石买下“${goods}”？`, () => this.buy(startTime, price, event));
    });
  }

  private async cut(startTime: number, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.GuildBargainCut);
    // This is what the player's own cut took off, not the price that is left.
    const { percent } = await GuildBargainProxy.re.sendGuildBargainCut(startTime);
    UIHelper.showTips(`一口砍下${percent}%，全商会都跟着便宜`);
  }

  private async buy(startTime: number, price: number, { target }: ClickEvent) {
    const cost = `1_${eCURRENCY_INITIAL_TYPE.DIAMONDS}_${price}`;
    // Checked before the request, so a player who is short of diamonds sends nothing.
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    BeMgr.it.bindCode(target, CmdCode.GuildBargainBuy);
    showReward((await GuildBargainProxy.re.sendGuildBargainBuy(startTime)).reward);
  }

  /** Every percent goes through his bones. */
  private shake() {
    const { imgPeddler, home } = this;
    const [right, left, back] = SHAKES.map(by => ({ x: home + by }));
    // Each move starts when the one before has ended. Side by side, the three would pull at the
    // same x.
    Tween.to(imgPeddler, right!, SHAKE_MS, Ease.quadOut, () =>
      Tween.to(imgPeddler, left!, SHAKE_MS, Ease.quadInOut, () => Tween.to(imgPeddler, back!, SHAKE_MS)),
    );
  }
}

/**
 * The order matters: an empty stall wins over the lowest price. With goods left, 40 makes him cry,
 * 79 makes him sweat, and 80 still gets the greeting.
 */
function wordsOf({ greeting, sweating, crying, soldOut }: GuildPeddlerRef, percent: number, seats: number) {
  if (!seats) return soldOut;
  if (percent === LOWEST) return crying;
  return percent < SWEATING ? sweating : greeting;
}
