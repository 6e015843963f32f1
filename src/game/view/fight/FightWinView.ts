/*
 * Shows the result of a won battle: the fighter with the highest tally, worked out from the
 * report, and the reward that FightProxy holds. The reward has to be read while the view is set
 * up, because closing it calls endFight, which announces the victory and then clears the reward.
 */
import type { net } from '@gen/net';
import { FightWinViewUI } from '@gen/ui/fight/FightWinViewUI';
import { Language } from '@/data/Language';
import { turnRays } from '@/game/view/building/turnRays';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { endFight } from './endFight';
import { FightProxy } from './FightProxy';
import { fighterPicture } from './fightPictures';
import { ResultType } from './ResultType';

const MOST_ITEMS = 4;
/** Where nothing but fame was won. */
const EMPTY_BAND = 130;

/** A battle is won: who did most for it, and what it has brought. */
export class FightWinView extends BaseMediator<FightWinViewUI> {
  static readonly NAME = 'FightWinView';

  init() {
    this.toMoment();
    this.setViewComponent(new FightWinViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { fightReport, fightReward = [], occasion } = FightProxy.re;
    turnRays(ui.imgRays);
    ui.onClick(() => this.onBtnClose());
    this.setTitle(occasion.headline ?? Language.p238);
    const best = bestOf(fightReport!);
    ui.imgBest.skin = fighterPicture(best.talentRefId, 'cheer');
    ui.lbBest.text = `本场最佳 ${best.name}`;
    const items = ItemUtils.server2itemList(fightReward);
    // Five items or more get a fixed width of 700; up to four leave the width unset.
    ui.listReward.width = items.length > MOST_ITEMS ? 700 : Number.NaN;
    ui.listReward.array = items;
    if (!items.length) ui.imgBand.height = EMPTY_BAND;
  }

  override finalClose() {
    endFight(ResultType.win);
  }
}

/** Who has taken most from the rivals. */
function bestOf({ selfLineup, reportInfo }: net.CmdBattleResultInfo) {
  // Tallies by fighter id across both sides; only the player's own talents are compared in the
  // end.
  const done = new Map<string, number>();
  const count = (id: string, damage: number) => done.set(id, (done.get(id) ?? 0) + damage);
  for (const { atkInfo, effectInfo } of reportInfo) {
    for (const { atkId, damage } of atkInfo) count(atkId, damage);
    // Entries without an effect add nothing here. Changes count by size, so a changeHp of -300
    // adds 300 to the caster.
    for (const { changeHp } of effectInfo?.targets ?? []) count(effectInfo!.casterId, Math.abs(changeHp));
  }
  const share = ({ id }: net.BattleTalentInfo) => done.get(id) ?? 0;
  // A tie keeps the earlier one: with 500, 700 and 700 the second wins. Without a starting value,
  // reduce needs at least one talent in the line-up.
  return selfLineup.talent.reduce((best, one) => (share(one) > share(best) ? one : best));
}
