import { PodiumPlaceUI } from '@gen/ui/dynamicActivity/dyRankActivity/item/PodiumPlaceUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { Ease, Tween } from '@/qj/engine';

/** Where the figures of the three places stand. */
const TOPS = [-6, 21, 34];
const DROP = 60;
const DROP_MS = 260;

/** One of the three who lead a race. Somebody new drops in. */
export class PodiumPlace extends PodiumPlaceUI {
  private playerId = 0;

  setData(place: number, row?: RankDataVO) {
    this.imgMedal.skin = `activity/medal-${place}`;
    this.lblName.text = row?.getNickname() ?? '虚位以待';
    this.lblScore.text = row ? MathUtil.brief(row.getValue()) : '';
    this.imgFigure.visible = !!row;
    if (!row || row.getPlayerId() === this.playerId) return;
    this.imgFigure.skin = PathUtil.getFigureUrl(row.getAvatarRefId());
    const y = TOPS[place - 1]!;
    this.imgFigure.y = y;
    if (this.playerId) {
      this.imgFigure.y = y - DROP;
      Tween.to(this.imgFigure, { y }, DROP_MS, Ease.backOut);
    }
    this.playerId = row.getPlayerId();
  }
}
