import { PodiumPlaceUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/PodiumPlaceUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { Ease, Tween } from '@/qj/engine';

/** Where the figures of the three places stand. */
const TOPS = [-6, 21, 34];
const DROP = 60;
const DROP_MS = 260;

interface Leader {
  id: number;
  name: string;
  score: number;
  /** The head that he shows. */
  avatar: number;
}

/** One of the three who lead a race. Somebody new drops in. */
export class PodiumPlace extends PodiumPlaceUI {
  private id = 0;

  setData(place: number, leader?: Leader) {
    this.imgMedal.skin = `activity/medal-${place}`;
    this.lblName.text = leader?.name ?? '虚位以待';
    this.lblScore.text = leader ? MathUtil.brief(leader.score) : '';
    this.imgFigure.visible = !!leader;
    if (!leader || leader.id === this.id) return;
    this.imgFigure.skin = PathUtil.getFigureUrl(leader.avatar);
    const y = TOPS[place - 1]!;
    this.imgFigure.y = y;
    if (this.id) {
      this.imgFigure.y = y - DROP;
      Tween.to(this.imgFigure, { y }, DROP_MS, Ease.backOut);
    }
    this.id = leader.id;
  }
}
