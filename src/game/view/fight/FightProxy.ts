import type { net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import type { Received } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { visit } from '@/qj/util/visit';
import { ResultType } from './ResultType';

interface Occasion {
  /** What the reply gave for the battle; the result screen shows it. */
  reward?: readonly Received[];
  /** What a winner reads. */
  headline?: string;
  /** What a loser reads. */
  comfort?: string;
  /** Battles of the arena end with screens of their own. */
  isArena?: boolean;
  /** Called when it comes on screen: another battle may have had to end first. */
  begin?(): void;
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
  /** Comes when its result was seen. */
  private end?: Promise<ResultType>;

  /**
   * Shows a battle that a reply has brought, and answers how it ended when the player has seen its result:
   *
   *     const { result, reward } = await NetClient.it.send(CmdCode.MainBattle, { stageId, step });
   *     const outcome = await FightProxy.re.play(result, { reward, headline: Language.p239 });
   *
   * Whoever waits for the end without having asked for the battle hears FIGHT_OVER.
   */
  async play(report: net.CmdBattleResultInfo, occasion: Occasion = {}) {
    const { during } = visit();
    // On a late line the next one may come meanwhile.
    while (this.end) await during(this.end);
    this.end = this.show(report, occasion);
    const outcome = await during(this.end);
    // What he chose himself lies over all the rest.
    await occasion.follow?.();
    const { onward } = this;
    this.onward = undefined;
    onward?.();
    return outcome;
  }

  private show(report: net.CmdBattleResultInfo, occasion: Occasion) {
    this.fightReport = report;
    this.fightReward = occasion.reward;
    this.occasion = occasion;
    occasion.begin?.();
    return new Promise<ResultType>(done => {
      const hear = (outcome: ResultType) => {
        EventCenter.ED.off(NotifyName.FIGHT_OVER, this, hear);
        this.end = undefined;
        done(outcome);
      };
      EventCenter.ED.on(NotifyName.FIGHT_OVER, this, hear);
      let isThere = false;
      const load = async () => {
        const { FightLoadingView } = await import('./FightLoadingView');
        isThere = true;
        return FightLoadingView;
      };
      // Without its code a battle is not seen, but it was fought, and the next one may come.
      openView(load).then(() => isThere || hear(report.isVictory ? ResultType.win : ResultType.lose));
    });
  }
}
