/*
 * The main screen of the racecourse, which switches between a waiting team and a running race.
 * Draw takes its data from RacecourseProxy and shows plates, weather, tabs, rewards and the chosen
 * team. The plates, the shop and the line-up open screens of their own. A start goes to the server
 * first, which decides the race; the reply is then played on the track, and the result dialog
 * follows. boxRace's visibility doubles as the sign that a race is on, set by isRacing and read by
 * draw.
 */
import { CmdCode, type net } from '@gen/net';
import { RacecourseViewUI } from '@gen/ui/racecourse/RacecourseViewUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { RacecourseTeamRefMgr } from '@/data/ref/RacecourseRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent, Image, Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { RacePlateItem } from './item/RacePlateItem';
import { RacecourseBuildDialog } from './RacecourseBuildDialog';
import { RacecourseProxy } from './RacecourseProxy';
import { RacecourseResultDialog } from './RacecourseResultDialog';
import { RacecourseShopView } from './RacecourseShopView';
import { RacecourseTeamDialog } from './RacecourseTeamDialog';
import { RaceRun } from './RaceRun';
import { BUILDINGS, LEGS, placesOf, rivalSpeed, teamSpeed, weatherOn } from './racecourseRules';
import { describeTeam, picturesOf } from './raceTeams';
import { takeReward } from './takeReward';
import { COMMENTATORS, watchRace } from './watchRace';
import { weatherText } from './weatherText';

/** Where the buildings' plates hang, by their type: the middle of each. */
const PLATES: Readonly<Record<number, [x: number, y: number]>> = {
  1: [186, 496],
  2: [566, 496],
  3: [375, 330],
  4: [184, 658],
  5: [566, 658],
};
/**
 * Taken off a plate's middle to get its position: type 1 goes to 186 - 98 = 88 and 496 - 119 =
 * 377.
 */
const PLATE = { x: 98, y: 119 };
/** The racecourse: its buildings, a team that waits at the line, and the race. */
export class RacecourseView extends BaseMediator<RacecourseViewUI> {
  static readonly NAME = 'RacecourseView';

  /**
   * Team ids count from 1 and match the tabs, so the tab at index i stands for team i + 1.
   */
  private teamRefId = 1;
  private readonly plates = new Map<net.RacecourseBuildType, RacePlateItem>();

  init() {
    this._atlasNames = ['racecourse'];
    this._laterPictures = Object.values(COMMENTATORS).map(refId => PathUtil.getPaintingHeadBg({ refId }));
    this.setViewComponent(new RacecourseViewUI());
  }

  override listNotificationInterests() {
    const { RacecourseBuildLevelUp, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle } = CmdCode;
    return [CmdCode.ItemBc, RacecourseBuildLevelUp, RacecourseStart, RacecourseTakeReward, RacecourseVehicleOnBattle];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [Item.HORSE_MONEY, Item.HORSE_SHOP_MONEY]);
    for (const type of BUILDINGS) {
      const plate = ui.boxPlates.addChild(new RacePlateItem());
      const [x, y] = PLATES[type]!;
      plate.position.set(x - PLATE.x, y - PLATE.y);
      // Each plate opens the dialog for its own type, caught by the closure on each turn of the
      // loop.
      bindView(plate, RacecourseBuildDialog, () => type);
      this.plates.set(type, plate);
    }
    for (const [i, button] of this.tabs.entries()) button.onClick(() => this.choose(i + 1));
    bindView(ui.btnShop, RacecourseShopView);
    UIHelper.bindClick(ui.btnWeather, () => this.tellWeather());
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('赛马场', HELP));
    UIHelper.bindClick(ui.btnLineUp, () => this.lineUp());
    UIHelper.bindClick(ui.btnReward, event =>
      RacecourseProxy.re.reward.length ? takeReward(event) : UIHelper.showTips('跑完一场就有'),
    );
    UIHelper.bindClick(ui.btnStart, event => this.start(event));
    ui.btnSkip.onClick(() => ui.track.skip());
    ui.listPlaces.onSelect = () => this.lineUp();
  }

  private get tabs() {
    const { btnTeam1, btnTeam2, btnTeam3 } = this.ui;
    return [btnTeam1, btnTeam2, btnTeam3];
  }

  private choose(teamRefId: number) {
    const { needLevel } = RacecourseTeamRefMgr.it.getTeamRef(teamRefId)!;
    // A team that the server hasn't listed isn't there yet: the tip names the level it needs, and
    // the current choice stays.
    if (!RacecourseProxy.re.getTeam(teamRefId)) return UIHelper.showTips(`赛马中心${needLevel}级，这队才到`);
    this.teamRefId = teamRefId;
    this.draw();
  }

  private tellWeather() {
    const { name, text } = weatherOn(TimerUtils.serverTime);
    UIHelper.showDescView(name, `${text}<br><br>${weatherText()}。`);
  }

  private lineUp() {
    // A resting team keeps its line-up; the dialog itself doesn't check this for the team it
    // edits, so it is refused here.
    if (RacecourseProxy.re.isReady(this.teamRefId)) return ViewMgr.it.push(RacecourseTeamDialog, this.teamRefId);
    return UIHelper.showTips('这队还泡在浴室里，出来再换');
  }

  override draw() {
    const { ui, teamRefId } = this;
    const { re } = RacecourseProxy;
    const weather = weatherOn(TimerUtils.serverTime);
    for (const [type, plate] of this.plates) plate.show(type);
    ui.btnWeather.find<Image>('imgEntry')!.skin = PathUtil.getItem(weather.icon);
    ui.btnWeather.find<Label>('lbEntry')!.text = weather.name;
    for (const [i, button] of this.tabs.entries()) {
      button.label = RacecourseTeamRefMgr.it.getTeamRef(i + 1)!.name;
      button.selected = i + 1 === teamRefId;
      button.alpha = re.getTeam(i + 1) ? 1 : 0.5;
    }
    // While a race runs the track belongs to it; a redraw in the meantime must not put the waiting
    // team there.
    if (!ui.boxRace.visible) ui.track.show(picturesOf(teamRefId));
    RPMgr.setIcon(re.reward.length > 0, ui.btnReward);
    ui.btnReward.skin = re.reward.length ? 'btn-green' : 'btn-grey';
    this.drawTeam();
  }

  private drawTeam() {
    const { ui, teamRefId } = this;
    const { re } = RacecourseProxy;
    const runners = re.getRunners(teamRefId);
    const places = placesOf(re.levels);
    // There is a cell for every leg, whether it can be used or not. With 3 places open, the first
    // three show a runner or stand empty and the others are locked. An empty place has no order
    // number.
    ui.listPlaces.array = Array.from({ length: LEGS }, (_, i) =>
      i < places ? { vehicle: runners[i], order: runners[i] && i + 1 } : { isLocked: true, note: '马厩升级' },
    );
    const isReady = re.isReady(teamRefId);
    // One runner is enough for this, whatever the name suggests; start asks for no more either.
    const isFull = runners.some(Boolean);
    ui.lbState.text = isReady ? (isFull ? '整装待发' : '还没有座驾') : '泡澡中';
    ui.lbRest.visible = !isReady;
    ui.lbSpeed.visible = isReady && isFull;
    // Empty places are dropped first, as teamSpeed takes vehicles without holes.
    const speed = teamSpeed(
      runners.flatMap(vehicle => vehicle ?? []),
      re.levels,
      TimerUtils.serverTime,
    );
    ui.lbSpeed.text = `时速${Math.round(speed)}，对手约${Math.round(rivalSpeed(re.levels))}`;
    // The redraw handed over here brings back the speed and the yellow button when the rest is
    // over. It has to read the proxy afresh, as the readiness computed above is out of date by
    // then.
    if (!isReady) ui.lbRest.setData(re.getReadyTime(teamRefId), '{0}后出来', () => this.draw());
    ui.btnStart.skin = isReady && isFull ? 'btn-yellow' : 'btn-grey';
  }

  private async start({ target }: ClickEvent) {
    const { re } = RacecourseProxy;
    if (!re.isReady(this.teamRefId)) return UIHelper.showTips('这队还泡在浴室里，出来再跑');
    // Without a single runner the click leads to the line-up instead of a race.
    if (!re.getRunners(this.teamRefId).some(Boolean)) return this.lineUp();
    BeMgr.it.bindCode(target, CmdCode.RacecourseStart);
    const { horseInfo } = await re.sendStart(this.teamRefId);
    // RaceRun takes the teams in the order in which they arrive, so the server's list is passed on
    // without sorting.
    const run = new RaceRun(horseInfo.map(describeTeam));
    let said = '';
    // The player may have left while the server was answering; then the race isn't played and the
    // result comes at once.
    if (this.isOpen) {
      this.isRacing = true;
      // Settles when watchRace hands over its closing word. The word is stored before over is
      // called, so it is there for the dialog once the wait ends.
      const race = new Promise<void>(over => {
        watchRace(this.ui, run, word => {
          said = word;
          over();
        });
      });
      await untilSeen(this.ui, race);
    }
    // Checked again because the view may have been closed during the race, and its parts are then
    // left alone.
    if (this.isOpen) {
      // Must come before draw, which leaves the track as it is as long as boxRace is visible.
      this.isRacing = false;
      this.draw();
    }
    // Opens even if the view has gone, so the player still learns the result; the word is then
    // empty unless it had already come. The reward is read from the proxy now, not before the
    // race.
    ViewMgr.it.push(RacecourseResultDialog, { teams: run.teams, said, reward: re.reward });
  }

  /**
   * The race's box and the three others are never visible together. Having no getter, this can't
   * be read back; draw looks at boxRace itself.
   */
  private set isRacing(isRacing: boolean) {
    const { boxTeam, boxRace, boxPlates, boxTop } = this.ui;
    boxRace.visible = isRacing;
    boxTeam.visible = boxPlates.visible = boxTop.visible = !isRacing;
  }
}

const HELP = [
  '一、编队：座驾按顺序接力，五棒跑完。不够五辆，前面的再跑一棒，会累。',
  '二、天气：每天不同，合天气的座驾跑得更快。',
  '三、比赛：五队同跑，名次越前，赛车币和奖章越多。每天头一回夺冠，另得铭文。',
  '四、泡澡：跑完要泡个澡，出来才能再跑。浴室越高，泡得越快。',
  '五、建筑：用赛车币升级。赛马中心越高，队伍越多，来的对手也越快。',
].join('<br><br>');
