import { GUILD_PACKET } from './redpacketRules';

const FRIENDLY = 3;

interface Look {
  /** Names its pictures. */
  name: string;
  text: string;
  amount: string;
  button: string;
}

const CITY: Look = { name: 'city', text: '#FFE9A0', amount: '#C2303A', button: 'btn-yellow' };
const LOOKS: Record<number, Look> = {
  [GUILD_PACKET]: { name: 'guild', text: '#FFF3C4', amount: '#B8452A', button: 'btn-red' },
  [FRIENDLY]: { name: 'friend', text: '#FFE3EC', amount: '#A82F66', button: 'btn-yellow' },
};

const lookOf = (type: number) => LOOKS[type] ?? CITY;

/** How a packet looks, by its type. */
export const RedpacketUtils = {
  /** In lists. */
  getImgBgSkin: (type: number) => `redpacket/row-${lookOf(type).name}`,
  getImgCountBg: (type: number) => `redpacket/paper-${lookOf(type).name}`,
  getTagSkin: (type: number) => lookOf(type).button,

  /** Large, before it is opened. */
  getBG1Skin: (type: number) => `ui/redpacket/closed-${lookOf(type).name}.png`,
  getImgCountBg1: (type: number) => `redpacket/paper-${lookOf(type).name}`,
  getTagSkin1: (_type: number) => 'redpacket/seal',
  getTitleSkin: (_type: number) => 'title-ribbon',

  /** Open: what lies behind the card, and in front of it. */
  getOpenSkins: (type: number) => ['back', 'front'].map(part => `ui/redpacket/${part}-${lookOf(type).name}.png`),

  getTxtColor: (type: number) => lookOf(type).text,
  getTxtColor1: (type: number) => lookOf(type).amount,
};
