import type { net } from '@gen/net';

type Checks<Key extends string | number, Body> = { [key in Key]?: (body: Body) => void };

/**
 * Badges that change with something outside their own feature. The file of a controller registers its checks:
 *
 *     rechecks.anyFlag.push(() => vipCtrl.throttle());
 *     rechecks.flags[CommonName.PetLottery] = () => petCtrl.updatePetTicket();
 */
export const rechecks = {
  /** After any saved flag was written. */
  anyFlag: [] as (() => void)[],
  /** By the name of the flag that was written, the part before "#"; the part behind is handed on. */
  flags: {} as Checks<string, string | undefined>,
  /** After the goods of a shop were refreshed. */
  shops: [] as (() => void)[],
  /** By the kind of a badge that the server keeps. */
  server: {} as Checks<net.CmdRedPointType, net.CmdRedPointInfo>,
};
