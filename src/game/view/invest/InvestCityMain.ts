/*
 * Shows the map of towns with a pin for each point, the guild's standing, the player's teams and
 * the time left. `onInitUI` places pins, plates and boats once and keeps the pins and plates in
 * maps; `draw` then only hands them fresh data. Notifications lead to `draw`, except for
 * `InvestCityLocation`, which makes a town hop. A timer runs `tick` once a second for the
 * countdown and the station button.
 */
import { CmdCode } from '@gen/net';
import type { InvestCityRef } from '@gen/refs';
import { InvestCityMainUI } from '@gen/ui/invest/InvestCityMainUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestBuildingView } from './InvestBuildingView';
import { InvestLog } from './InvestLog';
import { InvestProxy } from './InvestProxy';
import { InvestRankDialog } from './InvestRankDialog';
import { RPInvestGuild, RPInvestPath } from './investCtrl';
import { InvestCityItem } from './item/InvestCityItem';
import { InvestPin } from './item/InvestPin';
import { openPoint } from './openPoint';
import { drawNextStep, stationTeams } from './stationTeams';

/** Where the islands lie on the map, and their points around the middle of each, by grade. */
const ISLANDS: Readonly<Record<string, [x: number, y: number]>> = {
  silk: [190, 340],
  gem: [560, 402],
  tea: [188, 574],
  glass: [562, 636],
  peach: [190, 806],
  pearl: [560, 866],
};
/**
 * Offsets from the middle of an island, read with `grade - 1`, so grades run from 1 to 3. On the
 * silk island at 190, 340 the point of grade 3 stands at 271, 341.
 */
const POINTS = [
  [-77, 0],
  [0, 35],
  [81, 1],
] as const;
const PLATE = { x: -92, y: 64 };
const BOATS: readonly [skin: number, x: number, y: number][] = [
  [0, 376, 262],
  [2, 372, 500],
  [1, 378, 744],
  [2, 376, 946],
];
const BOB = 6;
/**
 * Time for one way, up or down. Each further boat takes 130 ms longer, from 1900 to 2290, so they
 * don't keep in step.
 */
const BOB_MS = 1900;
const HOP = 16;

/** The six towns on their islands, who holds which point there, and the player's teams below. */
export class InvestCityMain extends GuildMediator<InvestCityMainUI, { cityId?: number } | undefined> {
  static readonly NAME = 'InvestCityMain';
  static readonly fnId = eOpenRefId.Invest;

  private pins = new Map<number, InvestPin>();
  /**
   * Keyed by the row object itself, so `locate` finds a plate only because `getRef` gives the same
   * object as `getRefs`.
   */
  private plates = new Map<InvestCityRef, InvestCityItem>();

  init() {
    this.setViewComponent(new InvestCityMainUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.InvestInfo,
      CmdCode.InvestPointBc,
      CmdCode.InvestRaidBc,
      CmdCode.InvestSetTeam,
      CmdCode.InvestBreakupTeam,
      CmdCode.InvestStation,
      CmdCode.InvestStationAll,
      CmdCode.InvestSpy,
      CmdCode.InvestClear,
      CmdCode.InvestEnd,
      CmdCode.InvestCollect,
      CmdCode.InvestDonate,
      NotifyName.InvestCityLocation,
    ];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === NotifyName.InvestCityLocation) this.locate(notification.getBody<number>());
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.invest;
    bindView(ui.boxStanding, InvestRankDialog);
    bindView(ui.btnLog, InvestLog);
    bindView(ui.btnBuilding, InvestBuildingView);
    ui.btnStation.onClick(stationTeams);
    RPMgr.setNode(ui.btnLog, RPInvestPath.log);
    RPMgr.setNode(ui.btnBuilding, RPInvestGuild.building);
    RPMgr.setNode(ui.btnStation, RPInvestPath.teams);
    ui.listTeam.renderHandler = (cell, index, team) => {
      cell.setData(team);
      cell.setBg(index);
    };
    this.putPins();
    this.putBoats();
    // `tick` is an arrow function in a field, so it keeps its `this` when handed to the timer.
    ui.timer.loop(1000, this.tick);
  }

  override askServer() {
    InvestProxy.re.sendInvestInfo();
  }

  private putPins() {
    for (const city of InvestCityRefMgr.it.getRefs()) {
      // The town's `trade` must be a key of `ISLANDS`; a new trade needs a place there first.
      const [x, y] = ISLANDS[city.trade]!;
      for (const { refId, grade } of InvestPointRefMgr.it.getRefsOfCity(city.refId)) {
        const [right, down] = POINTS[grade - 1]!;
        const pin = new InvestPin();
        pin.standAt(x + right, y + down);
        UIHelper.bindClick(pin, () => openPoint(refId));
        this.pins.set(refId, this.ui.boxPins.addChild(pin));
      }
      const plate = new InvestCityItem();
      Object.assign(plate, { x: x + PLATE.x, y: y + PLATE.y });
      this.plates.set(city, this.ui.boxPins.addChild(plate));
    }
  }

  private putBoats() {
    for (const [i, [kind, x, y]] of BOATS.entries()) {
      // The listed spot lies at the middle of the boat's width and 80 below its top: 376, 262 puts
      // the image at 326, 182.
      const boat = Object.assign(new Image(), { x: x - 50, y: y - 80, width: 100, height: 84 });
      boat.skin = `invest/boat-${kind}`;
      this.ui.boxBoats.addChild(boat);
      // The boat is still placed when the player wants stillness; only its movement is left out.
      if (wantsStillness()) continue;
      // Each tween starts the opposite one when it ends, for as long as the boat is there. The
      // first boat goes from 182 down to 188 with `way` 1, then back with `way` 0.
      const bob = (way: number): void =>
        Tween.to(boat, { y: y - 80 + way * BOB }, BOB_MS + i * 130, Ease.quadInOut, () => bob(1 - way));
      bob(1);
    }
  }

  override draw() {
    const { ui } = this;
    const { re } = InvestProxy;
    const { guildRank, guildScore } = re.getInvestInfoVO();
    for (const [pointId, pin] of this.pins) pin.setData(pointId);
    for (const [city, plate] of this.plates) plate.setData(city);
    ui.lbGuild.text = GuildProxy.re.guildInfoData?.baseInfo?.name ?? '';
    ui.lbRank.text = guildRank ? `第${guildRank}名` : '未上榜';
    ui.lbScore.text = MathUtil.brief(guildScore);
    ui.listTeam.array = re.teamSlots;
    // Brings the countdown up to date at once instead of up to a second later.
    this.tick();
  }

  private readonly tick = () => {
    const { endTime } = InvestProxy.re.getInvestInfoVO();
    const left = endTime - TimerUtils.serverTime;
    drawNextStep(this.ui.btnStation, 'btn-yellow');
    // With more than a day left the days are shown and the seconds dropped; at exactly one day or
    // less it counts in seconds.
    this.ui.lbLeft.text = `剩余${TimerUtils.leftTime(left, left > TimerUtils.oneDayMilliseconds ? 'd天hh:mm' : 'hh:mm:ss')}`;
  };

  /** All of it is in sight, so the town's name hops. */
  private locate(cityId: number) {
    const plate = this.plates.get(InvestCityRefMgr.it.getRef(cityId)!);
    // An id without a plate is passed over quietly.
    if (!plate) return;
    // The pins of the town hop along with its plate. `putPins` made one for each of these points,
    // so the lookup finds them all.
    const pins = InvestPointRefMgr.it.getRefsOfCity(cityId).map(({ refId }) => this.pins.get(refId)!);
    for (const node of [plate, ...pins]) Tween.hop(node, HOP, 150);
  }
}
