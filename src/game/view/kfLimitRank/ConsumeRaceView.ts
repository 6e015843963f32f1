/*
 * Runs the main screen of a race by what is spent; concrete views supply the layout through show.
 * Handlers are wired once in onInitUI, which also starts following the ranking, while draw fills
 * tabs, points, buttons and places from a ConsumeRace built over the current activity. Own
 * purchases arrive as notifications, which make the buyers drop and the ranking be asked for
 * again.
 */
import { isEvening } from '@/data/isEvening';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { isReady } from '@/game/view/dynamicActivity/activityRewards';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import type { FeastTitle } from '@/game/view/dynamicActivity/item/FeastTitle';
import { placeLook } from '@/game/view/race/drawRaceButton';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RankStageRewardProxy } from '@/game/view/race/RankStageRewardProxy';
import type { Button, Image, Label, List, Tab, UIComponent, View } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CONSUME_CAUSES, ConsumeRace } from './ConsumeRace';
import type { ConsumeBuyers } from './item/ConsumeBuyers';
import type { ConsumeStageItem } from './item/ConsumeStageItem';
import type { KfLimitTimeConsumeExchangeItem } from './item/KfLimitTimeConsumeExchangeItem';
import type { KfLimitTimeConsumeShopItem } from './item/KfLimitTimeConsumeShopItem';
import { KfLimitRankProxy } from './KfLimitRankProxy';
import { KfLimitTimeConsumeRankRewardDialog } from './KfLimitTimeConsumeRankRewardDialog';
import { giftBadge } from './kfLimitRankCtrl';

/** A layout with the prefab `ConsumeRaceFrame`. */
interface ConsumeRaceUI extends View {
  imgScene: Image;
  buyers: ConsumeBuyers;
  title: FeastTitle;
  btnClose: UIComponent;
  btnTips: UIComponent;
  btnRank: UIComponent;
  btnServer: UIComponent;
  btnGift: UIComponent;
  tab: Tab;
  lbPoints: Label;
  listStage: List<ConsumeStageItem>;
  btnClaimAll: Button;
  listShop: List<KfLimitTimeConsumeShopItem>;
  listExchange: List<KfLimitTimeConsumeExchangeItem>;
  lbPlace: Label;
  lbNext: Label;
  btnGo: Button;
}

/**
 * Positions in the tab: they must match the order in which onInitUI adds 阶段, 商店 and 兑换, and the
 * badge of the stages is set by the same index.
 */
const [STAGES, SHOP, EXCHANGE] = [0, 1, 2];
/** Where the list of stages ends. */
const ABOVE_PLACE = 110;
const ABOVE_BUTTON = 212;

/** A place where people carry home what they have spent on: gifts for so many points, parcels, and what points buy. */
export abstract class ConsumeRaceView<UI extends ConsumeRaceUI> extends BaseActivityMediator<UI, string | undefined> {
  protected show(ui: UI) {
    const { place } = this.race;
    // The place is part of the file name, so each place needs an evening and a day picture; the
    // atlas of carried things is named after it too.
    ui.imgScene.skin = `ui/kfLimitRank/${place}-${isEvening() ? 'evening' : 'day'}.png`;
    ui.buyers.carried = `carried-${place}`;
    this._atlasNames = ['activity', ui.buyers.carried];
    this.setViewComponent(ui);
  }

  /**
   * Every read wraps the current activity anew, so draw does not work with an old one. It presumes
   * that there is an activity.
   */
  protected get race() {
    return new ConsumeRace(this.activity!);
  }

  override listNotificationInterests() {
    return CONSUME_CAUSES;
  }

  override handleNotification(notification: Notification) {
    super.handleNotification(notification);
    const name = notification.getName();
    // The code depends on the kind of race: KfLimitRankBuy among towns, LimitRankBuy in this city.
    // A purchase in the other kind is passed to the base class but changes nothing here.
    if (name !== this.race.buyCode) return;
    this.ui.buyers.drop();
    this.race.askRanks();
  }

  override onInitUI() {
    const { ui, race } = this;
    const { info } = race;
    const { activityId } = info;
    this.fitItemsTopHeight = [ui.btnClose, ui.btnTips, ui.title, ui.btnRank, ui.btnGift, ui.btnServer];
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView(info.activityName, helpOf(race)));
    bindView(ui.btnRank, KfLimitTimeConsumeRankRewardDialog, () => activityId);
    RPMgr.setNode(ui.btnGift, giftBadge(info));
    ui.btnServer.visible = race.isOfTowns;
    for (const name of ['阶段', '商店', '兑换']) ui.tab.addItem(name);
    RPMgr.setNode(ui.tab.items[STAGES]!, activityBadge(info, 'kfLimitRankStageRef'));
    ui.tab.selectedIndex = STAGES;
    ui.tab.onSelect = () => this.draw();
    ui.listStage.renderHandler = (cell, _, stage) => cell.setData(stage);
    ui.listShop.renderHandler = (cell, _, ref) => cell.setData(ref, activityId);
    ui.listExchange.renderHandler = (cell, _, ref) => cell.setData(ref, activityId);
    ui.btnGo.onClick(event => {
      // Read at each tap, so the button leads to spending while the race runs and to the rewards
      // afterwards, in step with the label that draw gives it.
      if (race.isGoing) GetWayMgr.it.pushMediatorOfIdWithoutArgs(race.typeRef.way, event);
      else ViewMgr.it.push(KfLimitTimeConsumeRankRewardDialog, activityId);
    });
    race.follow(ui);
  }

  override askServer() {
    this.race.askPurchases();
  }

  override draw() {
    const { ui, race } = this;
    const { state, ranks, isGoing } = race;
    const { selectedIndex } = ui.tab;
    ui.listStage.visible = selectedIndex === STAGES;
    ui.listShop.visible = selectedIndex === SHOP;
    ui.listExchange.visible = selectedIndex === EXCHANGE;
    // Sorted into a new array by claimOrder, lowest first; the array that race.stages returned
    // stays as it was.
    ui.listStage.array = race.stages.toSorted((a, b) => claimOrder(a.state) - claimOrder(b.state));
    // Outside the tab of stages the function yields an empty list, so nothing can be claimed from
    // there.
    drawClaimAll(
      ui.btnClaimAll,
      () => (ui.listStage.visible ? race.stages.filter(isReady) : []),
      ({ ref, activityId }) => RankStageRewardProxy.re.sendTake(activityId, ref.refId),
    );
    // Has to come after drawClaimAll, since it reads whether the button is visible: the list then
    // ends at 212 instead of 110 to leave room for it.
    ui.listStage.bottom = ui.btnClaimAll.visible ? ABOVE_BUTTON : ABOVE_PLACE;
    // Entries without a price, or with a price of 0, are not sold here; they stay in the same
    // table, from which race.presents is read.
    ui.listShop.array = race.shopRefs.filter(({ price }) => price);
    ui.listExchange.array = [...race.pointsRefs];
    ui.lbPoints.text = MathUtil.brief(state?.points ?? 0);
    const { re } = KfLimitRankProxy;
    const { activityId } = race.info;
    RPMgr.setIcon(re.hasRankRewardRed(activityId) || re.hasServerRankRed(activityId), ui.btnRank);
    const toEarn = { skin: 'btn-yellow', label: race.typeRef.action };
    // The label stands after the spread, so it replaces any label that placeLook brings.
    Object.assign(ui.btnGo, isGoing ? toEarn : { ...placeLook(new RaceVO(race.info).placeRewards), label: '排名奖励' });
    // The ranking comes from a request of its own and may not be there yet. Everything above does
    // without it; the labels below keep their text until it arrives.
    if (!ranks) return;
    ui.buyers.setData(ranks);
    const { selfPersonInfo: me, selfServerInfo: town, personList } = ranks;
    // No entry of his own, or a rank of 0 or less, counts as not placed.
    const place = me && me.rank > 0 ? `第 ${me.rank} 名` : Language.p174;
    ui.lbPlace.text = town ? `区服第 ${town.rank} 名` : `我的排名 ${place}`;
    // Finds the nearest better tier, provided the table runs from the best places down. With
    // maxRank 1, 3, 10 and 50, a player at 20 gets 10; one without a place gets the last tier, 50.
    const next = race.info
      .getRefs<{ maxRank: number }>('kfLimitRankRewardRef')
      .findLast(({ maxRank }) => !me || me.rank <= 0 || maxRank < me.rank);
    // Whoever holds the last place of that tier, for 10 the entry at index 9; this needs
    // personList in order of rank. If he has 500 and the player 320, the label asks for 181, one
    // more than a tie. With fewer people than places there is no rival, and another text is shown.
    const rival = next && personList[next.maxRank - 1];
    // Among towns lbPlace already tells the town's rank, so the player's own place goes here once
    // the race is over.
    if (!isGoing) ui.lbNext.text = town ? `个人${place}` : Language.p181;
    else if (me?.rank === 1) ui.lbNext.text = '领先全场';
    else
      ui.lbNext.text = rival
        ? `再得 ${MathUtil.brief(rival.value - (me?.value ?? 0) + 1)} 进前 ${next.maxRank}`
        : '动手就能上榜';
  }
}

/**
 * The help text takes the rule for earning points from the type's ref, and mentions the town's
 * reward only in a race of towns.
 */
const helpOf = ({ typeRef, isOfTowns }: ConsumeRace) =>
  `一、积分<br>${typeRef.rule}。商店里的东西，买一样得一样的积分，当场拆开归你。<br><br>二、阶段<br>不比别人，积分到了就有。忘了领的，寄到信箱。<br><br>三、兑换<br>积分可以换礼，换掉的不影响名次。活动结束后一天内还能换，剩下的不留到下一场。<br><br>四、排名<br>结束后领奖${isOfTowns ? '。给本城添过积分的，再领一份区服奖' : ''}。`;
