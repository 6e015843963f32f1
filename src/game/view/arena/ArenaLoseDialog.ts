/*
 * Shows how a lost challenge ended: both players with their ranks, the income that goes on, and
 * what the fight still gave. It reads the report from FightProxy and the ranks and reward from
 * ArenaProxy, so it can open only after a challenge has filled them. Closing ends the fight and
 * asks for new opponents.
 */
import { ArenaLoseDialogUI } from '@gen/ui/arena/ArenaLoseDialogUI';
import { Language } from '@/data/Language';
import { defeatTitle, isNarrowDefeat } from '@/game/view/fight/defeat';
import { drawHead } from '@/game/view/fight/drawHead';
import { endFight } from '@/game/view/fight/endFight';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ArenaProxy } from './ArenaProxy';
import { coinsAnHour, divisionName } from './arenaRanks';

/** A challenge was lost: everybody stays where he was. */
export class ArenaLoseDialog extends BaseMediator<ArenaLoseDialogUI> {
  static readonly NAME = 'ArenaLoseDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new ArenaLoseDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const report = FightProxy.re.fightReport!;
    const { selfLineup, enemyLineup } = report;
    ui.lbTitle.text = defeatTitle(isNarrowDefeat(report));
    // Both are set by the `begin` that send2106 hands to the fight.
    const { rank, rsp } = ArenaProxy.re;
    // One pass draws both sides. The player's place is the one after the fight, the rival's is the
    // one he had in the list of opponents when he was challenged.
    for (const [{ player }, head, name, rankText, place] of [
      [selfLineup, ui.headSelf, ui.lbSelf, ui.lbSelfRank, rank!.newRank],
      [enemyLineup, ui.headRival, ui.lbRival, ui.lbRivalRank, rank!.enemyRank],
    ] as const) {
      drawHead(head, player);
      name.text = player.nickname;
      rankText.text = `${divisionName(place)} ${place}${Language.p219}`;
    }
    ui.lbIncome.text = `当前收益: ${coinsAnHour(rank!.newRank)}/${Language.p220}`;
    ui.listReward.array = ItemUtils.server2itemList(rsp!.reward);
    ui.onClick(() => this.onBtnClose());
  }

  override finalClose() {
    endFight(ResultType.lose);
    // The division is the one the challenge reply has named, and `true` asks for others than
    // before.
    ArenaProxy.re.send2105(ArenaProxy.re.curRefId, true);
  }
}
