import { ItemTurnUI } from '@gen/ui/activityRank/ItemTurnUI';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { type DishRef, GREAT, GREATEST } from './contestRules';

/** The great prize, and what comes next to it. */
const MARKS: Record<number, [text: string, skin: string] | undefined> = {
  [GREATEST]: ['特奖', 'tag-new'],
  [GREAT]: ['大奖', 'tag-gold'],
};

/** A dish on the table. 0, 0 is its place there. */
export class ItemTurn extends ItemTurnUI {
  constructor() {
    super();
    this.pivot.set(this.width / 2, this.height - 28);
  }

  setData({ reward, grade }: DishRef) {
    const mark = MARKS[grade];
    this.item.setData(ownPrize(reward));
    this.imgPlate.skin = mark ? 'activityRank/plate-great' : 'activityRank/plate';
    this.imgMark.visible = this.lbMark.visible = !!mark;
    if (mark) [this.lbMark.text, this.imgMark.skin] = mark;
  }
}
