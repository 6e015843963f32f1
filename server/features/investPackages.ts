/*
 * Sells packages in two ways: for items through InvestBuyPackage, and as a paid product through
 * onPaid. Both use the same check and the same handOver, and both add to one count in
 * investPackages, so a limit holds for the two together. The check has to come before the payment,
 * as handOver itself looks at no limit.
 */
import { CmdCode, net } from '@gen/net';
import type { InvestPackageRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { InvestPackageRefMgr } from '@/data/ref/InvestRefMgr';
import { seasonAt } from '@/game/view/invest/investRules';
import { ofThisWeek } from '../days';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';

const state = { investPackages: ofThisWeek({ bought: {} as Record<number, number> }) };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const packagesOf = (player: Player) =>
  Object.entries(player.investPackages.bought).map(([id, count]) => ({ refId: Number(id), count }));

/**
 * A package not bought yet counts as 0. With a limit of 5 and 3 bought, 2 are left.
 */
const leftOf = ({ investPackages: { bought } }: Player, { refId, limit }: InvestPackageRef) =>
  limit - (bought[refId] ?? 0);

/**
 * The whole count has to fit: with 2 left, asking for 3 is refused rather than cut down to 2.
 */
function check(player: Player, ref: InvestPackageRef, count = 1) {
  if (seasonAt(player.now).state === net.InvestState.show) refuse(ResultCode.investSettles);
  if (count > leftOf(player, ref)) refuse(ResultCode.soldOut);
}

/**
 * Adds to the count, then grants the reward count times over. The count in the answer is the new
 * total, not what was bought just now.
 */
function handOver(player: Player, { refId, reward }: InvestPackageRef, count = 1) {
  const { bought } = player.investPackages;
  bought[refId] = (bought[refId] ?? 0) + count;
  return { package: { refId, count: bought[refId] }, reward: player.grant(timesCell(reward, count)) };
}

// The refId here is that of the product, so the package is looked up through getRefOfProduct. A
// payment brings one package, and its result is pushed, as no request is waiting for it.
onPaid(net.CmdPayType.investType, {
  check: (player, { refId }) => check(player, InvestPackageRefMgr.it.getRefOfProduct(refId)!),
  left: (player, { refId }) => leftOf(player, InvestPackageRefMgr.it.getRefOfProduct(refId)!),
  deliver: (player, { refId }) =>
    player.push(CmdCode.InvestPackageBc, handOver(player, InvestPackageRefMgr.it.getRefOfProduct(refId)!)),
});

export const investPackages = feature({ fnId: eOpenRefId.Invest, looks: [] }, state, {
  InvestBuyPackage(player, { refId, count }) {
    const ref = InvestPackageRefMgr.it.getRef(refId);
    // A package without a cost in items can't be bought by this request.
    if (!ref?.cost || count < 1) refuse(ResultCode.badRequest);
    check(player, ref, count);
    player.pay(timesCell(ref.cost, count));
    return handOver(player, ref, count);
  },
});
