import { net } from '@gen/net';
import { SuperFactoryProductRefMgr, SuperFactoryRewardRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { CREW, endOfTrip } from '@/game/view/superFactory/factoryRules';
import { pick } from '@/qj/util/chance';
import type { Team } from '../battle/fight';
import { squadOf } from '../battle/teams';
import { talentsOut } from '../duties';
import { listOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { talentTeam } from '../talents';
import { type Rival, rivalOf, rivalsOf } from './rivals';
import { canBeRobbed, goodsOf, lootOf } from './workshops';

const { finish, canPlunder, success } = net.SuperFactoryPlunderState;

/** How strong those are who come by, measured by the player's best free people. */
const STRENGTHS = [0.5, 0.75, 1, 1.3];
/** Of all who could come by, so many are looked at for each place: so it is not always the same one. */
const PASSERS_BY = 40;
/** Whose people are so much weaker are left in peace. */
const WEAK = 0.5;
/** Of their trip, so much is still to come. */
const [NEAR, FAR] = [0.3, 0.95];

const target = {
  ownerId: 0,
  /** The workshop of a player; 0 for people of the town, who only pass by. */
  refId: 0,
  productId: 0,
  startTime: 0,
  isDone: false,
};
type Target = typeof target;

export const road = { plunderRoad: { targets: listOf(target), renewAt: 0, freeAt: 0 } };

/** The five strongest whom he could send. */
function bestPower(player: Player) {
  const out = talentsOut(player);
  const free = Object.keys(player.talents)
    .map(Number)
    .filter(id => !out.has(id));
  const powers = free.map(talentTeam(player).powerOf).sort((a, b) => b - a);
  return powers.slice(0, CREW).reduce((sum, power) => sum + power, 0);
}

/** Other players' people who are on their way, and whom he has not met on this trip. */
function playersOnTheWay(player: Player, own: number) {
  const others = player.everybody.filter(one => one !== player && !isResident(one));
  return others.flatMap(owner =>
    Object.entries(owner.workshops).flatMap(([refId, shop]) => {
      if (!canBeRobbed(shop, player.now) || shop.raiders.some(({ playerId }) => playerId === player.playerId))
        return [];
      if (squadOf(owner, shop.crew).player.power < own * WEAK) return [];
      const { productId, startTime } = shop;
      return { ownerId: owner.playerId, refId: Number(refId), productId, startTime, isDone: false };
    }),
  );
}

function passBy(player: Player, { playerId: ownerId, level }: Rival): Target {
  const products = SuperFactoryProductRefMgr.it.getRefs();
  const known = products.filter(product => product.level <= Math.max(level, player.level));
  const { refId: productId } = pick(known)!;
  const time = endOfTrip(productId, 0);
  const left = NEAR + (FAR - NEAR) * Math.random();
  return { ownerId, refId: 0, productId, startTime: Math.floor(player.now - time * (1 - left)), isDone: false };
}

/** Others come by: a player, if one is on his way, and people of the town of every strength. */
export function findTargets(player: Player): Target[] {
  const own = bestPower(player);
  const met = pick(playersOnTheWay(player, own));
  const rivals = rivalsOf(player);
  const strengths = met ? STRENGTHS.filter(share => share !== 1) : STRENGTHS;
  const found = strengths.map(share => {
    const some = Array.from({ length: PASSERS_BY }, () => pick(rivals)!);
    const far = ({ power }: Rival) => Math.abs(power / own - share);
    const rival = some.reduce((best, one) => (far(one) < far(best) ? one : best));
    rivals.splice(rivals.indexOf(rival), 1);
    return passBy(player, rival);
  });
  return met ? [...found, met] : found;
}

interface Cart {
  name: string;
  team: Team;
  goods: net.ICmdItemVO[];
  crew: number[];
  /** Whose workshop it is, where it is a player's. */
  owner?: Player;
}

/** Who is on the way there; nothing when he has come home. */
export function cartOf(player: Player, { ownerId, refId, productId, startTime }: Target): Cart | undefined {
  if (!refId) {
    const rival = rivalOf(player, ownerId);
    if (!rival) return undefined;
    const team = rival.team();
    const crew = team.fighters.slice(0, CREW).map(({ talentRefId }) => talentRefId);
    return { name: rival.name, team, crew, goods: goodsOf(productId, rival) };
  }
  const owner = player.world.players.get(ownerId);
  const shop = owner?.workshops[refId];
  if (!owner || shop?.startTime !== startTime) return undefined;
  return { name: owner.nickname, team: squadOf(owner, shop.crew), crew: shop.crew, goods: shop.goods, owner };
}

export function stateOfTarget(player: Player, { isDone, refId, productId, startTime }: Target, cart?: Cart) {
  if (isDone) return success;
  const isOpen = cart?.owner ? canBeRobbed(cart.owner.workshops[refId]!, player.now) : !!cart;
  return isOpen && player.now < endOfTrip(productId, startTime) ? canPlunder : finish;
}

/** What falls off a cart besides the share of its goods. */
export const findsOf = ({ productId }: Target) =>
  toItems([SuperFactoryRewardRefMgr.it.getReward(rewardRowOf(productId))!.reward]);

const rewardRowOf = (productId: number) => SuperFactoryProductRefMgr.it.getProduct(productId)!.rewardRefId;

export function describeTarget(player: Player, target: Target, index: number): net.ICmdSuperFactoryPlunderInfo {
  const { productId, startTime } = target;
  const cart = cartOf(player, target);
  return {
    index,
    name: cart?.name ?? '',
    power: cart?.team.player.power ?? 0,
    superFactoryRewardRefId: rewardRowOf(productId),
    reward: cart ? [...lootOf(cart.goods), ...findsOf(target)] : [],
    state: stateOfTarget(player, target, cart),
    talentRefId: cart?.crew ?? [],
    endTime: endOfTrip(productId, startTime),
  };
}
