/*
 * Shows the player's place on the ladder, the income that grows with it, and the opponents to
 * challenge. ArenaProxy holds the data: askServer sends the requests, and the replies come back as
 * notifications that redraw either the opponents or the rest. Income is drawn once a second as
 * well, since it grows without any message. Flower and carps move on their own unless the player
 * wants stillness.
 */
import { CmdCode, net } from '@gen/net';
import { ArenaMainDialogUI } from '@gen/ui/arena/ArenaMainDialogUI';
import { CGuideUid, EnumRp, eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { showReward } from '@/game/view/item/showReward';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Ease, type Image, Tween, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ArenaProxy } from './ArenaProxy';
import { ArenaReportDialog } from './ArenaReportDialog';
import { ArenaWeekDialog } from './ArenaWeekDialog';
import { RPArenaPath } from './arenaCtrl';
import { divisionIcon, divisionName } from './arenaRanks';

const { HOUSE_CONTRACT } = eCURRENCY_INITIAL_TYPE;
const GOLDEN_RANK = 1;
/**
 * One full rise and fall takes this long; FLOAT is how far it goes to either side of its place.
 */
const FLOAT_MS = 3000;
const FLOAT = 4;
const SWIM_MS = 12_000;

/** The ladder: who one is there, what it earns, and whom to challenge next. */
export class ArenaMainDialog extends BaseMediator<ArenaMainDialogUI> {
  static readonly NAME = 'ArenaMainDialog';
  static readonly fnId = eOpenRefId.arena;

  init() {
    this.setViewComponent(new ArenaMainDialogUI());
  }

  override async load() {
    // The pictures of the look are awaited before the base class goes on loading; onInitUI puts
    // the same look on the stage.
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    await super.load();
  }

  override listNotificationInterests() {
    return [
      CmdCode.ArenaInfo,
      CmdCode.ArenaMatch,
      CmdCode.ArenaTakeReward,
      CmdCode.VipModuleChallengeCountList,
      CmdCode.VipModuleChallengeCountBc,
      CmdCode.VipBuyModuleChallengeCount,
      NotifyName.FIGHT_ATTR_CHANGE,
    ];
  }

  override handleNotification(notification: { getName(): unknown }) {
    // New opponents redraw the list alone. All other news leaves the rows untouched, so they do
    // not slide in again when only rank or income has changed.
    if (notification.getName() === CmdCode.ArenaMatch) this.drawOpponents();
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.arena;
    ui.viewTicket.dataSource = HOUSE_CONTRACT;
    ui.boxRestore.setData(HOUSE_CONTRACT);
    const ranking = { subArgs: { type: net.CmdRankType.arena } };
    UIHelper.bindClick(ui.btnRank, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.rank, ranking, event));
    bindView(ui.btnReport, ArenaReportDialog);
    UIHelper.bindClick(ui.btnShop, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.Arena_Shop, undefined, event));
    ui.btnRefresh.onClick(() => ArenaProxy.re.send2105(ArenaProxy.re.curRefId, true));
    ui.btnTake.onClick(event => this.take(event));
    RPMgr.setNode(ui.btnReport, RPArenaPath.report());
    RPMgr.setNode(ui.btnTake, RPArenaPath.reward());
    // The income is worked out from the server time, so it has to be redrawn though nothing
    // arrives.
    ui.timer.loop(1000, () => this.drawIncome());
    DressHelper.putModelWithClothes(ui.boxFigure, DressProxy.re.shownLook);
    if (!wantsStillness()) this.live();
  }

  override collectGuideNode() {
    const { list } = this.ui;
    // A function and not the button itself, because the recommended row is known only when the
    // opponents are there and can be another after each refresh.
    const find = () => list.cells.find(({ imgRecommended }) => imgRecommended.visible)?.btnChallenge;
    this.setGuideUI(CGuideUid.uid103, find);
  }

  override async askServer() {
    const { re } = ArenaProxy;
    re.send2101();
    // `false` keeps the opponents that are already matched; the refresh button sends `true`.
    re.send2105(re.curRefId, false);
    const week = await re.sendWeek();
    // The dialog may have been closed during the wait, and then the week must not pop up over
    // something else. Without a rank there is nothing to settle.
    if (week.rank && this.isOpen) ViewMgr.it.push(ArenaWeekDialog, week);
  }

  override draw() {
    const { ui } = this;
    const { vo } = ArenaProxy.re;
    ui.lbName.text = GlobalData.player.nickname;
    ui.lbLevel.text = `${GlobalData.player.level}级`;
    ui.lbPower.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    // No next restore time means that no ticket is on its way.
    ui.lbFull.visible = !VipProxy.re.getNextRestoreTime(HOUSE_CONTRACT);
    // Before the first ArenaInfo reply there is no rank to draw, while name, level and power are
    // known already.
    if (vo) this.drawRank(vo.currRank!);
    this.drawIncome();
  }

  private drawRank(rank: number) {
    const { ui } = this;
    ui.imgDivision.skin = divisionIcon(rank);
    ui.lbDivision.text = divisionName(rank);
    ui.lbRank.text = `第${rank}名`;
    const color = rank === GOLDEN_RANK ? 'gold' : 'pink';
    ui.imgFlowerBack.skin = `ui/arena/flower-${color}-back.png`;
    ui.imgFlowerFront.skin = `ui/arena/flower-${color}-front.png`;
  }

  private drawIncome() {
    const { lbIncome, barIncome, btnTake } = this.ui;
    const { vo, income } = ArenaProxy.re;
    // Never below 0, even when the server time lags behind the last reward.
    const waited = vo ? Math.max(TimerUtils.serverTime - vo.lastRewardTime!, 0) : 0;
    lbIncome.text = MathUtil.brief(income);
    barIncome.label = TimerUtils.leftTime(waited);
    // Milliseconds become minutes and then a share of the threshold: 1,800,000 ms are 30 minutes,
    // and with a threshold of 60 the bar stands at 0.5.
    barIncome.value = waited / 60_000 / RpRefMgr.it.threshold(EnumRp.ArenaReward);
    btnTake.skin = income ? 'btn-green' : 'btn-grey';
  }

  private async take({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.ArenaTakeReward);
    // Shows the reward and nothing more; the figures are redrawn when the notification of this
    // command arrives.
    const { reward } = await ArenaProxy.re.sendTakeReward();
    showReward(reward);
  }

  /** Others than before slide in; the same ones only change places. */
  private drawOpponents() {
    const { list } = this.ui;
    const { opponents, vo } = ArenaProxy.re;
    // Has to be read before the list gets its new array below, or nobody would ever be new.
    const known = new Set(list.array.map(({ playerId }) => playerId));
    // A single newcomer is enough for the whole list to slide in.
    const slidesIn = opponents.some(({ playerId }) => !known.has(playerId));
    const power = FightUtil.getTotalTalentPower();
    // The smaller rank is the better one. For a player at rank 50 with power 1000, an opponent at
    // 48 with 1200 is too strong, and one at 45 with 900 is recommended. The first that fits is
    // taken, and there may be none. Comparing needs `vo`, which is why askServer asks for it
    // before the opponents.
    const recommended = opponents.find(one => one.currRank! < vo!.currRank! && one.power! <= power);
    // Set before the array, since it carries the recommended one and the sliding of this very
    // round.
    list.renderHandler = (cell, index, one) => {
      cell.setData(one, one === recommended);
      // The index staggers the rows; -1 stands for no entrance.
      cell.enter(slidesIn ? index : -1);
    };
    list.array = opponents;
    // The lesson points at him.
    if (recommended && GuideNewProxy.re.isToTeach(ArenaMainDialog.fnId)) list.scrollTo(opponents.indexOf(recommended));
  }

  /** Flower and player rise and sink, carps cross the pond. */
  private live() {
    const { boxStage, imgKoi1, imgKoi2, timer } = this.ui;
    let time = 0;
    let height = 0;
    timer.frameLoop(elapsed => {
      time += elapsed;
      const before = height;
      // With 3000 ms for a turn, the height is 4 after 750 ms, 0 after 1500 and -4 after 2250.
      height = FLOAT * Math.sin((time / FLOAT_MS) * 2 * Math.PI);
      // Only the difference to the last frame is added, so the stage keeps the place the layout
      // gave it.
      boxStage.y += height - before;
    });
    // A carp starts left of the pond, waits, crosses it in 12 seconds and calls this again with a
    // pause of 2 seconds. The two first delays differ, so the carps do not swim side by side.
    const swim = (koi: Image, delay: number) => {
      koi.x = -160;
      koi.timer.once(delay, () => Tween.to(koi, { x: 850 }, SWIM_MS, Ease.linear, () => swim(koi, 2000)));
    };
    swim(imgKoi1, 500);
    swim(imgKoi2, 5000);
  }
}
