/*
 * Serves the market of stalls: shows the pitches of a street, runs attacks on them and gives the
 * rankings. A request names a street and a place, which pointAt turns into a pitch once the
 * function is open to the player. From there describe reads who stands on it now and builds the
 * message that is used both for the list and for the push to all.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { KFStallRefMgr } from '@/data/ref/StallRefs';
import { GUARDS, KF_ARENA, type Pitch, PLACES, pitchOf, stallIdOf } from '@/game/view/stall/stallRules';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { attack } from '../stall/attack';
import { lookOf, stallRanks } from '../stall/lists';
import { stallCoins } from '../stall/runs';
import { WHOLE } from '../stall/siege';
import { standAt } from '../stall/stands';
import { checkOpen } from './funcOpen';

function pointAt(player: Player, refId: number, index: number) {
  checkOpen(player, eOpenRefId.kfStall);
  if (!KFStallRefMgr.it.getKFStallRefById(refId)) refuse(ResultCode.badRequest);
  return pitchOf(stallIdOf(KF_ARENA, refId, index)) ?? refuse(ResultCode.badRequest);
}

function describe(player: Player, pitch: Pitch): net.ICmdKfStallPoint {
  const { hold, holderId, takings, guards, ...stand } = standAt(player, pitch);
  // Without guards the power is 0, so maxHp is 0 too and the list of talents is empty.
  const power = guards?.player.power ?? 0;
  // Hit points are a part of what the six are worth together.
  const maxHp = Math.round(power / GUARDS);
  // Each talent's hp is its share of maxHp: with maxHp 1000 and a life of half of WHOLE it is 500.
  // The life is found by the fighter's position, so hold.life and guards.fighters must keep the
  // same order.
  return {
    refId: pitch.streetId,
    index: pitch.place,
    playerId: holderId,
    serverId: stand.serverId,
    playerName: stand.playerName,
    playerPersonality: stand.playerPersonality,
    guildName: stand.guildName,
    clothingRefIds: holderId ? lookOf(player, holderId) : [],
    reward: [stallCoins(takings)],
    endTime: hold.endTime,
    showTime: hold.safeUntil,
    power,
    talents:
      guards?.fighters.map(({ talentRefId }, i) => ({
        talentRefId,
        hp: Math.round((maxHp * hold.life[i]!) / WHOLE),
        maxHp,
      })) ?? [],
  };
}

/** Whoever looks at the market sees at once who has come or gone. */
export const tellPitch = (player: Player, pitch: Pitch) =>
  player.pushToAll(CmdCode.KfStallUpdateBc, { points: [describe(player, pitch)] });

const door: Door = { fnId: eOpenRefId.kfStall, looks: ['KfStallInfo', 'KfStallRankInfo'] };

export const kfStall = feature(door, {
  // Places count from 1 while i starts at 0, hence the shift by one.
  KfStallInfo: (player, { refId }) => ({
    refId,
    points: Array.from({ length: PLACES }, (_, i) => describe(player, pointAt(player, refId, i + 1))),
  }),

  KfStallBattle(player, { refId, index, talents }) {
    const pitch = pointAt(player, refId, index);
    const { result, loot, kept, isTaken } = attack(player, pitch, talents);
    // This has to follow the attack, because describe reads the stand anew and would otherwise
    // show everybody the pitch as it was before the fight.
    tellPitch(player, pitch);
    return { result, reward: loot ? [stallCoins(loot)] : [], extra: kept, isTaken };
  },

  KfStallRankInfo: (player, { type }) => stallRanks(player, type),
});
