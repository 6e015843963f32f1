/*
 * Draws one market as an entrance: its looks, the state of the player's own stall there, what it
 * pays and whether it is locked. `setData` does the common part, then branches to `drawKF` for the
 * market of all towns or to `drawLocal` for the others. Two timers keep the item current,
 * `updateTime` for the weekly countdown and `renew` for the end of the player's stall; both are
 * cleared at the start of each `setData`.
 */
import { StallArenaItemUI } from '@gen/ui/stall/item/StallArenaItemUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFStallMgr } from '../KFStallMgr';
import { KFStallStreetView } from '../KFStallStreetView';
import { RPStallPath } from '../RPStallCtrl';
import { StallProxy } from '../StallProxy';
import { StallStreetView } from '../StallStreetView';
import { marketPicture, stallPictures } from '../stallPictures';
import { KF_ARENA } from '../stallRules';

/** Markets with looks of their own: the button, and the outline of the name. */
const LOOKS: Record<number, [string, string]> = {
  1: ['ui/stall/stall_btn_01.png', '#ca8045'],
  [KF_ARENA]: ['ui/stall/stall_btn_02.png', '#f97486'],
};
/**
 * The empty skin is a signal too: `setData` then shows the market's picture instead of a button of
 * its own.
 */
const PLAIN: [string, string] = ['', '#6B3A1E'];
/** The finest stalls. */
const MOST = 3;
const SUNDAY = 7;
const TICK_MS = 1000;

/** The way to a market, and what is earned there. */
export class StallArenaItem extends StallArenaItemUI {
  private id = 0;

  get isKF() {
    return this.id === KF_ARENA;
  }

  setData(id: number) {
    this.id = id;
    // A pending tick or renewal belongs to what was drawn before, possibly another market, so both
    // go before anything new is started.
    this.timer.clear(this.updateTime);
    this.timer.clear(this.renew);
    const [skin, outline] = LOOKS[id] ?? PLAIN;
    this.btnEnter.skin = skin;
    this.imgPlace.skin = skin ? '' : marketPicture(id);
    this.btnEnter.onClick(event => this.enter(event));
    const { back, front } = stallPictures(id, MOST);
    this.imgBack.skin = back;
    this.imgFront.skin = front;
    this.lbName.strokeColor = outline;
    // Hidden first for every market; only `drawKF` brings the countdown back, and only when that
    // market is open.
    this.imgTime.visible = this.lbTime.visible = false;
    this.imgKF.visible = this.lbKF.visible = this.isKF;
    this.drawMine();
    if (this.isKF) this.drawKF();
    else this.drawLocal();
  }

  private drawMine() {
    const team = StallProxy.re.getTeamIn(this.id);
    const isOpen = !!team && StallProxy.re.isOpen(team);
    this.imgMine.visible = this.lbMine.visible = !!team;
    this.imgMine.skin = isOpen ? 'tag-green' : 'tag-gold';
    this.lbMine.text = isOpen ? Language.y150 : '可收摊';
    RPMgr.setNode(this, RPStallPath.closedPath(this.id));
    // The extra millisecond puts the redraw just after the end, not on it. With 6000 ms left the
    // timer is set to 6001, and `renew` then draws the stall anew.
    if (isOpen) this.timer.once(team.endTime! - TimerUtils.serverTime + 1, this.renew);
  }

  /**
   * Kept as a field because `timer.clear` needs the very function that was given to `timer.once`.
   */
  private readonly renew = () => this.setData(this.id);

  private drawKF() {
    const isOpen = OpenMgr.it.checkOpenId(eOpenRefId.kfStall);
    this.lbName.text = Language.c97;
    this.lock(isOpen ? '' : FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.kfStall)!.desc);
    this.imgTime.visible = this.lbTime.visible = isOpen;
    if (isOpen) this.updateTime();
    const stalls = KFStallMgr.it.kfStallVoDic.values;
    const incomes = stalls.flatMap(({ income }) => income);
    // Incomes of 5, 8 and 6 show as 5-8, a single one stands alone, and with no stalls known it is
    // 0. The check also keeps `Math.min` from being called with nothing, which would give
    // Infinity.
    const range = incomes.length > 1 ? `${Math.min(...incomes)}-${Math.max(...incomes)}` : (incomes[0] ?? 0);
    this.lbRewardCount.text = `${range}/${Language.p159}`;
    this.imgReward.skin = stalls[0]?.incomeIcon ?? '';
  }

  private drawLocal() {
    const ref = StallAreaRefMgr.it.getStallAreaRefById(this.id)!;
    const { re } = StallProxy;
    this.lbName.text = ref.name;
    this.imgReward.skin = PathUtil.getItem(ItemRefMgr.it.getItemRef(ref.itemRefId)!.icon);
    // `rewardLimit` is a text with a tilde between its two bounds: 100~200 gives 100 and 200.
    const [least, most] = ref.rewardLimit.split('~').map(Number);
    this.lbRewardCount.text = `${MathUtil.brief(least!)}-${MathUtil.brief(most!)}/${Language.p159}`;
    this.lock(re.canUnlock(ref) ? '' : re.getUnlockDesc(ref));
  }

  /**
   * An empty reason means unlocked, so a locked market must bring some text; the same text decides
   * on the lock and on whether the button works.
   */
  private lock(reason: string) {
    this.lbUnlock.text = reason;
    this.lbUnlock.visible = this.imgLock.visible = this.imgUnlock.visible = !!reason;
    this.btnEnter.disabled = !!reason;
  }

  /** The week of the towns' market ends when Sunday does. */
  readonly updateTime = () => {
    const end = TimerUtils.formatTimeWeekly(SUNDAY) + TimerUtils.oneDayMilliseconds;
    this.lbTime.text = TimerUtils.leftTime(end - TimerUtils.serverTime, `d${Language.xf08}hh:mm:ss`);
    // Each tick sets the next one, so the chain runs on until `setData` clears it.
    this.timer.once(TICK_MS, this.updateTime);
  };

  /**
   * Asks again at the moment of the tap whether the market is open, and does not rely on what was
   * last drawn. A locked one answers with its reason as a tip.
   */
  enter({ target }: ClickEvent) {
    if (this.isKF) {
      const { desc } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.kfStall)!;
      return OpenMgr.it.checkOpenId(eOpenRefId.kfStall) ? ViewMgr.it.push(KFStallStreetView) : UIHelper.showTips(desc);
    }
    const ref = StallAreaRefMgr.it.getStallAreaRefById(this.id);
    if (!ref) return undefined;
    if (!StallProxy.re.canUnlock(ref)) return UIHelper.showTips(StallProxy.re.getUnlockDesc(ref));
    BeMgr.it.bindView(StallStreetView.NAME, BeTransVO.create(target));
    return ViewMgr.it.push(StallStreetView, [this.id]);
  }
}
