import { CmdCode } from '@gen/net';
import { DyRankActivityView2UI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityView2UI';
import { NotifyName } from '@/data/NotifyName';
import { PathUtil } from '@/data/PathUtil';
import { bindView } from '@/game/view/common/bindView';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { DyRankActivityDetailDialog } from '../DyRankActivityDetailDialog';
import { DyRankActivityProxy } from '../DyRankActivityProxy';
import { DyRankActivityItem } from '../item/DyRankActivityItem';
import { DyRankActivityTopItem } from '../item/DyRankActivityTopItem';

const GAP = 10;
const PODIUM = 'ui/activity/podium.png';

/** The races of these days. */
export class DyRankActivityView2 extends BaseSubMediator<DyRankActivityView2UI> {
  static readonly NAME = 'DyRankActivityView2';

  private readonly rows = new Map<string, DyRankActivityTopItem | DyRankActivityItem>();

  init() {
    this.setViewComponent(new DyRankActivityView2UI());
    const [race] = DyRankActivityProxy.re.races.values();
    if (race) this._pictures = [PODIUM, PathUtil.getChallengeRankBgUrl(race.activityRef.resources)];
  }

  override listNotificationInterests() {
    return [
      CmdCode.RankInfo,
      CmdCode.GetDynamicActivityInfo,
      CmdCode.PlayerDynamicInfoChangeBc,
      NotifyName.ChallengeRank,
    ];
  }

  override byTabChanged() {
    this.draw();
    DyRankActivityProxy.re.sendRanks();
  }

  override draw() {
    const { races } = DyRankActivityProxy.re;
    for (const [id, row] of this.rows) {
      if (races.has(id)) continue;
      row.destroy();
      this.rows.delete(id);
    }
    let y = 0;
    for (const [id, race] of races) {
      const row = this.rows.get(id) ?? this.addRow(id);
      row.setData(race);
      row.y = y;
      y += row.height + GAP;
    }
  }

  /** The first one is shown large. */
  private addRow(activityId: string) {
    const row = this.rows.size ? new DyRankActivityItem() : new DyRankActivityTopItem();
    this.rows.set(activityId, row);
    this.ui.panel.addChild(row);
    bindView(row, DyRankActivityDetailDialog, () => activityId);
    return row;
  }
}
