/*
 * Lists those runners of a race who belong to one town. The arguments carry the activity itself
 * and the id of the town; the head of the dialog, the texts for an empty list and the row handler
 * are set once in onInitUI, so draw only has to filter the standings and hand them over.
 */
import { CmdCode } from '@gen/net';
import { KFChallengeRankServerViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankServerViewUI';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { serverArms, serverName } from '@/game/view/common/serverName';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { RaceVO } from '@/game/view/race/RaceVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KFChallengeRankProxy } from './KFChallengeRankProxy';

interface Args {
  race: DynamicActivityVO;
  serverId: number;
}

/** Who runs for one of the towns, and what that is like. */
export class KFChallengeRankServerView extends BaseMediator<KFChallengeRankServerViewUI, Args> {
  static readonly NAME = 'KFChallengeRankServerView';

  init() {
    this.toDialog();
    this.setViewComponent(new KFChallengeRankServerViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo];
  }

  override onInitUI() {
    const { imgArms, lbDesc, boxEmpty, list } = this.ui;
    const { serverId } = this.getArgs();
    this.setTitle(serverName(serverId));
    imgArms.skin = serverArms(serverId);
    lbDesc.text = TownRefMgr.it.getTownRefById(serverId)?.desc ?? '汤熬得久，路走得稳。星光底下，人人有份。';
    list.renderHandler = (cell, _, row) => cell.setData(row);
    boxEmpty.lbEmpty.text = '前一百名里没有他们';
    boxEmpty.lbEmptyHint.text = '过一阵子再来看看';
  }

  override draw() {
    const { list, boxEmpty } = this.ui;
    const { race, serverId } = this.getArgs();
    // The proxy finds the race by its configuration row, not by the id of the activity. Unknown
    // standings look the same here as a town without runners.
    const standings = KFChallengeRankProxy.re.getRankInfo(new RaceVO(race).configId);
    // Filtering keeps the order, and the entries keep their rank in the whole race, such as 4, 17
    // and 60.
    const people = (standings?.personList ?? []).filter(entry => entry.serverId === serverId);
    boxEmpty.visible = !people.length;
    GameUtil.setList(list, people);
  }
}
