/*
 * Lists the people of one town who appear in the ranking of a race. It sends no request: draw
 * filters the standings that KfLimitRankProxy already has, and RaceInfo is the message it listens
 * for.
 */
import { CmdCode } from '@gen/net';
import { KfLimitTimeConsumeServerListDialogUI } from '@gen/ui/kfLimitRank/KfLimitTimeConsumeServerListDialogUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { serverName } from '@/game/view/common/serverName';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KfLimitRankProxy } from './KfLimitRankProxy';

interface Args {
  /**
   * Only the id is needed, so a caller can pass any object that has one.
   */
  race: Pick<DynamicActivityVO, 'activityId'>;
  serverId: number | string;
}

/** Those of a town who are among the best. */
export class KfLimitTimeConsumeServerListDialog extends BaseMediator<KfLimitTimeConsumeServerListDialogUI, Args> {
  static readonly NAME = 'KfLimitTimeConsumeServerListDialog';
  override _atlasNames = ['activity'];
  override maskAlpha = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new KfLimitTimeConsumeServerListDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo];
  }

  override onInitUI() {
    const { txtTitle, list, boxEmpty } = this.ui;
    this.setTitle(serverName(Number(this.getArgs().serverId)));
    txtTitle.text = Language.p18;
    list.renderHandler = (cell, _, row) => cell.setData(row);
    boxEmpty.lbEmpty.text = '前一百名里没有他们';
    boxEmpty.lbEmptyHint.text = '过一阵子再来看看';
  }

  override draw() {
    const { race, serverId } = this.getArgs();
    // Standings that have not arrived count as an empty list, so the hint for nobody shows until
    // then.
    const { personList = [] } = KfLimitRankProxy.re.getRankInfo(race.activityId) ?? {};
    // The id may come as text, and a strict comparison of 104 with '104' fails; hence the
    // conversion to a number.
    const people = personList.filter(entry => entry.serverId === Number(serverId));
    this.ui.boxEmpty.visible = !people.length;
    GameUtil.setList(this.ui.list, people);
  }
}
