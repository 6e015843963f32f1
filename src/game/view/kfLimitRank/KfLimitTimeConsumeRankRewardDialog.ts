/*
 * Shows the reward tiers for players or for towns, the own rank, the time left and a button to
 * claim. The chosen tab is kept in selectIndex; draw, isDue and claim all go by it, so they mean
 * the same reward. Tiers and open rewards come from KfLimitRankProxy, while state, ranking and the
 * claim itself go through a ConsumeRace looked up by the activity's id.
 */
import { KfLimitTimeConsumeRankRewardDialogUI } from '@gen/ui/kfLimitRank/KfLimitTimeConsumeRankRewardDialogUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { celebrate } from '@/game/view/item/showReward';
import { placeLook } from '@/game/view/race/drawRaceButton';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { CONSUME_CAUSES, ConsumeRace } from './ConsumeRace';
import { KfLimitTimeConsumeRankRewardItem } from './item/KfLimitTimeConsumeRankRewardItem';
import { KfLimitTimeConsumeRankRewardTopItem } from './item/KfLimitTimeConsumeRankRewardTopItem';
import { KfLimitRankProxy } from './KfLimitRankProxy';

const SECOND = 1000;
const GAP = 8;
const TOP_RANK = 3;
/**
 * Index of tabPerson among the two tabs in onInitUI; any other index means the towns.
 */
const PERSONS = 0;

/** What the places bring, of the player and of his town. It is opened with the activity's id. */
export class KfLimitTimeConsumeRankRewardDialog extends BaseMediator<KfLimitTimeConsumeRankRewardDialogUI, string> {
  static readonly NAME = 'KfLimitTimeConsumeRankRewardDialog';
  override _atlasNames = ['activity'];

  private selectIndex = PERSONS;

  init() {
    this.toDialog();
    this.setViewComponent(new KfLimitTimeConsumeRankRewardDialogUI());
  }

  override listNotificationInterests() {
    return CONSUME_CAUSES;
  }

  /**
   * Looked up on each read and undefined once the activity is gone, which is why its users check
   * it or fall back.
   */
  private get race() {
    return ConsumeRace.of(this.getArgs());
  }

  override onInitUI() {
    const { tabPerson, tabServer, btnGet, lbTime } = this.ui;
    // The order pairs each tab with its title and gives selectIndex its meaning: 0 for persons, 1
    // for towns.
    for (const [i, tab] of [tabPerson, tabServer].entries()) {
      tab.setTitle([Language.y114, Language.y115][i]!);
      UIHelper.bindClick(tab, () => {
        this.selectIndex = i;
        this.draw();
      });
    }
    tabServer.visible = !!this.race?.isOfTowns;
    btnGet.onClick(event => this.claim(event));
    // The loop is started before the first drawTime, so that call can already stop it when no time
    // is left.
    lbTime.timer.loop(SECOND, this.drawTime);
    this.drawTime();
  }

  /**
   * An arrow function in a field keeps `this` and stays one and the same function, which lets
   * timer.clear find what timer.loop was given.
   */
  private readonly drawTime = () => {
    const { lbTime } = this.ui;
    // Counts down to closeTime, not to endTime, from which rewards can be claimed. A race that is
    // gone counts as 0, which also ends the timer.
    const left = Math.max((this.race?.info.closeTime ?? 0) - TimerUtils.serverTime, 0);
    // Days are written only above one full day: 25 hours left show a day and an hour, 23 hours
    // just the clock.
    const isLong = left > TimerUtils.oneDayMilliseconds;
    lbTime.text = TimerUtils.leftTime(left, isLong ? `dd${Language.p71} hh:mm:ss` : 'hh:mm:ss');
    if (!left) lbTime.timer.clear(this.drawTime);
  };

  private get isDue() {
    const { re } = KfLimitRankProxy;
    return this.selectIndex === PERSONS ? re.hasRankRewardRed(this.getArgs()) : re.hasServerRankRed(this.getArgs());
  }

  override draw() {
    const { race, ui, isDue } = this;
    // Without the player's state nothing is drawn, and the dialog stays as it was until a later
    // draw.
    if (!race?.state) return;
    const { re } = KfLimitRankProxy;
    const isOfPersons = this.selectIndex === PERSONS;
    ui.tabPerson.select(isOfPersons);
    ui.tabServer.select(!isOfPersons);
    ui.tabPerson.setRed(re.hasRankRewardRed(this.getArgs()));
    ui.tabServer.setRed(re.hasServerRankRed(this.getArgs()));
    this.drawTiers(isOfPersons);
    const place = getPlaceReward(
      race.info,
      isOfPersons ? KfLimitRankProxy.kfLimitRankRewardRef : KfLimitRankProxy.kfLimitServerRankRewardRef,
    );
    // While the race runs the button is grey, whatever the present place would bring. Afterwards
    // placeLook decides, with an empty list when there is no reward.
    Object.assign(
      ui.btnGet,
      race.isGoing ? { skin: 'btn-grey', label: Language.p200 } : placeLook(place ? [place] : []),
    );
    RPMgr.setIcon(isDue, ui.imgRed);
    const { selfPersonInfo, selfServerInfo } = race.ranks ?? {};
    // Falls back to 0 when the ranking or the own entry is missing, and that shows the same text
    // as having no place.
    const { rank = 0 } = (isOfPersons ? selfPersonInfo : selfServerInfo) ?? {};
    ui.lbRank.text = rank > 0 ? String(rank) : Language.p174;
  }

  private drawTiers(isOfPersons: boolean) {
    const { boxRank } = this.ui;
    const { re } = KfLimitRankProxy;
    // Goes over a copy, since destroying rows may change the list of children during the loop.
    for (const row of [...boxRank.children]) row.destroy();
    let y = 0;
    for (const tier of isOfPersons ? re.getRankList(this.getArgs()) : re.getServerRankList(this.getArgs())) {
      // Only tiers of persons that end at place 3 or better get the larger kind of row; a tier up
      // to 10 and all tiers of towns get the plain one.
      const isTop = isOfPersons && tier.maxRank <= TOP_RANK;
      const row = boxRank.addChild(
        isTop ? new KfLimitTimeConsumeRankRewardTopItem() : new KfLimitTimeConsumeRankRewardItem(),
      );
      row.setData(tier);
      row.y = y;
      // Rows may differ in height, so the offset is summed up: heights of 100 and 80 put the next
      // rows at 108 and 196. The box ends up with one gap below its last row.
      y += row.height + GAP;
    }
    boxRank.height = y;
  }

  private async claim({ target }: ClickEvent) {
    // The tab is read once, before the request, so changing tabs while waiting does not change
    // which reward is claimed.
    const { race, selectIndex, isDue } = this;
    const isServer = selectIndex !== PERSONS;
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs());
    if (!race?.state || !info) return;
    if (info.endTime > TimerUtils.serverTime) return UIHelper.showTips(Language.p850);
    // Asked before isDue, which is false for a taken reward as well; the other way round, the
    // player would be told that he has no place.
    if (isServer ? race.state.serverRankReward : race.state.rankReward) return UIHelper.showTips(Language.p196);
    if (!isDue) return UIHelper.showTips(Language.p174);
    BeMgr.it.bindCode(target, race.rewardCode);
    celebrate((await race.takeReward(isServer)).reward);
  }
}
