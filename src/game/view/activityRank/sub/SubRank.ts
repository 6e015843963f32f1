/*
 * Shows the race of the day: the calendar, the leader on his stool, the stage rewards, the other
 * places and the player's own row. draw reads the race from the activity and the standings from
 * RaceProxy, which may still be missing, so the page must also stand without them. When the race
 * has another id than the one in asked, begin starts asking for the new one. The two hosts comment
 * on entering, on lifting the calendar and on taps that lead nowhere.
 */
import { CmdCode } from '@gen/net';
import { SubRankUI } from '@gen/ui/activityRank/SubRankUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { keepAsking } from '@/game/view/race/followRace';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RankStageRewardProxy } from '@/game/view/race/RankStageRewardProxy';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { HE, hostSkin, loserOf, otherOf, SHE } from '../hosts';
import { noteFor } from '../noteFor';

/** So many places are shown, whether somebody has them or not. */
const PLACES = 10;

/** What is compared today, and how everybody stands. */
export class SubRank extends BaseSubMediator<SubRankUI> {
  static readonly NAME = 'SubRank';
  /** The race that it asks for: tomorrow it is another one. */
  private asked = '';

  init() {
    const { re } = ActivityRankProxy;
    const { day } = re;
    // At midnight the next leaf is there, and the two change places.
    const days = re.getDay(day + 2) ? [day, day + 1] : [day];
    // Three pictures for each day and two for each host: ten while there is an entry two days
    // ahead, otherwise seven.
    this._laterPictures = [
      ...days.flatMap(day => ['back', 'leaf', 'board'].map(part => `ui/activityRank/${part}-${day}.png`)),
      ...[HE, SHE].flatMap(host => [hostSkin('lift', host), hostSkin('hold', host)]),
    ];
    this.setViewComponent(new SubRankUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.RaceInfo, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = ui.children.filter(child => child !== ui.imgSquare);
    ui.list.renderHandler = (cell, _, runner) => cell.setData(runner);
    // The default covers a selection without an entry, and the check on id covers places that
    // nobody holds yet.
    ui.list.onSelect = (_, { id, serverId } = {}) => id && FriendUtil.showPlayerDetail(id, serverId);
    ui.viewMeals.dataSource = eCURRENCY_INITIAL_TYPE.MEAL_TICKET;
    UIHelper.bindClick(ui.calendar, () => this.lift());
    UIHelper.bindClick(ui.first.imgCushion, () => ui.first.say('都说您先。就这么空着了。', 'leader'));
    ui.btnRefresh.onClick(async () => {
      await RaceProxy.re.send(this.asked);
      ui.list.scrollPosition = 0;
      UIHelper.showTips('榜是新的了');
    });
    ui.btnGo.onClick(event => {
      const { way } = ActivityRankProxy.re.race!.ref;
      if (GetWayMgr.it.isOpen(way)) GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
      else ui.first.say('这样你家还没有？那坐我边上，一起看他输。', 'lifter');
    });
  }

  /** Somebody has a word for who comes in. */
  override byTabChanged() {
    const { re } = ActivityRankProxy;
    const today = re.getDay(re.day);
    if (!re.race || !today) return;
    const { first } = this.ui;
    // The last hour goes before all other words. On the first day there is no loser of the day
    // before to speak of, so a fixed exchange opens the contest; the answer waits for the word to
    // end.
    if (re.isLate) return first.say('还有一小时。钟快三分，别按它算。', 'holder');
    const [word, answer] =
      re.day > 1
        ? [loserOf(re.day) === HE ? today.his : today.hers, '凳子只有一张。坐上去的，看得最远，看到明天。']
        : ['今天非分个高下！……分不出来，就明天。', '这句话他天天说。我天天答应。'];
    first.say(word, 'holder', () => first.say(answer, 'lifter'));
  }

  private lift() {
    const { calendar, first } = this.ui;
    const { re } = ActivityRankProxy;
    calendar.lift();
    const isLast = !re.getDay(re.day + 2);
    first.say(isLast ? '底下是张白纸。……谁画了个枕头？' : '掀大点看。明天又不怕看。', 'lifter');
  }

  override draw() {
    const { re } = ActivityRankProxy;
    const { day, race } = re;
    if (!race) return;
    // draw runs at many notifications, but asking starts only once for each race.
    if (race.info.activityId !== this.asked) this.begin(race.info.activityId);
    const { ui } = this;
    const { info } = race;
    const standings = RaceProxy.re.getStandings(info.activityId);
    const { people = [], me } = standings ?? {};
    const lifter = loserOf(day - 1);
    const today = re.getDay(day)!;
    ui.calendar.setData({ today, tomorrow: re.getDay(day + 1)!, thing: info.icon });
    ui.first.setData(lifter, otherOf(lifter), host => (host === HE ? today.his : today.hers));
    // Without standings the leader is left as he was, so a missing answer is not shown as an empty
    // stool.
    if (standings) ui.first.lead(people[0]);
    ui.steps.setData({
      goals: race.stages,
      value: re.score,
      code: CmdCode.RaceTakeStage,
      claim: refId => RankStageRewardProxy.re.sendTake(info.activityId, refId),
    });
    ui.lbScore.text = `${re.score}`;
    ui.lbRank.text = `${me?.rank ?? '未上榜'}`;
    // The leader has his own place above, so the list starts with people[1]. With three people it
    // has nine rows: the second and third, then bare ranks 4 to 10. With 25 people it has 24.
    ui.list.array = Array.from(
      { length: Math.max(people.length, PLACES) - 1 },
      (_, i) => people[i + 1] ?? { rank: i + 2 },
    );
    const { nickname: name, playerPersonality } = GlobalData.player;
    // me is spread last and overrides the defaults. A player who is not in the standings keeps
    // rank 0 and his own score and name.
    ui.me.setData({ rank: 0, score: re.score, name, playerPersonality, ...me }, noteFor(people, me));
  }

  private begin(activityId: string) {
    const { ui } = this;
    // Kept before the asking starts: the next draw compares with it, and the refresh button sends
    // it.
    this.asked = activityId;
    keepAsking(ui, ActivityRankProxy.re.race!.info, () => RaceProxy.re.send(activityId));
  }
}
