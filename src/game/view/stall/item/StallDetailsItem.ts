import { StallDetailsItemUI } from '@gen/ui/stall/item/StallDetailsItemUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { drawHead } from '@/game/view/talent/drawHead';

interface Guard {
  talentRefId: number;
  hp: number;
  maxHp: number;
}

/** One of the six who hold a stall, or take it. */
export class StallDetailsItem extends StallDetailsItemUI {
  /** A guard, with what is left of him; or a slot of the player's. */
  setData(one: Guard | number) {
    if (typeof one === 'number') return this.setMyTalentInfo(one);
    const [hp, maxHp] = [GameUtil.longToNumber(one.hp), GameUtil.longToNumber(one.maxHp)];
    this.show(one.talentRefId);
    this.barHp.visible = true;
    this.barHp.value = maxHp ? hp / maxHp : 0;
    this.barHp.fillSkin = hp * 2 < maxHp ? 'bar-yellow' : 'bar-green';
    this.imgHead.gray = !hp;
  }

  /** An empty slot holds 0 or less. */
  setMyTalentInfo(talentRefId: number) {
    this.show(talentRefId);
    this.barHp.visible = false;
    this.imgHead.gray = false;
  }

  private show(talentRefId: number) {
    this.imgAdd.visible = !drawHead(this.imgFrame, this.imgHead, talentRefId);
  }
}
