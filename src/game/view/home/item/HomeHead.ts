import type { net } from '@gen/net';
import { HomeHeadUI } from '@gen/ui/home/item/HomeHeadUI';
import { MathUtil } from '@/data/MathUtil';

/** Whose home it is, and how much others like it. */
export class HomeHead extends HomeHeadUI {
  show({ name, level }: net.CmdHomeVO, { beLikeCount, totalBeLikeCount }: net.CmdHomeCountVO) {
    this.lbName.text = name;
    this.lbLevel.text = `${level}级`;
    this.lbToday.text = `今日 ${beLikeCount}`;
    this.lbTotal.text = MathUtil.brief(totalBeLikeCount);
  }
}
