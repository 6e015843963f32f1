import { InvestSelectTalentItemUI } from '@gen/ui/invest/item/InvestSelectTalentItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';

/** Somebody who could join a team; `state` tells where he is, or how many battles he has left. */
export class InvestSelectTalentItem extends InvestSelectTalentItemUI {
  show({ ref, power }: TalentInfoVO, isChosen: boolean, isFree: boolean, state: string) {
    this.pressedScale = 0.96;
    this.imgCard.skin = isChosen ? 'card-hot' : isFree ? 'card' : 'card-off';
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.imgHead.gray = !isFree;
    this.imgChosen.visible = isChosen;
    this.lbName.text = ref.name;
    this.lbPower.text = MathUtil.brief(power);
    this.lbState.text = state;
  }
}
