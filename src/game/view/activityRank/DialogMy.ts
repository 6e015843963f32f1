/*
 * Lists the player's draws from the current pool and numbers the great ones. The pool's key finds
 * both the count and the draws in `DrawProxy`.
 */
import { DialogMyUI } from '@gen/ui/activityRank/DialogMyUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ActivityRankProxy } from './ActivityRankProxy';
import { GREAT } from './contestRules';

/** What the table has brought the player lately. */
export class DialogMy extends BaseMediator<DialogMyUI> {
  static readonly NAME = 'DialogMy';

  init() {
    this.toDialog();
    this.setViewComponent(new DialogMyUI());
  }

  override onInitUI() {
    const { list, boxEmpty } = this.ui;
    const { key, prizes } = ActivityRankProxy.re.pool;
    // A draw whose prize is not in the pool counts as not great.
    const isGreat = (refId: number) => prizes.some(prize => prize.refId === refId && prize.grade >= GREAT);
    // Numbers run down from the latest draw: with a count of 120, entry 0 is number 120 and entry
    // 3 number 117. Draws that are not great get 0 instead.
    const count = DrawProxy.re.getCount(key);
    list.array = DrawProxy.re
      .getDrawn(key)
      .map((drawn, i) => ({ ...drawn, nth: isGreat(drawn.refId) ? count - i : 0 }));
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
  }
}
