/*
 * Lists the podium as a skin and hands `aliases` three rank paths, each with the medal icon that
 * it stands for.
 */
import { aliases } from '../aliases.ts';
import { skin } from '../lib/picture.ts';
import { podiumSvg } from '../scenery/activity/podium.ts';

export const pictures = () => [
  skin('rank/podium', [540, 140], podiumSvg),
  ...aliases({
    'ui/rank/phb_1.png': 'icon/1st-place-medal',
    'ui/rank/phb_2.png': 'icon/2nd-place-medal',
    'ui/rank/phb_3.png': 'icon/3rd-place-medal',
  }),
];
