import { named } from '../named.ts';

export const pictures = () =>
  named({
    'ui/soulmate/fontui_soulmate_rating_03.png': 'icon/growing-heart',
    'ui/soulmate/fontui_soulmate_rating_02.png': 'icon/two-hearts',
    'ui/soulmate/fontui_soulmate_rating_01.png': 'icon/revolving-hearts',
  });
