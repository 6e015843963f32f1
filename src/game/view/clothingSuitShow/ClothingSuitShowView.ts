/*
 * Shows one of the player's exhibitions at a time and lets him fill it, invite guests, start it
 * and collect what it earned. Taps go through the proxy, which updates the shared state, and the
 * notifications listed here lead to a redraw from that state. A timer refreshes the parts that
 * depend on the clock once a second. The main button and the hall button each have two meanings,
 * chosen from the state both when drawn and when tapped.
 */
import { CmdCode, type net } from '@gen/net';
import { ClothingSuitShowViewUI } from '@gen/ui/clothingSuitShow/ClothingSuitShowViewUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothingSuitShowAssistDialog } from './ClothingSuitShowAssistDialog';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { ClothingSuitShowRankDialog } from './ClothingSuitShowRankDialog';
import { ClothingSuitShowRecordDialog } from './ClothingSuitShowRecordDialog';
import { RPFashionShowPath } from './fashionShowCtrl';
import { hallOf } from './item/ShowHall';
import { LIKES_A_DAY } from './suitShowRules';
import { visitNext } from './visit';

const GUESTS = 4;

/** The player's exhibition of suits: who stands where, what it earns, and how long it runs. */
export class ClothingSuitShowView extends BaseMediator<ClothingSuitShowViewUI> {
  static readonly NAME = 'ClothingSuitShowView';
  static readonly fnId = eOpenRefId.fashionShow;

  /**
   * An index into the shows in the order of their map, not a show id.
   */
  private page = 0;

  init() {
    this._laterPictures = [...this.bo.shows.keys()].map(hallOf);
    this.setViewComponent(new ClothingSuitShowViewUI());
  }

  override listNotificationInterests() {
    const { FashionShowInfo, FashionShowTakeSuit, FashionShowStart, FashionShowFinish } = CmdCode;
    const { FashionShowInvite, FashionShowLike, FashionShowBc, ClothingSuitActiveBc } = CmdCode;
    return [
      ...[FashionShowInfo, FashionShowTakeSuit, FashionShowStart, FashionShowFinish],
      ...[FashionShowInvite, FashionShowLike, FashionShowBc, ClothingSuitActiveBc],
    ];
  }

  override handleNotification(notification: Notification) {
    // The push arrives here after the proxy has asked for the info again, so the draw that follows
    // already includes the like or the loan.
    if (notification.getName() === CmdCode.FashionShowBc) this.welcome(notification.getBody());
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnLeft.onClick(() => this.turn(-1));
    ui.btnRight.onClick(() => this.turn(1));
    ui.boxTheme.onClick(() => this.tellTheme());
    ui.btnHall.onClick(event => this.serve(event));
    ui.btnMain.onClick(event => this.startOrFinish(event));
    ui.btnWatch.onClick(event => visitNext(event));
    bindView(ui.boxLikes, ClothingSuitShowRecordDialog);
    bindView(ui.btnRank, ClothingSuitShowRankDialog);
    bindView(ui.btnAssist, ClothingSuitShowAssistDialog);
    UIHelper.bindClick(ui.btnShop, event =>
      GetWayMgr.it.pushMediatorOfId(eGetWayType.FASHION_SHOW_SHOP, undefined, event),
    );
    RPMgr.setNode(ui.btnWatch, RPFashionShowPath.watch());
    RPMgr.setNode(ui.btnAssist, RPFashionShowPath.help());
    RPMgr.setNode(ui.btnMain, RPFashionShowPath.reward());
    RPMgr.setNode(ui.btnHall, RPFashionShowPath.seats());
    // Runs on the timer of the view, without any request: time left and earnings are worked out on
    // the client between replies.
    ui.timer.loop(1000, () => this.drawProgress());
    // Seats open with the player's level.
  }

  override askServer() {
    ClothingSuitShowProxy.re.requestInfo();
  }

  private get bo() {
    return ClothingSuitShowProxy.re.getClothingSuitShowBO();
  }

  private get showRefId() {
    // Falls back to show 1 while the map has no entry for the page, so the hall and its reference
    // data can be drawn before any show is known.
    return [...this.bo.shows.keys()][this.page] ?? 1;
  }

  private get ref() {
    return ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(this.showRefId)!;
  }

  /**
   * Needs both an empty seat in this show and a suit that stands nowhere. The label, the
   * visibility and the action of the hall button all rest on it.
   */
  private get canFill() {
    return !!this.bo.getEmptySeats(this.showRefId).length && !!this.bo.getIdleExhibits().length;
  }

  private turn(step: number) {
    // There is no range check here; draw hides the left button on the first page and the right one
    // on the last.
    this.page += step;
    this.draw();
  }

  override draw() {
    const { ui, bo, showRefId } = this;
    const { shows } = bo;
    ui.btnLeft.visible = this.page > 0;
    ui.btnRight.visible = this.page < shows.size - 1;
    ui.titleName.text = shows.size > 1 ? this.ref.name : '服饰展';
    ui.hall.setData(showRefId, shows.get(showRefId)?.seatInfos ?? [], true);
    ui.lbTheme.text = bo.theme.name;
    ui.lbLikes.text = `${bo.likeCount}/${LIKES_A_DAY}`;
    this.drawProgress();
  }

  /** What changes by itself while time passes. */
  private drawProgress() {
    const { ui, bo, showRefId } = this;
    const show = bo.shows.get(showRefId);
    const isRunning = bo.isRunning(showRefId);
    const { minutes } = this.ref;
    const passed = bo.getPassed(showRefId);
    const left = isRunning ? TimerUtils.leftTime(show!.endTime - TimerUtils.serverTime) : '';
    // Idle means that there is no show or that its earnings have been collected. A show whose time
    // is up but which is not collected is neither idle nor running, and it gets the texts for a
    // closed show with the button to collect.
    const isIdle = !show || show.finish;
    ui.lbTime.text = isIdle ? '等你开展' : isRunning ? `展览剩余 ${left}` : '圆满散场';
    // Both sides are in milliseconds. Two hours into a show of 480 minutes give 7,200,000 /
    // 28,800,000, a quarter of the bar.
    ui.bar.value = passed / (minutes * 60_000);
    const progress = [passed, minutes * 60_000].map(time => TimerUtils.leftTime(time, 'h:mm')).join('/');
    ui.bar.label = isIdle ? '还没开展' : `${isRunning ? '展览中' : '已结束'} ${progress}`;
    ui.lbEarned.text = MathUtil.brief(bo.getEarned(showRefId));
    // Number drops a useless zero after rounding to one decimal: 7.5 stays 7.5, while 8.0 is shown
    // as 8.
    ui.lbProfit.text = `${Number(bo.getProfit(showRefId).toFixed(1))}/分`;
    ui.btnMain.label = isIdle ? '开始展览' : '收取收益';
    // A running show has 2 guests, or 4 once the invitation is sent; otherwise the hall is empty.
    ui.hall.guestCount = isRunning ? (show!.invite ? GUESTS : 2) : 0;
    // Filling comes before inviting. While seats can be filled the button offers that, and the
    // invitation appears afterwards if the show is running and has sent none.
    ui.btnHall.visible = this.canFill || (isRunning && !show!.invite);
    ui.btnHall.label = this.canFill ? '一键布展' : '发请柬';
  }

  private tellTheme() {
    const { name, desc } = this.bo.theme;
    UIHelper.showDescView(name, desc);
  }

  /** Fills the hall with suits, and then with guests. */
  private async serve({ target }: ClickEvent) {
    // Taken once before waiting, so that turning the page meanwhile cannot change which show is
    // meant.
    const { showRefId } = this;
    // The same test as for the label, so the tap does what the button says.
    if (this.canFill) {
      BeMgr.it.bindCode(target, CmdCode.FashionShowTakeSuit);
      await ClothingSuitShowProxy.re.fillSeats(showRefId);
      return;
    }
    BeMgr.it.bindCode(target, CmdCode.FashionShowInvite);
    await ClothingSuitShowProxy.re.requestInvite(showRefId);
    UIHelper.showTips('请柬送出去了，客人正在路上');
  }

  private async startOrFinish({ target }: ClickEvent) {
    const { bo, showRefId } = this;
    // A show that is missing counts as finished, so the button starts it.
    if (bo.shows.get(showRefId)?.finish ?? true) {
      const why = bo.getIdleExhibits().length ? Language.p387 : Language.p380;
      // A show without profit is not started. The tip tells the player to fill the seats if he
      // can; if not, it depends on whether he has idle suits left.
      if (!bo.getProfit(showRefId)) return UIHelper.showTips(this.canFill ? '先请几套时装站上展位吧' : why);
      BeMgr.it.bindCode(target, CmdCode.FashionShowStart);
      return ClothingSuitShowProxy.re.requestStart(showRefId);
    }
    // A running show that has earned nothing yet is not collected. One whose time is up passes
    // this check whatever it earned, so it can be closed and started anew.
    if (bo.isRunning(showRefId) && !bo.getEarned(showRefId)) return UIHelper.showTips(Language.y13);
    const finish = async () => {
      BeMgr.it.bindCode(target, CmdCode.FashionShowFinish);
      const { reward } = await ClothingSuitShowProxy.re.requestFinish(showRefId);
      showReward(reward);
    };
    // Only an early end asks for confirmation, since it cuts short a show that could still earn.
    if (!bo.isRunning(showRefId)) return finish();
    UIHelper.showConfirmView('展览还没结束。现在收取，客人们就只好散场啦。', finish);
  }

  private welcome({ likedBy, lentBy }: net.CmdFashionShowBC) {
    if (lentBy) UIHelper.showTips(`${lentBy}的时装到了，去请它站上展位吧`);
    // One push may tell of a loan, a like or both; without a like there is nothing to cheer.
    if (!likedBy) return;
    this.ui.hall.cheer();
    UIHelper.showTips(`${likedBy}给你的展览点了赞`);
  }
}
