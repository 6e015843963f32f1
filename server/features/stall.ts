/*
 * Answers for the markets where teams hold stalls: pages of streets, single stalls, battles,
 * collecting and buying more time. A stall is seen from two sides, the stand that everybody sees
 * and the run of the player's own team, and both carry an end time that must agree. Looking and
 * fighting here go through localPitch, which leaves out the pitches of KF_ARENA, whereas
 * collecting and delaying work on runs there too. The fighting and the bookkeeping of runs lie in
 * the stall modules.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { StallAreaRefMgr, StallStreetRefMgr } from '@/data/ref/StallRefs';
import {
  additionOf,
  DELAY_TIME,
  FOR_DIAMONDS,
  FOR_GOLD,
  KF_ARENA,
  type Pitch,
  pitchOf,
  weekOf,
} from '@/game/view/stall/stallRules';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { attack } from '../stall/attack';
import { enemiesOf } from '../stall/enemies';
import '../stall/rivals';
import { collect, describeTeams, runAt, stallCoins, stallState } from '../stall/runs';
import { averageOf } from '../stall/siege';
import { holdOf, keptHold, leave, pitchesOf, type Stand, setHold, standAt } from '../stall/stands';
import { checkLevel, checkOpen } from './funcOpen';
import { tellPitch } from './kfStall';
import { showRedPoint } from './redPoint';

/**
 * Expects the id to exist; a missing constant throws at once.
 */
const constant = (id: string) => ConstantRefMgr.it.getConstantRefById(id)!.value;

/** Refuses who may not go to a market yet. */
function checkArea(player: Player, areaId: number) {
  const area = StallAreaRefMgr.it.getStallAreaRefById(areaId) ?? refuse(ResultCode.badRequest);
  checkOpen(player, eOpenRefId.stall);
  checkLevel(player, area.playerLevel);
}

/**
 * Turns an id from the client into a pitch the player may use, refusing unknown ids, pitches of
 * KF_ARENA and markets that are closed to him.
 */
function localPitch(player: Player, stallRefId: number) {
  const pitch = pitchOf(stallRefId) ?? refuse(ResultCode.badRequest);
  if (pitch.areaId === KF_ARENA) refuse(ResultCode.badRequest);
  checkArea(player, pitch.areaId);
  return pitch;
}

/** What everybody sees of a stall. */
const describe = ({ pitch, holderId, hold, guards, ...stand }: Stand) => ({
  stallRefId: pitch.id,
  endTime: hold.endTime,
  ...(holderId && {
    playerId: holderId,
    playerName: stand.playerName,
    playerPersonality: stand.playerPersonality,
    guildId: stand.guildId,
    guildName: stand.guildName,
    power: guards!.player.power,
    showTime: hold.safeUntil,
  }),
});

/**
 * Adds to the public view what only the detail page shows. Life is passed on as it is kept here,
 * while the street page sends an average. An empty stall has no guards and so gives an empty
 * talent list.
 */
function infoOf(player: Player, pitch: Pitch): net.IStallInfo {
  const stand = standAt(player, pitch);
  return {
    ...describe(stand),
    addition: additionOf(pitch.areaId, player.now),
    reward: stallCoins(stand.takings),
    talentRefId: stand.guards?.fighters.map(({ talentRefId }) => talentRefId) ?? [],
    life: stand.hold.life,
  };
}

const isFree = (player: Player, pitch: Pitch) => !holdOf(player, pitch).holderId;

const door: Door = {
  fnId: eOpenRefId.stall,
  looks: ['StallPageInfo', 'StallInfo', 'StallBattleInfo', 'StallBattleHistoryInfo'],
};

export const stall = feature(door, stallState, {
  StallPageInfo(player, { stallArenaRefId, stallPage }) {
    checkArea(player, stallArenaRefId);
    const streets = StallStreetRefMgr.it.getStreetsOfArea(stallArenaRefId);
    // Pages count from 1, so page 1 is streets[0]. Page 0 or one past the end finds no street and
    // is refused.
    const { refId } = streets[stallPage - 1] ?? refuse(ResultCode.badRequest);
    // Looks through all streets of the market, not just the page asked for, so that the player can
    // be pointed to a street with room.
    const free = streets.filter(street => pitchesOf(stallArenaRefId, street.refId).some(one => isFree(player, one)));
    return {
      infos: pitchesOf(stallArenaRefId, refId).map(pitch => {
        const stand = standAt(player, pitch);
        return { ...describe(stand), life: averageOf(stand.hold.life) };
      }),
      recommendStreetRefId: free.map(street => street.refId),
      addition: additionOf(stallArenaRefId, player.now),
      stallArenaRefId,
      stallPage,
    };
  },

  StallInfo: (player, { stallRefId }) => ({ info: infoOf(player, localPitch(player, stallRefId)) }),

  /** Without an id, the player's own. */
  StallBattleInfo(player, { playerId }) {
    const one = playerId ? player.world.players.get(playerId) : player;
    if (!one) refuse(ResultCode.badRequest);
    return { info: describeTeams(one!), playerId: one!.playerId };
  },

  StallBattleHistoryInfo(player) {
    // Reading the history counts as having seen it, so the red point goes out.
    showRedPoint(player, { type: net.CmdRedPointType.Stall, show: false });
    return { history: player.stallHistory };
  },

  StallEnemy: player => enemiesOf(player),

  StallBattle(player, { stallRefId, talentRefId }) {
    const { result, loot, kept, isTaken } = attack(player, localPitch(player, stallRefId), talentRefId);
    return { result, reward: loot ? stallCoins(loot) : undefined, extra: kept, isTaken };
  },

  StallReward(player, { stallRefId, finish }) {
    const { teamId, run } = runAt(player, stallRefId) ?? refuse(ResultCode.stallEmpty);
    // Noted before collecting, so that the answer holds for the run as it stood when the request
    // came in.
    const isOpen = run.endTime > player.now;
    const taken = collect(player, teamId, finish);
    // The pitch is given up only if the player ends a run whose time was still going. Collecting
    // without finish leaves the stand alone.
    if (finish && isOpen) leave(player, stallRefId);
    const pitch = pitchOf(stallRefId)!;
    if (finish && pitch.areaId === KF_ARENA) tellPitch(player, pitch);
    return { stallRefId, ...taken };
  },

  StallDelayBuy(player, { type, teamRefId }) {
    const run = player.stallRuns[teamRefId];
    if (!run || run.endTime <= player.now) refuse(ResultCode.stallOver);
    const kind = type === FOR_GOLD ? 'golds' : type === FOR_DIAMONDS ? 'diamonds' : refuse(ResultCode.badRequest);
    // Gold and diamonds are counted apart, each against the same limit: with a limit of 2, a run
    // can be prolonged twice for each.
    if (run![kind] >= Number(constant('stallDelayCount'))) refuse(ResultCode.stallDelayed);
    const pitch = pitchOf(run!.stallId)!;
    // In KF_ARENA no run may outlast the week. Elsewhere the limit is infinite, so the comparison
    // and the minimum below have no effect.
    const latest = pitch.areaId === KF_ARENA ? weekOf(player.now).end : Number.POSITIVE_INFINITY;
    // Checked before paying, since a run that already reaches the limit would gain nothing.
    if (run!.endTime >= latest) refuse(ResultCode.stallDelayed);
    player.pay(constant(type === FOR_GOLD ? 'stallGoldDelay' : 'stallDiamondDelay'));
    run![kind]++;
    // The last delay may be cut short: if two hours are bought with one left in the week, the run
    // gains one hour at the full price.
    run!.endTime = Math.min(run!.endTime + DELAY_TIME, latest);
    // The stand keeps its own end time, so it has to follow the run; otherwise others would see
    // the stall end too early.
    setHold(player, pitch, { ...keptHold(player, pitch)!, endTime: run!.endTime });
    return { info: describeTeams(player).find(team => team.teamRefId === teamRefId)! };
  },

  /** The best that stands empty. */
  StallSearch(player, { stallArenaRefId }) {
    checkArea(player, stallArenaRefId);
    // Collects the free pitches of all streets and takes the one with the highest level. Among
    // equals the earlier street wins, as the sort is stable. If nothing is free, the answer
    // carries no info.
    const [found] = StallStreetRefMgr.it
      .getStreetsOfArea(stallArenaRefId)
      .flatMap(({ refId }) => pitchesOf(stallArenaRefId, refId))
      .filter(pitch => isFree(player, pitch))
      .sort((a, b) => b.level - a.level);
    return { info: found && infoOf(player, found) };
  },
});
