import { drawing, glow, oval } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { FLOORS, finialSvg, storeySvg } from '../scenery/luck/glassPagoda.ts';
import { pagodaLakeSvg } from '../scenery/luck/pagodaLake.ts';
import { sachet, sachetSvg } from '../scenery/luck/sachet.ts';

/** The pagoda as it stands dark in the evening, and each of its floors when it shines. */
export const pictures = () => [
  single('ui/glazedPagoda/lake.png', 1000, () => pagodaLakeSvg(0)),
  ...Array.from({ length: FLOORS }, (_, i) =>
    skin(`glazedPagoda/floor-${i + 1}`, [520, 230], () => storeySvg(i), { trim: true, density: 1.5 }),
  ),
  skin('glazedPagoda/ball', [300, 300], () => finialSvg(true), { density: 1 }),
  single('ui/item/glazedPagoda/sachet.png', 128, () => drawing(sachet(), [-68, -62, 136, 136])),
  skin('glazedPagoda/sachet', [66, 68], () => sachetSvg()),
  skin('glazedPagoda/spark', [24, 24], () => drawing(oval(0, 0, 12, 12, glow('#fff3b8')), [-12, -12, 24, 24])),
];
