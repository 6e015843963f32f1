/*
 * Turns a compact table of looks into the Shop objects that describe buildings, keyed by feature
 * name. The table holds what differs between buildings, and the conversion adds the trim colour
 * they share.
 */
import type { Shop } from './shops.ts';

/**
 * Goods, roof, awning and wall are plain strings, so swapping two of them in a row still compiles;
 * the order here must be kept.
 */
type Look = [goods: string, roofShape: Shop['roofShape'], roof: string, awning: string, wall: string];

/** The buildings of the second street by the feature that lives there. */
const LOOKS: Record<string, Look> = {
  famous: ['scroll', 'pitched', '#8A5FC4', '#A98BE8', '#F4ECFF'],
  stall: ['convenience-store', 'flat', '#F0A021', '#FFB92E', '#FFF1D8'],
  guild: ['handshake', 'tower', '#E8553C', '#F7694A', '#FFE6BC'],
  temple: ['money-bag', 'pitched', '#D9A020', '#F2C23C', '#FFF3D0'],
  vehicle: ['horse', 'flat', '#6E9A4E', '#8CC063', '#F6F1D8'],
  silkWay: ['two-hump-camel', 'tower', '#D08A4A', '#E8A860', '#FFEBCB'],
  clothesShow: ['kimono', 'pitched', '#E0709A', '#F58BB0', '#FFEFF4'],
  buy: ['shopping-cart', 'flat', '#3F8FD0', '#45AEEA', '#EEF6FF'],
  arena: ['crossed-swords', 'tower', '#C04848', '#E86A5A', '#FFE9DC'],
  investment: ['alembic', 'flat', '#2FA8B0', '#38C0C0', '#E6FAF6'],
  bargain: ['shopping-bags', 'pitched', '#F2798F', '#F58BA6', '#FFF0E4'],
  petCall: ['paw-prints', 'flat', '#B8834A', '#D9A262', '#FFF3DC'],
  petHome: ['rabbit', 'pitched', '#57B36A', '#74CF7C', '#F1FBE6'],
  globalTalent: ['classical-building', 'tower', '#5A68C0', '#7C8AE0', '#EEF0FF'],
  banquet: ['clapper-board', 'tower', '#E05A8A', '#F77BA4', '#FFEAF2'],
  talkHall: ['balance-scale', 'pitched', '#4A7A9A', '#6AA0C0', '#EAF4FA'],
  talentShop: ['megaphone', 'flat', '#E8783C', '#F79A5A', '#FFF0DE'],
  wishTree: ['tanabata-tree', 'pitched', '#3FA060', '#5DBB72', '#F0FBE8'],
  clothesShop: ['dress', 'flat', '#8E78D8', '#A98BE8', '#F8F1FF'],
  blessLottery: ['red-paper-lantern', 'tower', '#D0403A', '#F0605A', '#FFEFD8'],
};

/**
 * Built once when the module loads. The stall row becomes goods 'convenience-store', a flat roof
 * in #F0A021, awning #FFB92E, wall #FFF1D8 and trim #A8623A. A name that LOOKS lacks yields
 * undefined.
 */
export const FEATURES: Record<string, Shop> = Object.fromEntries(
  Object.entries(LOOKS).map(([name, [goods, roofShape, roof, awning, wall]]) => [
    name,
    { goods, roofShape, roof, awning, wall, trim: '#A8623A' },
  ]),
);
