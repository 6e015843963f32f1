import type { net } from '@gen/net';
import type { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { isEvening } from '@/data/isEvening';
import { type Image, Stage } from '@/qj/engine';

/** The garden lies low on tall phones, so that it ends at the bar. */
const LOW = 0.75;
/** The sky above the picture, where a phone shows more of it. */
const SKY = { day: '#6CC8F2', evening: '#7A6AB8' };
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
