import { named } from '../named.ts';

export const pictures = () =>
  named({
    'ui/rank/phb_1.png': 'icon/1st-place-medal',
    'ui/rank/phb_2.png': 'icon/2nd-place-medal',
    'ui/rank/phb_3.png': 'icon/3rd-place-medal',
  });
