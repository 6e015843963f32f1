import { RoadStopUI } from '@gen/ui/road/item/RoadStopUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Ease, Tween } from '@/qj/engine';
import type { Road } from '../Road';
import type { RoadTheme } from '../roadRules';
import type { Stop } from '../stops';

/** Stones lie in turn left and right of the middle; rewards at their sides. */
const STONES = [567, 433];
const HALF_STONE = 70;
const ASIDE = 118;
const HALF_PRIZE = 66;
const TERRACES = 4;
const TERRACE = 164;
const WALK_MS = 900;
/** Letters that fit on a stone in full size. */
const WIDE = 3;

export interface StopRow {
  /** Nothing where the road begins and ends. */
  stop?: Stop;
  theme: RoadTheme;
  place: 'past' | 'here' | 'ahead';
  road: Road;
}

/** One terrace of a road: the stone of a level, and its rewards. */
export class RoadStop extends RoadStopUI {
  private bend = 0;

  setData({ stop, theme, place, road }: StopRow, index: number) {
    const { imgGround, boxStone, imgStone, lblStone, boxWalker, free, paid } = this;
    const x = STONES[index % 2]!;
    this.zIndex = index;
    this.bend = STONES[(index + 1) % 2]! - x;
    imgGround.skin = `ui/road/${theme}/${index % TERRACES}-${place}.png`;
    for (const node of [boxStone, free, paid]) node.visible = !!stop;
    if (!stop) return;
    boxStone.x = x - HALF_STONE;
    imgStone.skin = `road/stone-${place}`;
    lblStone.text = place === 'here' ? '' : stop.name;
    lblStone.fontSize = stop.name.length > WIDE ? 24 : 34;
    UIHelper.bindClick(boxStone, () => road.onStone(stop));
    free.x = x - ASIDE - HALF_PRIZE;
    paid.x = x + ASIDE - HALF_PRIZE;
    free.setData(stop.free, stop, road);
    paid.setData(stop.paid, stop, road);
    boxWalker.visible = place === 'here';
    if (boxWalker.visible) DressHelper.putModelWithClothes(boxWalker, DressProxy.re.shownLook);
  }

  /** The player comes up from the level below. */
  arrive() {
    const { boxWalker } = this;
    const { x, y } = boxWalker;
    Tween.clear(boxWalker);
    boxWalker.position.set(x + this.bend, y + TERRACE);
    Tween.to(boxWalker, { x, y }, WALK_MS, Ease.quadInOut);
  }
}
