/*
 * Adds up the rewards that are still unclaimed after the feast and takes them with one button.
 * `waiting` joins goals from several tables with the reward for the player's place, and pairs each
 * reward with the request that takes it. It is worked out anew at each read, so it follows the
 * claims as they are made.
 */
import { CmdCode, net } from '@gen/net';
import { FeastRewardUI } from '@gen/ui/feast/FeastRewardUI';
import { getGoals, getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { claimAll } from '@/game/view/item/showReward';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import { GOAL_TABLES } from './feastRules';
import { sayingFor } from './feastWords';

/** After the feast everything that the player has earned and not taken waits in one place. */
export class FeastReward extends BaseMediator<FeastRewardUI> {
  static readonly NAME = 'FeastReward';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastRewardUI());
  }

  private get waiting() {
    const { info } = FeastProxy.re;
    const goals = GOAL_TABLES.flatMap(table =>
      getGoals(info!, table)
        .filter(({ state }) => state === net.TaskState.Achieved)
        .map(({ ref: { refId, reward } }) => ({ reward, take: () => FeastProxy.re.sendFeastClaim(table, refId) })),
    );
    const place = getPlaceReward(info!, 'feastRankRef');
    // A missing place gives undefined, which is not false either, so both no place and a place
    // already taken end here.
    if (place?.isTaken !== false) return goals;
    // The place reward is taken through `RaceProxy`, not with the claim that the goals use.
    return [...goals, { reward: place.row.reward, take: () => RaceProxy.re.sendTakePlaces(info!.activityId) }];
  }

  override onInitUI() {
    const { lbText, list, btnTake } = this.ui;
    lbText.text = sayingFor('first');
    list.array = sumRewards(this.waiting.map(({ reward }) => reward));
    btnTake.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FeastClaim);
      // The getter is passed as a function, so that the list can be read again once something is
      // taken. The dialog closes when the claims are through.
      await claimAll(
        () => this.waiting,
        ({ take }) => take(),
      );
      this.onBtnClose();
    });
  }
}
