import type { net } from '@gen/net';
import type { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { isEvening } from '@/data/isEvening';
import { PathUtil } from '@/data/PathUtil';
import { HomeGarbageRefMgr } from '@/data/ref/HomeGarbageRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { type ClickEvent, Image, Stage } from '@/qj/engine';

/** The garden lies low on tall phones, so that it ends at the bar. */
const LOW = 0.75;
/** The sky above the picture, where a phone shows more of it. */
const SKY = { day: '#6CC8F2', evening: '#7A6AB8' };
/** What pranks leave lies on the path, in the order in which it came. */
const SPOTS = [
  { x: 392, y: 716 },
  { x: 352, y: 806 },
  { x: 404, y: 910 },
];
const GARBAGE = 68;

const hour = () => (isEvening() ? 'evening' : 'day');

export const yardScenery = ({ imgYard, imgTree, imgSwing }: HomeViewUI): [Image, string][] => [
  [imgYard, `ui/home/yard-${hour()}.png`],
  [imgTree, 'ui/home/swingTree.png'],
  [imgSwing, 'ui/home/swing.png'],
];

export function settle({ boxYard, imgSky }: HomeViewUI) {
  boxYard.y = (Stage.it.height - boxYard.height) * LOW;
  imgSky.color = SKY[hour()];
}

/** Three lands can be seen from the path: what is ripe, or will be soon. */
export function drawField({ patch1, patch2, patch3 }: HomeViewUI, lands: readonly net.ICmdFarmLandVO[]) {
  const order = ({ seedRefId, harvestTime }: net.ICmdFarmLandVO) => (seedRefId ? harvestTime : Number.MAX_VALUE);
  const shown = lands.toSorted((a, b) => order(a) - order(b));
  for (const [i, patch] of [patch1, patch2, patch3].entries()) patch.setData(shown[i]);
}

export function drawGarbage(
  { boxGarbage }: HomeViewUI,
  garbage: readonly net.ICmdGarbage[],
  clean: (piece: net.ICmdGarbage, event: ClickEvent) => void,
) {
  const name = garbage.map(({ addTime }) => addTime).join();
  if (boxGarbage.name === name) return;
  boxGarbage.name = name;
  for (const old of [...boxGarbage.children]) old.destroy();
  for (const [i, piece] of garbage.entries()) {
    const skin = PathUtil.getItem(HomeGarbageRefMgr.it.getRefAt(piece.addTime).icon);
    const image = Object.assign(new Image(), { skin, width: GARBAGE, height: GARBAGE, ...SPOTS[i % SPOTS.length] });
    image.pivot.set(GARBAGE / 2);
    boxGarbage.addChild(image);
    UIHelper.bindClick(image, event => clean(piece, event));
  }
}
