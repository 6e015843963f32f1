/*
 * Celebrates the troubles that the player helped to beat and claims the rewards for them together.
 * `wins` reads the achieved goals anew each time; the last of them lends the dialog its title,
 * picture and text.
 */
import { CmdCode, net } from '@gen/net';
import { FeastWinBossUI } from '@gen/ui/feast/FeastWinBossUI';
import { FeastBossRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { claimAll } from '@/game/view/item/showReward';
import { sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import type { FeastRefs } from './feastRules';
import { sayingFor } from './feastWords';

type Goal = FeastRefs['feastTroubleRef'][number];

/** A trouble is over, and everybody who helped gets a piece of it. */
export class FeastWinBoss extends BaseMediator<FeastWinBossUI> {
  static readonly NAME = 'FeastWinBoss';

  private get wins() {
    const goals = getGoals<Goal>(FeastProxy.re.info!, 'feastTroubleRef');
    return goals.filter(({ state }) => state === net.TaskState.Achieved).map(({ ref }) => ref);
  }

  private get last() {
    // Goals count from 1 and troubles from 0, so a last win with refId 3 shows trouble 2. Without
    // a win, 1 stands in and trouble 0 is shown.
    return FeastBossRefMgr.it.getTrouble((this.wins.at(-1)?.refId ?? 1) - 1);
  }

  init() {
    this.toDialog();
    this.setViewComponent(new FeastWinBossUI());
  }

  override onInitUI() {
    // The wins are read once for drawing, so the count and the summed rewards agree.
    const { ui, last, wins } = this;
    this.setTitle(last.name);
    ui.imgBoss.skin = `ui/feast/boss/${last.art}-beaten.png`;
    ui.lbText.text = last.beaten;
    ui.lbNote.text = wins.length > 1 ? `一共解决了${wins.length}桩，一起分` : sayingFor('beaten');
    ui.list.array = sumRewards(wins.map(({ reward }) => reward));
    ui.btnTake.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FeastClaim);
      // Here the getter goes in as a function, because the wins shrink as they are claimed.
      await claimAll(
        () => this.wins,
        ({ refId }) => FeastProxy.re.sendFeastClaim('feastTroubleRef', refId),
      );
      this.onBtnClose();
    });
  }
}
