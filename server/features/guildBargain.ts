/*
 * Runs the visits at which guild members talk down a shared price and then buy. The cuts and
 * buyers of a visit are kept per guild in markets, while each player keeps the starts of the
 * visits he has used, which stops a second cut or purchase. Residents send no requests: recordAt
 * works out their part whenever a visit is read. Cutting and buying go through find, change the
 * record and then tell the guild.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildBargainRefMgr } from '@/data/ref/GuildBargainRefMgr';
import { CUT, LOWEST, limitOf, priceAt, visitsAt } from '@/game/view/guildBargain/guildBargainRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { postAs } from '../chat/channels';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { type Guild, guildOf, membersOf, note, tellGuild } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';
import { diceAt, isResident } from '../residents';
import { tally } from '../stats';
import { checkOpen } from './funcOpen';

const DAY = TimerUtils.oneDayMilliseconds;
/** Neighbours come by within so many minutes; one of so many buys. */
const HURRY = 60;
const BUYERS = 3;

/** The visits to each guild, by their start: what members have talked the price down by, and who has bought. */
const markets = shared('guildMarkets', {
  visits: recordOf({ cuts: {} as Record<number, number>, buyers: [] as number[] }),
});

const state = {
  /** Starts of the visits at which he has bargained and bought, in whichever guild. */
  peddlers: { cuts: [] as number[], bought: [] as number[] },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** A day after it began nobody asks for a visit any more. */
const isOver = (startTime: number, { now }: Player) => startTime + DAY < now;

type Visit = ReturnType<typeof visitsAt>[number];

/** A price of 100 percent less what was talked off. */
const percentOf = (cuts: Record<number, number>) =>
  Math.max(100 - Object.values(cuts).reduce((sum, cut) => sum + cut, 0), LOWEST);

/**
 * Gives the guild's entry for a visit, after dropping entries that are over and making this one on
 * first use. Callers change the returned entry itself, so what they add stays in market.visits.
 */
function recordAt(player: Player, guild: Guild, { startTime }: Visit) {
  const market = markets.of(player, guild.id);
  for (const start of Object.keys(market.visits)) {
    if (isOver(Number(start), player)) delete market.visits[Number(start)];
  }
  market.visits[startTime] ??= { cuts: {}, buyers: [] };
  const visit = market.visits[startTime];
  for (const resident of membersOf(player, guild).filter(isResident)) {
    const { playerId } = resident;
    // The first draw gives the minute at which the resident comes, the second his cut and the
    // third whether he buys, so the order of the draws matters.
    const draw = diceAt(resident, startTime);
    // A draw of 15 lets him come 900,000 ms after the start. Once his cut is noted he is skipped,
    // so reading again neither changes it nor lets him buy twice. This relies on cuts above zero.
    if (visit.cuts[playerId] || player.now < startTime + draw(0, HURRY) * 60_000) continue;
    visit.cuts[playerId] = draw(CUT.least, CUT.most);
    // One result in three means buying, and residents use up the same limit as players.
    if (draw(1, BUYERS) === 1 && visit.buyers.length < limitOf()) visit.buyers.push(playerId);
  }
  return visit;
}

/**
 * Reading the record may first add residents who are due by now. The list of cuts is taken from
 * everybody and not from the members, so someone who has left the guild since can still be in it.
 */
function describe(player: Player, guild: Guild, visit: Visit): net.ICmdGuildBargainActivity {
  const { cuts, buyers } = recordAt(player, guild, visit);
  return {
    startTime: visit.startTime,
    refId: visit.refId,
    percent: percentOf(cuts),
    info: { players: buyers.map(playerId => ({ playerId })) },
    cuts: player.everybody
      .filter(({ playerId }) => cuts[playerId])
      .map(({ playerId, nickname, playerPersonality }) => ({
        playerId,
        nickname,
        playerPersonality,
        percent: cuts[playerId]!,
      })),
  };
}

const goodsOf = ({ refId }: Visit) => GuildBargainRefMgr.it.getGuildBargainRefById(refId)!;

/**
 * Visits that have not begun are left out, so nobody can bargain or buy ahead of the start.
 */
const running = ({ now }: Player) => visitsAt(now).filter(({ startTime }) => startTime <= now);

function find(player: Player, startTime: number) {
  checkOpen(player, eOpenRefId.guildBargain);
  const guild = guildOf(player);
  const visit = running(player).find(one => one.startTime === startTime) ?? refuse(ResultCode.guildPeddlerGone);
  return { guild, visit, record: recordAt(player, guild, visit) };
}

/** Once at each visit; what is long over is forgotten. */
const remember = (times: number[], startTime: number, player: Player) => [
  ...times.filter(time => !isOver(time, player)),
  startTime,
];

const tell = (player: Player, guild: Guild, visit: Visit) =>
  tellGuild(player, guild, CmdCode.GuildBargainBc, { activity: describe(player, guild, visit) });

export const guildBargain = feature({ fnId: eOpenRefId.guildBargain, looks: ['GuildBargainList'] }, state, {
  GuildBargainList(player) {
    const { cuts: cutTimes, bought: boughtTimes } = player.peddlers;
    // Without a guild there is nothing to show, but the player's own times are still sent.
    if (!player.guildId) return { activity: [], cutTimes, boughtTimes };
    const guild = guildOf(player);
    return { activity: running(player).map(visit => describe(player, guild, visit)), cutTimes, boughtTimes };
  },

  GuildBargainCut(player, { startTime }) {
    const { guild, visit, record } = find(player, startTime);
    // The times are kept on the player, so changing the guild during a visit gives no second cut.
    if (player.peddlers.cuts.includes(startTime)) refuse(ResultCode.guildBargained);
    // The added 1 lets CUT.most come up too: with limits of 1 and 5, a random 0.99 gives 1 +
    // floor(4.95) = 5.
    const percent = CUT.least + Math.floor(Math.random() * (CUT.most - CUT.least + 1));
    player.peddlers.cuts = remember(player.peddlers.cuts, startTime, player);
    record.cuts[player.playerId] = percent;
    tally(player, 'bargains');
    note(player, guild, 'bargain', { count: percent });
    postAs(player, net.ChatChannel.Guild, 'bargain', percent, goodsOf(visit).name);
    tell(player, guild, visit);
    return { startTime, percent };
  },

  GuildBargainBuy(player, { startTime }) {
    const { guild, visit, record } = find(player, startTime);
    if (player.peddlers.bought.includes(startTime)) refuse(ResultCode.guildBargainBought);
    if (record.buyers.length >= limitOf()) refuse(ResultCode.guildBargainSold);
    const goods = goodsOf(visit);
    // The price follows from the cuts noted so far: cuts of 3 and 5 leave 92 percent, unless
    // LOWEST is higher. Payment comes before the purchase is noted, so a refused payment does not
    // reach these lines.
    player.pay(eCURRENCY_INITIAL_TYPE.DIAMONDS, priceAt(percentOf(record.cuts), goods));
    player.peddlers.bought = remember(player.peddlers.bought, startTime, player);
    record.buyers.push(player.playerId);
    note(player, guild, 'bargainBuy', { goods: goods.name });
    // Comes after the buyer is noted, since tell describes the visit from the record.
    tell(player, guild, visit);
    return { startTime, reward: player.grant(goods.reward) };
  },
});
