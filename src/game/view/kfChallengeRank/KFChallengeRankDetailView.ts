/*
 * Shows a race between towns, with a second tab for the people in it. The view is wired once in
 * `onInitUI`, and `draw` then reads the race and its standings afresh, so it can run whenever
 * something has changed. The button and the shop need just the activity; balloons, own standing
 * and list wait until standings are there. Between two draws the view keeps the places it has
 * shown, so that a row can move from its old place to its new one.
 */
import { CmdCode, net } from '@gen/net';
import { KFChallengeRankDetailViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankDetailViewUI';
import { eGetWayType, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { serverName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { drawRaceButton } from '@/game/view/race/drawRaceButton';
import { followRace } from '@/game/view/race/followRace';
import { RaceVO } from '@/game/view/race/RaceVO';
import { AccountManager } from '@/login/AccountManager';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFChallengeRankProxy } from './KFChallengeRankProxy';
import { KFChallengeRankRankView } from './KFChallengeRankRankView';
import { KFChallengeRankServerView } from './KFChallengeRankServerView';
import { KFChallengeRankShopView } from './KFChallengeRankShopView';
import { KFChallengeRankStageRewardView } from './KFChallengeRankStageRewardView';
import type { KfRankEntryVO, KfRankInfoVO } from './KfRankInfoVO';

/**
 * By the clock of the device, dusk lasts from 17:00 until 5:59 and morning from 6:00 until 16:59.
 */
const DUSK = 17;
const DAWN = 6;

/** The towns race in balloons, and their people among each other. */
export class KFChallengeRankDetailView extends BaseActivityMediator<KFChallengeRankDetailViewUI, string | undefined> {
  static readonly NAME = 'KFChallengeRankDetailView';
  static readonly fnId = eOpenRefId.kfChallengeRank;
  override _atlasNames = ['activity'];

  /** The places that were shown last, by who had them. */
  private places = new Map<number, number>();

  init() {
    const ui = new KFChallengeRankDetailViewUI();
    const hour = new Date().getHours();
    ui.imgSky.skin = `ui/race/sky-${hour >= DUSK || hour < DAWN ? 'dusk' : 'morning'}.png`;
    this.setViewComponent(ui);
  }

  getActivityType() {
    return net.CmdEnumActivityType.kfRankActivity;
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo, CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { ui } = this;
    const info = this.activity!;
    const race = new RaceVO(info);
    this.fitItemsTopHeight = ui.children;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.kfChallengeRank;
    ui.lbCaption.text = race.caption;
    for (const name of [Language.y115, Language.y114]) ui.tab.addItem(name);
    ui.tab.selectedIndex = 0;
    // The places are forgotten on a change of tab: they belong to the ids of the other list, and
    // rows would slide in from ranks that mean nothing here.
    ui.tab.onSelect = () => {
      ui.list.scrollPosition = 0;
      this.places.clear();
      this.draw();
    };
    ui.list.onSelect = (_, { serverId }) => ViewMgr.it.push(KFChallengeRankServerView, { race: info, serverId });
    const { activityId } = info;
    bindView(ui.btnStage, KFChallengeRankStageRewardView, () => activityId);
    bindView(ui.btnShop, KFChallengeRankShopView, () => activityId);
    bindView(ui.btnRank, KFChallengeRankRankView, () => activityId);
    UIHelper.bindClick(ui.btnChat, event => GetWayMgr.it.pushMediatorOfId(eGetWayType.Chat, { tabIndex: 0 }, event));
    RPMgr.setNode(ui.btnStage, activityBadge(info, race.stageTable));
    followRace(ui, info);
  }

  /**
   * The first tab, index 0, is that of the towns.
   */
  private get isOfTowns() {
    return !this.ui.tab.selectedIndex;
  }

  /**
   * Runs again and again, so it must not add anything that piles up. What stands above the return
   * for missing standings is drawn in any case.
   */
  override draw() {
    const { ui, activity } = this;
    const race = new RaceVO(activity!);
    const standings = KFChallengeRankProxy.re.getRankInfo(race.configId);
    drawRaceButton(ui.btnGo, race);
    ui.btnShop.visible = race.isGoing;
    if (!standings) return;
    // Without a chosen server the player is taken to be from town 1.
    const own = AccountManager.ins().getLoginServer()?.id ?? 1;
    ui.boxBalloons.setData(standings.serverList, own, serverName);
    // Comes after `setData`, so the balloons have their final standings when they celebrate.
    if (!race.isGoing) ui.boxBalloons.celebrate();
    if (this.isOfTowns) ui.self.showForTown(standings);
    else ui.self.showForPerson(standings, race.placesOf());
    this.drawList(standings, own);
  }

  /** Whoever has overtaken somebody comes past him. */
  private drawList({ serverList, personList }: KfRankInfoVO, own: number) {
    const { list } = this.ui;
    const rows = this.isOfTowns ? serverList : personList;
    const before = this.places;
    // True just while the array is being set. The list calls the handler again when it scrolls,
    // and rows that come into sight then must not slide.
    let isNew = true;
    list.renderHandler = (cell, _, row) => {
      const isOwn = this.isOfTowns && row.serverId === own;
      cell.setData(row, isOwn, isOwn ? gapTo(rows, row) : '');
      // From place 5 to place 3 gives 2, a row that has fallen gives a negative number. Whoever
      // wasn't in the list before gives 0 and stays where he is.
      if (isNew) cell.comeFrom((before.get(row.data.id) ?? row.rank) - row.rank);
    };
    // Set after the handler, which would otherwise still be the one of the last draw, with its
    // rows and places.
    list.array = rows;
    isNew = false;
    // Put in place of the old map and not written into it, as the handler goes on reading the old
    // one through `before`.
    this.places = new Map(rows.map(({ data, rank }) => [data.id, rank]));
  }
}

/** What the player's town lacks to the next place. */
function gapTo(rows: readonly KfRankEntryVO[], { rank, value }: KfRankEntryVO) {
  // Ranks count from 1 and rows from 0, so the row ahead is at `rank - 2`: for rank 3 that is
  // index 1. The leader gets index -1 and so nobody. This needs rows in the order of their ranks,
  // without gaps.
  const other = rows[rank - 2];
  // One more than the difference, for drawing level is not overtaking: 500 against 480 lacks 21.
  if (other) return `还差 ${MathUtil.brief(other.value - value + 1)}`;
  // The leader sees his lead over the second, and nothing when he is alone.
  return rows[1] ? `领先 ${MathUtil.brief(value - rows[1].value)}` : '';
}
