import type { net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import type { Received } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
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

  /**
   * Shows a battle that a reply has brought, and answers how it ended when the player has seen its result:
   *
   *     const { result, reward } = await NetClient.it.send(CmdCode.MainBattle, { stageId, step });
   *     const outcome = await FightProxy.re.play(result, { reward, headline: Language.p239 });
   *
   * Whoever waits for the end without having asked for the battle hears FIGHT_OVER.
   */
  play(report: net.CmdBattleResultInfo, occasion: Occasion = {}) {
    this.fightReport = report;
    this.fightReward = occasion.reward;
    this.occasion = occasion;
    return new Promise<ResultType>(done => {
      const hear = (outcome: ResultType) => {
        EventCenter.ED.off(NotifyName.FIGHT_OVER, this, hear);
        done(outcome);
      };
      EventCenter.ED.on(NotifyName.FIGHT_OVER, this, hear);
      openView(async () => (await import('./FightLoadingView')).FightLoadingView);
    });
  }
}
