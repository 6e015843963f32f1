import type { net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import type { Received } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { visit } from '@/qj/util/visit';
import type { ResultType } from './ResultType';

interface Occasion {
  /** What the reply gave for the battle; the result screen shows it. */
  reward?: readonly Received[];
  /** What a winner reads. */
  headline?: string;
  /** What a loser reads. */
  comfort?: string;
  /** Battles of the arena end with screens of their own. */
  isArena?: boolean;
  /** Opens what comes after the result. */
  follow?(): unknown;
}

/** The battle on screen. */
export class FightProxy extends BaseProxy {
  static readonly NAME = 'FightProxy';
  static get re() {
    return proxy(FightProxy);
  }

  fightReport?: net.CmdBattleResultInfo;
  fightReward?: readonly Received[];
  occasion: Occasion = {};
  /** Where a loser goes on to. */
  onward?: () => unknown;

  /**
   * Shows a battle that a reply has brought, and answers how it ended when the player has seen its result:
   *
   *     const { result, reward } = await NetClient.it.send(CmdCode.MainBattle, { stageId, step });
   *     const outcome = await FightProxy.re.play(result, { reward, headline: Language.p239 });
   *
   * Whoever waits for the end without having asked for the battle hears FIGHT_OVER.
   */
  async play(report: net.CmdBattleResultInfo, occasion: Occasion = {}) {
    this.fightReport = report;
    this.fightReward = occasion.reward;
    this.occasion = occasion;
    const seen = new Promise<ResultType>(done => {
      const hear = (outcome: ResultType) => {
        EventCenter.ED.off(NotifyName.FIGHT_OVER, this, hear);
        done(outcome);
      };
      EventCenter.ED.on(NotifyName.FIGHT_OVER, this, hear);
      openView(async () => (await import('./FightLoadingView')).FightLoadingView);
    });
    const outcome = await visit().during(seen);
    // What he chose himself lies over all the rest.
    await occasion.follow?.();
    const { onward } = this;
    this.onward = undefined;
    onward?.();
    return outcome;
  }
}
