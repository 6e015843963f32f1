/*
 * Shows a won challenge: the rank, whether it rose, and the rewards. Ranks and loot come from
 * ArenaProxy, which the challenge has to fill before this opens. A change of division is played as
 * a short animation on its flower. Closing ends the fight and asks for new opponents.
 */
import { ArenaSucDialogUI } from '@gen/ui/arena/ArenaSucDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { turnRays } from '@/game/view/building/turnRays';
import { endFight } from '@/game/view/fight/endFight';
import { ResultType } from '@/game/view/fight/ResultType';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ArenaProxy } from './ArenaProxy';
import { divisionIcon } from './arenaRanks';

const CLOSE_MS = 200;
const OPEN_MS = 500;

/** A challenge was won: the new rank, and what it brings. */
export class ArenaSucDialog extends BaseMediator<ArenaSucDialogUI> {
  static readonly NAME = 'ArenaSucDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new ArenaSucDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { oldRank, newRank, reward } = ArenaProxy.re.rank!;
    // The smaller number is the better rank, so from 12 to 9 is a rise; an equal rank is none.
    const isRise = newRank < oldRank;
    turnRays(ui.imgRays);
    ui.lbName.text = GlobalData.player.nickname;
    ui.lbRise.text = isRise ? '排名上升:' : '当前排名:';
    ui.lbRank.text = String(newRank);
    ui.imgArrow.visible = isRise;
    // Who has been up here before is paid for the challenge alone.
    ui.lbReward.text = reward.length ? '升阶奖励' : '获得奖励';
    const loot = ItemUtils.server2itemList(ArenaProxy.re.rsp!.reward);
    // The list shows the reward of the rank if there is one, and the loot of the fight moves to
    // the line of text. Otherwise the loot takes the list and that line is hidden.
    ui.listReward.array = reward.length ? ItemUtils.server2itemList(reward) : loot;
    ui.lbLoot.visible = reward.length > 0;
    ui.lbLoot.text = `这一战还得了 ${loot.map(({ itemName, count }) => `${itemName}×${count}`).join('  ')}`;
    ui.onClick(() => this.onBtnClose());
    this.showDivision(oldRank, newRank);
  }

  /** Into a new division the flower closes and opens anew. */
  private showDivision(oldRank: number, newRank: number) {
    const { imgDivision } = this.ui;
    imgDivision.skin = divisionIcon(oldRank);
    // Equal pictures mean the same division, and the flower stays still however far the rank rose.
    if (divisionIcon(oldRank) === divisionIcon(newRank)) return;
    // From the middle, so that it folds towards its own centre line.
    imgDivision.origin.set(imgDivision.width / 2, imgDivision.height / 2);
    imgDivision.timer.once(OPEN_MS, () => Tween.to(imgDivision.scale, { y: 0.1 }, CLOSE_MS, Ease.quadIn));
    // The flower rests for 500 ms and is folded to a tenth at 700. There, where it is thinnest,
    // the picture is changed, and it is open again at 1200.
    imgDivision.timer.once(OPEN_MS + CLOSE_MS, () => {
      imgDivision.skin = divisionIcon(newRank);
      Tween.to(imgDivision.scale, { y: 1 }, OPEN_MS, Ease.backOut);
    });
  }

  override finalClose() {
    endFight(ResultType.win);
    ArenaProxy.re.send2105(ArenaProxy.re.curRefId, true);
  }
}
