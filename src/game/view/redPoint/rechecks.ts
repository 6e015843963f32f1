import { net } from '@gen/net';
import { CommonName } from '@/data/constants';
import { RPCollectWordCtrl } from '@/game/view/collectWord/collectWordCtrl';
import { glazedPagodaCtrl } from '@/game/view/glazedPagoda/glazedPagodaCtrl';
import { limitLotteryCtrl } from '@/game/view/limitLottery/limitLotteryCtrl';
import { puckyCtrl } from '@/game/view/pucky/puckyCtrl';
import { soulmateCtrl } from '@/game/view/soulmate/soulmateCtrl';
import { rechargeEggCtrl } from '@/game/view/welfare/rechargeEggCtrl';

type Checks<Key extends string | number, Body> = { [key in Key]?: (body: Body) => void };

/**
 * Badges that change with something outside their own feature. A feature adds a line for its controller, in the order
 * in which the checks run:
 *
 *     anyFlag: [() => vipCtrl.throttle()],
 *     flags: { [CommonName.PetLottery]: () => petCtrl.updatePetTicket() },
 *     server: { [net.CmdRedPointType.PuckyRed]: info => puckyCtrl.checkFromServer(info) },
 */
export const rechecks = {
  /** After any saved flag was written. */
  anyFlag: [] as (() => void)[],
  /** By the name of the flag that was written, the part before "#"; the part behind is handed on. */
  flags: {
    [CommonName.SoulmateMH]: () => soulmateCtrl.soulmateSamsungChallenge(),
    [CommonName.CollectWord]: activityId => RPCollectWordCtrl.throttleEveryDay(activityId!),
  } as Checks<string, string | undefined>,
  /** After the goods of a shop were refreshed. */
  shops: [() => soulmateCtrl.soulmateMeetShop(), () => soulmateCtrl.soulmateMHShop()] as (() => void)[],
  /** By the kind of a badge that the server keeps. */
  server: {
    [net.CmdRedPointType.GlazedPagodaRed]: info => glazedPagodaCtrl.checkFromServer(info),
    [net.CmdRedPointType.PuckyRed]: info => puckyCtrl.checkFromServer(info),
    [net.CmdRedPointType.DyRechargeEgg]: info => rechargeEggCtrl.checkFromServer(info),
    [net.CmdRedPointType.LimitLotteryRed]: info => limitLotteryCtrl.checkFromServer(info),
  } as Checks<net.CmdRedPointType, net.CmdRedPointInfo>,
};
