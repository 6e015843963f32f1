import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { incomeOf, incomeParts, type RatioName } from '@/game/view/building/shopIncome';
import { remembered } from './engine/Remembered';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';
import { countOf, reach } from './stats';
import { type TalentTeam, talentTeam } from './talents';

const MINUTE = 60_000;

/** A shop that the player owns. */
export const boughtShop = ({ industries }: Player, refId: number) =>
  industries[refId] ?? refuse(ResultCode.shopNotBought);

type IncomeRatio = (player: Player) => (shop: number) => number;

const incomeRatios = new Map<RatioName, IncomeRatio>();

/** A feature raises what a player's shops earn, each by so many ten-thousandths. */
export const onIncomeRatio = (name: RatioName, ratio: IncomeRatio) => incomeRatios.set(name, ratio);

/** What features add to each shop of a player: worked out once for all of them. */
const ratiosOf = remembered((player: Player) => {
  const ratios = [...incomeRatios].map(([name, ratio]) => [name, ratio(player)] as const);
  const ofShop = (shop: number) =>
    Object.fromEntries(ratios.map(([name, of]) => [name, of(shop)])) as Record<RatioName, number>;
  return new Map(BuildingRefMgr.it.getAllRefs().map(({ refId }) => [refId, ofShop(refId)]));
});

/** All that a shop earns by. */
export function shopParts(player: Player, refId: number, team = talentTeam(player), ratios = ratiosOf(player)) {
  const { level, workers, talents, decoration } = player.industries[refId]!;
  const stationed = talents.filter(id => id > 0).map(id => team.stationed(id));
  const shop = { refId, level, workers, talents: stationed, furniture: player.furniture, decoration };
  const { identityRefId, managerLevel } = player;
  return incomeParts(shop, { identityRefId, managerLevel, ...ratios.get(refId)! });
}

/** Coins a minute of one shop. */
export const shopIncome = (player: Player, refId: number) => incomeOf(shopParts(player, refId));

/** Coins a minute of the whole city. */
export function cityIncome(player: Player, team: TalentTeam) {
  const ratios = ratiosOf(player);
  const shops = Object.keys(player.industries).map(id => incomeOf(shopParts(player, Number(id), team, ratios)));
  return shops.reduce((sum, income) => sum + income, 0);
}

/** What a large city earns in a month may be more than anybody can hold. */
export const payCoins = (player: Player, coins: number) =>
  player.grant(eCURRENCY_INITIAL_TYPE.DOLLAR, Math.min(coins, Number.MAX_SAFE_INTEGER));

/** Credits what the shops earned since the last time, to the coin however it is divided. */
function earn(player: Player) {
  const { earning, now } = player;
  // A clock that was set back pays nothing for the stretch that it goes over again, but from now on.
  const time = earning.since ? Math.max(now - earning.since, 0) : 0;
  const due = BigInt(earning.perMinute) * BigInt(time) + BigInt(earning.rest);
  earning.rest = Number(due % BigInt(MINUTE));
  earning.since = now;
  const [reward] = payCoins(player, Number(due / BigInt(MINUTE)));
  earning.unseen.time += time;
  earning.unseen.dollar += reward?.count ?? 0;
}

/** The player looks: gives all that came in since he did so last. */
export function collect(player: Player) {
  earn(player);
  const { unseen } = player.earning;
  player.earning.unseen = { time: 0, dollar: 0 };
  return unseen;
}

/** Pays the city's income of so many seconds at once. */
export const paySeconds = (player: Player, seconds: number) => payCoins(player, player.makeMoneySpeed * seconds);

/** Whatever a request changed, the old income holds up to this moment and the new one from here on. */
export function followIncome(player: Player, perMinute: number) {
  reach(player, 'minuteIncome', perMinute);
  player.bestMoneySpeed = Math.floor(countOf(player, 'minuteIncome') / 60);
  if (perMinute === player.earning.perMinute) return;
  earn(player);
  player.earning.perMinute = perMinute;
  player.makeMoneySpeed = Math.floor(perMinute / 60);
  reach(player, 'makeMoneySpeed', player.makeMoneySpeed);
}
