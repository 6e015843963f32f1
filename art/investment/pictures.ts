import { named } from '../named.ts';

export const pictures = () =>
  named({
    'ui/investment/txt_yz_f.png': 'icon/green-circle',
    'ui/investment/txt_yz_p.png': 'icon/blue-circle',
    'ui/investment/txt_yz_l.png': 'icon/purple-circle',
    'ui/investment/txt_yz_y.png': 'icon/orange-circle',
    'ui/investment/txt_yz_z.png': 'icon/red-circle',
  });
