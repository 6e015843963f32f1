/*
 * Shows the timed races, one tab for each, with an hourglass, the player's progress, his gifts and
 * the three leaders. The races are read once, when the dialog is made; gifts, progress and ranks
 * come from the proxies at each draw. Opening asks the server for the best values and the ranking
 * of the open tab, and another tab asks for its own ranking.
 */
import { CmdCode } from '@gen/net';
import { DyLimitTimeActivityDialogUI } from '@gen/ui/dynamicActivity/dyLimitTimeActivity/DyLimitTimeActivityDialogUI';
import { DynamicActivityState, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';
import { DyLimitTimeActivityRankDialog } from './DyLimitTimeActivityRankDialog';

/** Pictures of the glass: the first is full, the last one nearly empty. */
const GLASSES = 5;
/**
 * In milliseconds, like the times it is compared with.
 */
const LAST_HOUR = 3600_000;
const HELP =
  '一、两天<br>沙子漏完为止。四样本事一起比，只算这两天里涨的。<br><br>二、奖励<br>到了就有，不看名次。势力和赚速，底子大的涨得慢，所以只跟同级的好手比：抵他两天涨的几成，就领到几成。忘了领的，会寄到信箱。<br><br>三、排行<br>看看谁爬得快。名次没有奖品，有面子。';

/** A glass in which the time runs down, those who climb in it, and gifts for how far one has come. */
export class DyLimitTimeActivityDialog extends BaseSubMediator<DyLimitTimeActivityDialogUI> {
  static readonly NAME = 'DyLimitTimeActivityDialog';
  static readonly fnId = eOpenRefId.limitActivity;

  /**
   * Kept for the life of the dialog, so tab indices go on matching even when a race is no longer
   * shown.
   */
  private readonly activities = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO();

  init() {
    this.setViewComponent(new DyLimitTimeActivityDialogUI());
  }

  /**
   * The picture for the time left. With 12 of 48 hours left, (1 - 12/48) * 5 is 3.75, which gives
   * noon-3; below one hour it is dusk. Without a race the defaults end long ago, so that is dusk
   * too.
   */
  private get glass() {
    const { startTime = 0, endTime = 1 } = this.activities[0] ?? {};
    const left = endTime - TimerUtils.serverTime;
    if (left < LAST_HOUR) return 'ui/limitTime/dusk.png';
    return `ui/limitTime/noon-${Math.min(Math.floor((1 - left / (endTime - startTime)) * GLASSES), GLASSES - 1)}.png`;
  }

  override listNotificationInterests() {
    return [
      CmdCode.RankInfo,
      CmdCode.LimitRewardActivityInfo,
      CmdCode.LimitRewardActivityUpdateBc,
      CmdCode.LimitRewardActivityReward,
      NotifyName.MAIN_CITY_UPDATE_ICON,
    ];
  }

  /**
   * An index of -1 counts as the first tab. Without races this is undefined in spite of its type,
   * so callers check first.
   */
  private get current() {
    return this.activities[Math.max(this.ui.tab.selectedIndex, 0)]!;
  }

  private get typeRef() {
    return DyLimitTimeActivityProxy.re.getTypeRef(this.current);
  }

  override onInitUI() {
    const { tab, btnGo, btnRank, btnTips, lbTime } = this.ui;
    const { re } = DyLimitTimeActivityProxy;
    if (!this.activities.length) return;
    for (const activity of this.activities) tab.addItem(re.getTypeRef(activity).tab);
    // State 0 is a gift that can be claimed, hence the negation.
    const isDue = (activityId: string) => re.getLimitTimeActivityRewardVO(activityId).some(one => !one.getState());
    // Opens on the first race with a gift to claim, else on the first tab.
    tab.selectedIndex = Math.max(
      this.activities.findIndex(({ activityId }) => isDue(activityId)),
      0,
    );
    tab.onSelect = () => this.enter();
    lbTime.show(this.current);
    // The arguments come from a function, so they fit the tab that is open when the button is
    // tapped.
    bindView(btnRank, DyLimitTimeActivityRankDialog, () => {
      const { typeRef } = this;
      return [typeRef.rankType, { typeRef, extInfo: re.getExtInfo(typeRef.refId) }];
    });
    UIHelper.bindClick(btnTips, () => UIHelper.showDescView(Language.p837, HELP));
    btnGo.onClick(event => {
      // The button stays tappable when the race is over and only tells so.
      if (re.activityState !== DynamicActivityState.going) return UIHelper.showTips(Language.p181);
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.typeRef.way, event);
    });
  }

  override askServer() {
    if (!this.activities.length) return;
    DyLimitTimeActivityProxy.re.sendInfo();
    RankProxy.re.send2203(this.typeRef.rankType);
  }

  /**
   * Draws at once with the ranks known so far; the answer to the request comes later.
   */
  private enter() {
    this.ui.list.scrollPosition = 0;
    RankProxy.re.send2203(this.typeRef.rankType);
    this.draw();
  }

  override draw() {
    const { ui, activities } = this;
    const { re } = DyLimitTimeActivityProxy;
    const activityId = this.current?.activityId;
    // Whoever still looks at it when it is gone has a letter with what he has not claimed.
    if (!activityId || !DynamicActivityProxy.re.isShown(activityId)) return;
    const { name, action, rankType } = this.typeRef;
    const gifts = re.getLimitTimeActivityRewardVO(activityId);
    // Takes the first unreached goal in the order of the refs, so these must rise for it to be the
    // nearest.
    const next = gifts.find(({ ref, progress }) => progress < ref.targetValue);
    for (const [i, one] of activities.entries())
      RPMgr.setIcon(
        re.getLimitTimeActivityRewardVO(one.activityId).some(gift => !gift.getState()),
        ui.tab.items[i]!,
      );
    ui.imgGlass.skin = this.glass;
    const isGoing = re.activityState === DynamicActivityState.going;
    ui.sand.visible = isGoing;
    ui.lbCaption.text = name;
    // The gifts of a race share one progress, so the first can speak for them. There must be at
    // least one.
    ui.lbProgress.text = gifts[0]!.write(gifts[0]!.progress);
    // Placed by the caption's width, so the caption must be written first.
    ui.lbProgress.x = ui.lbCaption.x + ui.lbCaption.width + 12;
    if (!next) ui.lbNext.text = '全都到手了';
    else ui.lbNext.text = isGoing ? `下一份 ${next.target}` : Language.p181;
    // Claimable gifts come first, then those to be earned, then the claimed. toSorted leaves
    // `gifts` itself in the order of the refs.
    GameUtil.setList(
      ui.list,
      gifts.toSorted((a, b) => a.getState() - b.getState()),
    );
    Object.assign(
      ui.btnGo,
      isGoing ? { skin: 'btn-yellow', label: action } : { skin: 'btn-grey', label: Language.p181 },
    );
    // A rank of 0 or less means no place, and another text stands in for it.
    const rank = RankProxy.re.myRankVO(rankType).getRank();
    ui.lbRank.text = rank > 0 ? `第 ${rank} 名` : Language.p185;
    const leaders = RankProxy.re.getRanks(rankType);
    for (const [i, figure] of [ui.imgFirst, ui.imgSecond, ui.imgThird].entries()) {
      // With fewer than three leaders the figures left over are hidden.
      figure.visible = !!leaders[i];
      if (leaders[i]) figure.skin = PathUtil.getFigureUrl(leaders[i].getAvatarRefId());
    }
  }
}
