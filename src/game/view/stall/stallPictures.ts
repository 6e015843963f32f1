import { net } from '@gen/net';
import { isEvening } from '@/data/isEvening';
import { PathUtil } from '@/data/PathUtil';

const WARES = ['coffee', 'cakes', 'silk', 'gifts', 'parasols'] as const;

/** What is sold at a stall; it stays so whoever stands there. */
export const waresOf = (stallId: number) => WARES[(stallId * 3) % WARES.length]!;

export const stallPictures = (stallId: number, level: number) => ({
  back: `ui/stall/back-${waresOf(stallId)}.png`,
  front: `ui/stall/front-${waresOf(stallId)}-${level}.png`,
});

/** Where one of the other markets lies. */
export const marketPicture = (id: number) => `ui/stall/market-${id}.png`;

const hour = () => (isEvening() ? 'evening' : 'day');
export const streetPicture = () => `ui/stall/street-${hour()}.png`;
export const cornerPicture = () => `ui/stall/corner-${hour()}.png`;

export const keeperPicture = (worn: readonly net.ICmdPlayerPersonality[]) =>
  PathUtil.getFigureUrl(worn.find(({ type }) => type === net.CmdPlayerPersonalityType.avatar)?.refId || 1);
