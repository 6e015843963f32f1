import { CmdCode, net } from '@gen/net';
import { DyRankActivityView2UI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityView2UI';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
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
const PODIUM = 'ui/activity/podium.png';

/** The races of these days. */
export class DyRankActivityView2 extends BaseSubMediator<DyRankActivityView2UI> {
  static readonly NAME = 'DyRankActivityView2';

  private readonly nextRows: NextRaceItem[] = [];
  private readonly rows = new Map<string, DyRankActivityTopItem | DyRankActivityItem | KFChallengeRankItem>();

  init() {
    this.setViewComponent(new DyRankActivityView2UI());
    const [race] = this.cityRaces.values();
    const [townRace] = this.townRaces;
    const scene = race?.activityRef.resources ?? (townRace && new RaceVO(townRace).ref.resources);
    if (scene) this._pictures = [PODIUM, PathUtil.getChallengeRankBgUrl(scene)];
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

  private readonly ask = () => {
    if (!this.ui.visible) return;
    DyRankActivityProxy.re.sendRanks();
    DyRankActivityProxy.re.sendNext();
    for (const { activityId } of this.townRaces) RaceProxy.re.send(activityId);
  };

  /** Those in which the player can do something. What is over without a reward comes last. */
  private get cityRaces() {
    const { re } = DyRankActivityProxy;
    const isIdle = (id: string) =>
      !DynamicActivityProxy.re.activityIsOpenAndGoing(id) && !re.getActivityRankRewardInfo(id);
    const races = [...re.races].filter(([, { activityRef }]) => GetWayMgr.it.isOpen(activityRef.way));
    return new Map(races.sort(([one], [other]) => Number(isIdle(one)) - Number(isIdle(other))));
  }

  /** Those of guilds, by what is spent, and against other towns, once the player may take part. */
  private get townRaces() {
    return DynamicActivityProxy.re.shown.filter(
      ({ activityType, ref }) => TOWN_RACES.includes(activityType) && GetWayMgr.it.isOpen(ref.way),
    );
  }

  override draw() {
    const races = this.cityRaces;
    const [first, ...others] = races.keys();
    const townRaces = new Map(this.townRaces.map(info => [info.activityId, info]));
    const ids = [...(first ? [first] : []), ...townRaces.keys(), ...others];
    this.ui.boxEmpty.visible = !ids.length && !DyRankActivityProxy.re.next.length;
    for (const [id, row] of this.rows) {
      if (ids.includes(id) && row instanceof DyRankActivityTopItem === (id === ids[0])) continue;
      row.destroy();
      this.rows.delete(id);
    }
    let y = 0;
    for (const id of ids) {
      const townRace = townRaces.get(id);
      const row = this.rows.get(id) ?? this.addRow(id, id === ids[0], townRace);
      if (row instanceof DyRankActivityItem) row.setData(races.get(id)!);
      else if (row instanceof KFChallengeRankItem) row.setData(townRace!);
      else if (townRace) row.setTownRace(townRace);
      else row.setData(races.get(id)!);
      row.y = y;
      y += row.height + GAP;
    }
    this.drawNext(y);
  }

  private drawNext(top: number) {
    let y = top;
    for (const [i, info] of DyRankActivityProxy.re.next.entries()) {
      this.nextRows[i] ??= this.ui.panel.addChild(new NextRaceItem());
      const row = this.nextRows[i];
      row.y = y;
      row.setData(info, () => DyRankActivityProxy.re.sendNext());
      y += row.height + GAP;
    }
  }

  /** The first one is shown large. */
  private addRow(activityId: string, isFirst: boolean, townRace?: DynamicActivityVO) {
    const row = isFirst ? new DyRankActivityTopItem() : townRace ? new KFChallengeRankItem() : new DyRankActivityItem();
    this.rows.set(activityId, row);
    row.name = DynamicActivityProxy.re.getActivityVOById(activityId)!.activityName;
    this.ui.panel.addChild(row);
    if (townRace) UIHelper.bindClick(row, event => openRace(townRace, event));
    else bindView(row, DyRankActivityDetailDialog, () => activityId);
    return row;
  }
}
