import { MainlineBossItemUI } from '@gen/ui/mainline/item/MainlineBossItemUI';
import { MathUtil } from '@/data/MathUtil';

const headPicture = (id: number) => `ui/talent/head/${id}.png`;

/** Who waits at the end of a stage, and how strong he is. */
export class MainlineBossItem extends MainlineBossItemUI {
  setData({ nickname, figure, power }: { nickname: string; figure: number; power: number }) {
    this.lbName.text = nickname;
    this.imgHead.skin = headPicture(figure);
    this.lbPower.text = MathUtil.brief(power);
  }
}
