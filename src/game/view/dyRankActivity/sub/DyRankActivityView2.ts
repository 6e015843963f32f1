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
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { DyRankActivityDetailDialog } from '../DyRankActivityDetailDialog';
import { DyRankActivityProxy } from '../DyRankActivityProxy';
import { DyRankActivityItem } from '../item/DyRankActivityItem';
import { DyRankActivityTopItem } from '../item/DyRankActivityTopItem';

const GAP = 10;
const { kfRankActivity, kfGuildRankActivity } = net.CmdEnumActivityType;
const TOWN_RACES = [kfRankActivity, kfGuildRankActivity];
const PODIUM = 'ui/activity/podium.png';

/** The races of these days. */
export class DyRankActivityView2 extends BaseSubMediator<DyRankActivityView2UI> {
  static readonly NAME = 'DyRankActivityView2';

  private readonly rows = new Map<string, DyRankActivityTopItem | DyRankActivityItem | KFChallengeRankItem>();

  init() {
    this.setViewComponent(new DyRankActivityView2UI());
    const [race] = this.cityRaces.values();
    if (race) this._pictures = [PODIUM, PathUtil.getChallengeRankBgUrl(race.activityRef.resources)];
  }

  override listNotificationInterests() {
    return [
      CmdCode.RankInfo,
      CmdCode.RaceInfo,
      CmdCode.GetDynamicActivityInfo,
      CmdCode.PlayerDynamicInfoChangeBc,
      NotifyName.ChallengeRank,
    ];
  }

  override byTabChanged() {
    this.draw();
    DyRankActivityProxy.re.sendRanks();
    for (const { activityId } of this.townRaces) RaceProxy.re.send(activityId);
  }

  /** What is over without a reward comes last. */
  private get cityRaces() {
    const { re } = DyRankActivityProxy;
    const isIdle = (id: string) =>
      !DynamicActivityProxy.re.activityIsOpenAndGoing(id) && !re.getActivityRankRewardInfo(id);
    return new Map([...re.races].sort(([one], [other]) => Number(isIdle(one)) - Number(isIdle(other))));
  }

  /** Those of guilds, and those against other towns once the player may take part. */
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
    this.ui.boxEmpty.visible = !ids.length;
    for (const [id, row] of this.rows) {
      if (ids.includes(id)) continue;
      row.destroy();
      this.rows.delete(id);
    }
    let y = 0;
    for (const id of ids) {
      const row = this.rows.get(id) ?? this.addRow(id, townRaces.get(id));
      if (row instanceof KFChallengeRankItem) row.setData(townRaces.get(id)!);
      else row.setData(races.get(id)!);
      row.y = y;
      y += row.height + GAP;
    }
  }

  /** The first one of the city is shown large. */
  private addRow(activityId: string, townRace?: DynamicActivityVO) {
    const row = townRace
      ? new KFChallengeRankItem()
      : this.rows.size
        ? new DyRankActivityItem()
        : new DyRankActivityTopItem();
    this.rows.set(activityId, row);
    row.name = DynamicActivityProxy.re.getActivityVOById(activityId)!.activityName;
    this.ui.panel.addChild(row);
    if (townRace) UIHelper.bindClick(row, event => openRace(townRace, event));
    else bindView(row, DyRankActivityDetailDialog, () => activityId);
    return row;
  }
}
