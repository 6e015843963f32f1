/*
 * Lists two drawn scenes and a set of aliases, which give pictures known by another name a path of
 * their own.
 */
import { aliases } from '../aliases.ts';
import { scene, single } from '../lib/picture.ts';
import { QUIET_TOWN, quietTown } from '../scenery/city/quietTown.ts';
import { WAITING_PLACE, waitingPlace } from '../scenery/small/waitingPlace.ts';

/**
 * The numbers of the `cy_` files do not follow the keycaps: 25, 24, 26, 23 stand for 1 to 4.
 */
export const pictures = () => [
  scene('ui/common/town.png', QUIET_TOWN[2], quietTown),
  single('ui/common/waiting.png', WAITING_PLACE[2] * 1.5, waitingPlace),
  ...aliases({
    'ui/common/gg_23.png': 'icon/male-sign',
    'ui/common/gg_24.png': 'icon/female-sign',
    'ui/common/cy_25.png': 'icon/keycap-1',
    'ui/common/cy_24.png': 'icon/keycap-2',
    'ui/common/cy_26.png': 'icon/keycap-3',
    'ui/common/cy_23.png': 'icon/keycap-4',
    'ui/btn/an_4_1.png': 'btn-white',
    'ui/btn/an_4_2.png': 'btn-green',
  }),
];
