import type { Shop } from './shops.ts';

/** The shops of the city by their kind. A further kind goes at the end: the tables count on the order. */
export const SHOPS: Shop[] = [
  {
    goods: 'steaming-bowl',
    roofShape: 'pitched',
    roof: '#E8553C',
    awning: '#F7694A',
    wall: '#FFE6BC',
    trim: '#A8623A',
  },
  { goods: 'shortcake', roofShape: 'flat', roof: '#F58BA6', awning: '#F2798F', wall: '#FFF0E4', trim: '#B8697A' },
  { goods: 'bouquet', roofShape: 'pitched', roof: '#4DB38A', awning: '#57C069', wall: '#FFF3D6', trim: '#6E8A52' },
  { goods: 'dress', roofShape: 'tower', roof: '#8E78D8', awning: '#A98BE8', wall: '#F4ECFF', trim: '#7A66B0' },
  { goods: 'books', roofShape: 'pitched', roof: '#3F8FD0', awning: '#45AEEA', wall: '#FFF1D8', trim: '#5A789A' },
  { goods: 'hot-beverage', roofShape: 'flat', roof: '#C98247', awning: '#F0A021', wall: '#FFE9CC', trim: '#A8623A' },
  { goods: 'gem-stone', roofShape: 'tower', roof: '#2FA8B0', awning: '#38C0C0', wall: '#E6FAF6', trim: '#4A8A92' },
  { goods: 'clapper-board', roofShape: 'flat', roof: '#5A68C0', awning: '#F0605A', wall: '#FFEFD8', trim: '#A8623A' },
];
