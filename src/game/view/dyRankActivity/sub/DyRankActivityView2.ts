/*
 * Shows the races of this city and between towns in one list, with the races still to begin below
 * them. Requests and drawing are apart: `ask` sends for standings and coming races, the answers
 * land in the proxies, and `draw` reads the proxies again and adjusts the rows. Rows are kept by
 * activity id between draws, so just what has come, gone or changed its size is built anew. The
 * first race gets a large item, and the layout is a running `y` that the coming races take over.
 */
import { CmdCode, net } from '@gen/net';
import { DyRankActivityView2UI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityView2UI';
import { NotifyName } from '@/data/NotifyName';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { hasAnyReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { KFChallengeRankItem } from '@/game/view/kfChallengeRank/item/KFChallengeRankItem';
import { openRace } from '@/game/view/kfChallengeRank/openRace';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { DyRankActivityDetailDialog } from '../DyRankActivityDetailDialog';
import { DyRankActivityProxy } from '../DyRankActivityProxy';
import { DyRankActivityItem } from '../item/DyRankActivityItem';
import { DyRankActivityTopItem } from '../item/DyRankActivityTopItem';
import { NextRaceItem } from '../item/NextRaceItem';

const GAP = 10;
const ASK_EVERY_MS = 20_000;
const { kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank } = net.CmdEnumActivityType;
const TOWN_RACES = [kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank];

/** The races of these days. */
export class DyRankActivityView2 extends BaseSubMediator<DyRankActivityView2UI> {
  static readonly NAME = 'DyRankActivityView2';

  private readonly nextRows: NextRaceItem[] = [];
  private readonly rows = new Map<string, DyRankActivityTopItem | DyRankActivityItem | KFChallengeRankItem>();

  init() {
    this.setViewComponent(new DyRankActivityView2UI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.RankInfo,
      CmdCode.RaceInfo,
      CmdCode.DyRankActivityNext,
      CmdCode.GetDynamicActivityInfo,
      CmdCode.PlayerDynamicInfoChangeBc,
      NotifyName.ChallengeRank,
    ];
  }

  override onInitUI() {
    this.ui.timer.loop(ASK_EVERY_MS, this.ask);
  }

  override byTabChanged() {
    this.draw();
    this.ask();
  }

  override handleNotification(notification: Notification) {
    // Other races have begun.
    if (notification.getName() === CmdCode.GetDynamicActivityInfo) this.ask();
    super.handleNotification(notification);
  }

  /**
   * An arrow field, since the timer receives it as a bare function and it must keep `this`.
   */
  private readonly ask = () => {
    // A hidden page sends nothing, though its timer runs on; `byTabChanged` asks at once, so that
    // nobody waits up to 20 seconds for standings.
    if (!this.ui.visible) return;
    DyRankActivityProxy.re.sendRanks();
    DyRankActivityProxy.re.sendNext();
    for (const { activityId } of this.townRaces) RaceProxy.re.send(activityId);
  };

  private get cityRaces() {
    return [...DyRankActivityProxy.re.races.values()].filter(({ activityRef }) => GetWayMgr.it.isOpen(activityRef.way));
  }

  /** Those of guilds, by what is spent, and against other towns. */
  private get townRaces() {
    return DynamicActivityProxy.re.shown.filter(
      ({ activityType, ref }) => TOWN_RACES.includes(activityType) && GetWayMgr.it.isOpen(ref.way),
    );
  }

  /** All in which the player can do something. What is over and owes him nothing comes last. */
  private get races() {
    const isIdle = (info: DynamicActivityVO) => !new RaceVO(info).isGoing && !hasAnyReward(info);
    const all = [...this.cityRaces.map(({ info }) => info), ...this.townRaces];
    // The sort is stable and works on the array made above, so the proxies keep their order. Idle
    // counts 1 and the rest 0: going, idle, going becomes the two going ones in their old order,
    // then the idle one.
    return all.sort((one, other) => Number(isIdle(one)) - Number(isIdle(other)));
  }

  override draw() {
    const { races } = this;
    const [first] = races;
    this.ui.boxEmpty.visible = !first && !DyRankActivityProxy.re.next.length;
    for (const [id, row] of this.rows) {
      const isThere = races.some(({ activityId }) => activityId === id);
      // A row stays if its race is still there and it has the right size. When the second race
      // moves to the front, its small row and the former large one are both destroyed here and
      // made again below.
      if (isThere && row instanceof DyRankActivityTopItem === (id === first?.activityId)) continue;
      row.destroy();
      this.rows.delete(id);
    }
    let y = 0;
    for (const info of races) {
      const row = this.rows.get(info.activityId) ?? this.addRow(info, info === first);
      // Found for races of this city; a large item without one belongs to a race between towns and
      // is drawn from its info.
      const race = DyRankActivityProxy.re.getDyRankActivityVO(info.activityId);
      if (row instanceof KFChallengeRankItem) row.setData(info);
      else if (race) row.setData(race);
      else if (row instanceof DyRankActivityTopItem) row.setTownRace(info);
      row.y = y;
      y += row.height + GAP;
    }
    this.drawNext(y);
  }

  private drawNext(top: number) {
    let y = top;
    for (const [i, info] of DyRankActivityProxy.re.next.entries()) {
      // Rows for coming races are reused by index and filled with another race on a later draw.
      this.nextRows[i] ??= this.ui.panel.addChild(new NextRaceItem());
      const row = this.nextRows[i];
      row.y = y;
      row.setData(info, () => DyRankActivityProxy.re.sendNext());
      y += row.height + GAP;
    }
  }

  /** The first one is shown large. */
  private addRow(info: DynamicActivityVO, isFirst: boolean) {
    const { activityId, activityName: name, activityType } = info;
    const isOfTowns = TOWN_RACES.includes(activityType);
    const Row = isFirst ? DyRankActivityTopItem : isOfTowns ? KFChallengeRankItem : DyRankActivityItem;
    const row = Object.assign(new Row(), { name });
    this.rows.set(activityId, row);
    this.ui.panel.addChild(row);
    if (isOfTowns) UIHelper.bindClick(row, event => openRace(info, event));
    else bindView(row, DyRankActivityDetailDialog, () => activityId);
    return row;
  }
}
