/*
 * Lists what the places earn and lets the player take what is due to him. One value from
 * getPlaceReward decides the marked line, the button and the note, so the three can't disagree.
 * Taking goes through RaceProxy with the activity's id.
 */
import { CmdCode } from '@gen/net';
import { FeastRankRewardUI } from '@gen/ui/feast/FeastRankRewardUI';
import { Language } from '@/data/Language';
import { getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { FeastProxy } from '../FeastProxy';
import type { FeastRefs } from '../feastRules';

const TABLE = 'feastRankRef' satisfies keyof FeastRefs;

/** What the places are worth at the end of the feast. */
export class FeastRankReward extends BaseSubMediator<FeastRankRewardUI> {
  static readonly NAME = 'FeastRankReward';

  init() {
    this.setViewComponent(new FeastRankRewardUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const info = FeastProxy.re.info!;
    this.ui.btnTake.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.RaceTakePlaces);
      showReward((await RaceProxy.re.sendTakePlaces(info.activityId)).reward);
    });
  }

  override draw() {
    const { list, btnTake, lbNote } = this.ui;
    const info = FeastProxy.re.info!;
    const due = getPlaceReward(info, TABLE);
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
    // Rows are compared by identity, so the row that is due has to be the very object that stands
    // in the list.
    list.renderHandler = (cell, _, row) => cell.setData(row, row === due?.row);
    list.array = info.getRefs<FeastRefs['feastRankRef'][number]>(TABLE);
    // The comparison with false keeps the button hidden both when nothing is due and when the
    // reward is taken.
    btnTake.visible = due?.isTaken === false;
    // Goes by order: the button needs no note, then comes a reward already taken, then a feast
    // still going, and last a feast no longer going with nothing due.
    lbNote.text = btnTake.visible ? '' : due ? '已经领过了' : isGoing ? '散席以后，按积分的名次领' : Language.p174;
  }
}
