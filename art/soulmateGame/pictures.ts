import { named } from '../named.ts';

export const pictures = () =>
  named({
    'ui/soulmateGame/lyyx_hbq_01.png': 'icon/black-circle',
    'ui/soulmateGame/lyyx_hbq_02.png': 'icon/white-circle',
    'ui/soulmateGame/lyyx_hbq_05.png': 'icon/black-circle',
    'ui/soulmateGame/lyyx_hbq_06.png': 'icon/white-circle',
    'ui/soulmateGame/lyyx_cys_01.png': 'icon/green-circle',
    'ui/soulmateGame/lyyx_cys_02.png': 'icon/blue-circle',
    'ui/soulmateGame/lyyx_cys_03.png': 'icon/purple-circle',
    'ui/soulmateGame/lyyx_cys_04.png': 'icon/yellow-circle',
    'ui/soulmateGame/lyyx_cys_05.png': 'icon/red-circle',
    'ui/soulmateGame/lyyx_cys_06.png': 'icon/white-circle',
  });
