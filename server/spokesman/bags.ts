/*
 * Hands out packets of diamonds to the whole city, a guild or a friend, and lets those they are
 * meant for open them once each. The packets are shared records, and `open` is the one place where
 * their contents shrink. Residents take from the city's packets without a timer: their share is
 * caught up whenever somebody lists the packets. Each change is pushed to those who may see it.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { whisper } from '../chat/channels';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';
import { shared } from '../records';
import { share } from '../redpacket/packets';
import { ResultCode, refuse } from '../refuse';
import { residentsOf } from '../residents';

const { everybody, guild, friend } = net.CmdSpokesmanBagKind;
const DAY = TimerUtils.oneDayMilliseconds;
/** While a packet is there, somebody from the street opens it so often, until this part of it is gone. */
const TAKES_EVERY = 20_000;
/**
 * Of 30 portions that is 18, reached after six minutes at one every 20 seconds.
 */
const TOWN_SHARE = 0.6;
/** How many take from a packet, and the diamonds in it. */
const SIZES = { [everybody]: [30, 1500], [guild]: [20, 800], [friend]: [1, 50] } as const;

/**
 * `left` counts the unopened portions and `diamonds` what is still in them; both fall together.
 */
const bags = shared('spokesmanBags', {
  kind: everybody as net.CmdSpokesmanBagKind,
  giverId: 0,
  giver: '',
  time: 0,
  /** The guild or the friend for whom it is. */
  forId: 0,
  diamonds: 0,
  left: 0,
  taker: [] as net.ICmdSpokesmanTakerVO[],
});
type Bag = ReturnType<typeof bags.of>;

const isFor = ({ kind, forId }: Bag, { guildId, playerId }: Player) =>
  kind === everybody || forId === (kind === guild ? guildId : playerId);

/**
 * Leaves out `diamonds` and `forId`, so clients do not learn how much remains.
 */
const describeBag = ({ id, kind, giver, time, left, taker }: Bag): net.ICmdSpokesmanBagVO => ({
  ...{ id, kind, giver, time, left, taker },
});

/**
 * Seeing is wider than opening: the giver of a friend's packet can follow it, but `takeBag` asks
 * `isFor`.
 */
const sees = (bag: Bag, player: Player) => isFor(bag, player) || bag.giverId === player.playerId;

/** The packets of the last day that a player may open, or has given. */
export function bagsOf(player: Player) {
  const fresh = bags.all(player).filter(bag => bag.time > player.now - DAY && sees(bag, player));
  // Must run before the packets are described, or the list would show portions that the street has
  // just taken.
  for (const { id } of fresh) letTownTake(player, bags.of(player, id));
  return fresh.map(({ id }) => describeBag(bags.of(player, id)));
}

function tellOf(player: Player, bag: Bag) {
  const push = { bag: describeBag(bag) };
  if (bag.kind === everybody) return player.pushToAll(CmdCode.SpokesmanBagBc, push);
  for (const one of player.everybody) if (one.hears && sees(bag, one)) one.push(CmdCode.SpokesmanBagBc, push);
}

export function giveBag(player: Player, kind: net.CmdSpokesmanBagKind, forId = 0) {
  // Old packets are cleared only when a new one is given; until then `bagsOf` merely hides them.
  for (const { id, time } of bags.all(player)) if (time < player.now - DAY) bags.remove(player, id);
  const [left, diamonds] = SIZES[kind];
  const { playerId: giverId, nickname: giver, now: time } = player;
  const bag = Object.assign(bags.of(player, player.newId()), { kind, giverId, giver, time, forId, diamonds, left });
  tellOf(player, bag);
  // What the whole city gets has its badge.
  if (kind === everybody) return describeBag(bag);
  for (const one of player.everybody) {
    if (isFor(bag, one) && one.playerId !== giverId && hasFunction(one, eOpenRefId.spokesman))
      whisper(player.other(one.playerId)!, `代言人${giver}给您留了红包，在领奖台那里。`);
  }
  return describeBag(bag);
}

function open(bag: Bag, { playerId, nickname }: Player) {
  // Splits what is left among the portions left and takes the first, so it has to come before both
  // are reduced. Callers make sure that `left` is not 0.
  const count = share(bag.diamonds, bag.left)[0]!;
  bag.left--;
  bag.diamonds -= count;
  bag.taker.push({ playerId, nickname, count });
  return count;
}

const hasTaken = ({ taker }: Bag, one: Player) => taker.some(({ playerId }) => playerId === one.playerId);

/** The street is quick, but leaves something for those who come later. */
function letTownTake(player: Player, bag: Bag) {
  if (bag.kind !== everybody) return;
  // Counts all takers, players too. After 50 seconds `most` is 2.5, so residents may bring the
  // number to 3; from six minutes on it stays at 18.
  const most = Math.min((player.now - bag.time) / TAKES_EVERY, SIZES[everybody][0] * TOWN_SHARE);
  const { left } = bag;
  for (const one of residentsOf(player)) {
    if (bag.taker.length >= most) break;
    if (one.playerId === bag.giverId || hasTaken(bag, one)) continue;
    player.other(one.playerId)!.grant(eCURRENCY_INITIAL_TYPE.DIAMONDS, open(bag, one));
  }
  // One push for the whole round, and none if nobody took anything.
  if (bag.left < left) tellOf(player, bag);
}

export function takeBag(player: Player, id: number) {
  const bag = bags.find(player, id);
  if (!bag || !isFor(bag, player)) return refuse(ResultCode.badRequest);
  // Asked before emptiness, so who has had a portion hears that even when the packet is used up.
  if (hasTaken(bag, player)) refuse(ResultCode.alreadyTaken);
  if (!bag.left) refuse(ResultCode.packetEmpty);
  // The portion leaves the packet before `grant` runs, since arguments are evaluated first.
  const reward = player.grant(eCURRENCY_INITIAL_TYPE.DIAMONDS, open(bag, player));
  tellOf(player, bag);
  return { bag: describeBag(bag), reward };
}
