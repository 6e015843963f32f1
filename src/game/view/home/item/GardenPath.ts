import type { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { HomeGarbageRefMgr } from '@/data/ref/HomeGarbageRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Box, type ClickEvent, Image } from '@/qj/engine';

/** What pranks leave lies there, in the order in which it came. */
const SPOTS = [
  { x: 392, y: 716 },
  { x: 352, y: 806 },
  { x: 404, y: 910 },
];
const SIZE = 68;

/** The path before the house, and what lies on it. */
export class GardenPath extends Box {
  /** Somebody picks a piece up. */
  onPick: (piece: net.ICmdGarbage, event: ClickEvent) => void = () => {};
  private lies = '';

  lay(garbage: readonly net.ICmdGarbage[]) {
    const lies = garbage.map(({ addTime }) => addTime).join();
    if (lies === this.lies) return;
    this.lies = lies;
    for (const old of [...this.children]) old.destroy();
    for (const [i, piece] of garbage.entries()) {
      const skin = PathUtil.getItem(HomeGarbageRefMgr.it.getRefAt(piece.addTime).icon);
      const image = Object.assign(new Image(), { skin, width: SIZE, height: SIZE, ...SPOTS[i % SPOTS.length] });
      image.pivot.set(SIZE / 2);
      UIHelper.bindClick(this.addChild(image), event => this.onPick(piece, event));
    }
  }
}
