/*
 * Shows one level of intimacy in one of three states. Intimacy alone decides whether it is
 * reached; isLocked then separates the level under way, which has a filling heart, from those
 * further on.
 */
import type { SoulmateIntimacyLevelRef } from '@gen/refs';
import { SoulmateIntimacyRewardItemUI } from '@gen/ui/soulmate/view/item/SoulmateIntimacyRewardItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { StringUtil } from '@/qj/util/StringUtil';

/** A level of intimacy: reached, under way, or locked behind the next one. */
export class SoulmateIntimacyRewardItem extends SoulmateIntimacyRewardItemUI {
  setData({ refId, name, targetIntimacy, reward }: SoulmateIntimacyLevelRef, isLocked: boolean, intimacy: number) {
    const isReached = intimacy >= targetIntimacy;
    // With a target of 200, an intimacy of 150 is under way if not locked, and fills the heart to
    // 0.75; 200 is reached.
    const isUnderWay = !isReached && !isLocked;
    this.imgCard.skin = isReached ? 'card-off' : isUnderWay ? 'card-hot' : 'card';
    this.heart.visible = this.hboxValue.visible = isUnderWay;
    this.imgLock.visible = isLocked;
    this.imgReceive.visible = isReached;
    this.item.setData(ItemUtils.design2itemList(reward)[0]!);
    this.labName.text = name;
    this.lblLevel.text = StringUtil.format(Language.p37, refId);
    this.lbTarget.text = isUnderWay ? '' : `${Language.p674} ${MathUtil.brief(targetIntimacy)}`;
    // The heart and its numbers may keep old values here, as both were hidden above.
    if (!isUnderWay) return;
    this.heart.value = intimacy / targetIntimacy;
    this.lblValue.text = `${intimacy}`;
    this.lblMax.text = `/${targetIntimacy}`;
  }
}
