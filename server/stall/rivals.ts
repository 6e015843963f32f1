/*
 * Plays out, hour by hour, the attacks that others made on a player's stalls since the last hourly
 * call. Each hour of a run draws whether and when somebody comes; besiege then fights with the
 * guards as earlier attacks left them. The outcome changes the run and the shared hold together,
 * and both must agree on who has the stall.
 */
import { KF_ARENA, lootOf, pitchOf, RESPITE, STALL_TIME, takingsOf } from '@/game/view/stall/stallRules';
import { chance } from '../battle/chance';
import { squadOf } from '../battle/teams';
import { onHour } from '../days';
import type { Player } from '../Player';
import { residentsOf } from '../residents';
import { neighboursOf } from '../towns';
import { expel, shareIn } from './attack';
import { note } from './reports';
import type { Run } from './runs';
import { averageOf, siege } from './siege';
import { crewFor, keptHold, setHold, standAt } from './stands';

const HOUR = 3600_000;
/** Of a hundred hours that a stall is open, in so many somebody wants it; the better it is, the more often. */
const WANTED = 4;
/** How strong he is beside what it usually takes. */
const LEAST = 0.55;
const MOST = 1.1;

/** Somebody comes by and would like to have the place. */
function besiege(player: Player, run: Run, time: number, draw: () => number) {
  const pitch = pitchOf(run.stallId)!;
  // The saved hold is read directly, since holdOf judges by the present and would pass over one
  // that has ended meanwhile.
  const hold = keptHold(player, pitch);
  if (hold?.holderId !== player.playerId || hold.safeUntil > time) return;
  const people =
    pitch.areaId === KF_ARENA
      ? neighboursOf(player)
      : residentsOf(player).map(({ playerId, nickname: playerName, playerPersonality }) => ({
          ...{ playerId, playerName, playerPersonality },
        }));
  const attacker = people[Math.floor(draw() * people.length)];
  if (!attacker) return;
  // A draw of 0.5 gives 0.55 + 0.55 * 0.5 = 0.825 of the usual strength.
  const crew = crewFor(player, attacker.playerId, pitch, LEAST + (MOST - LEAST) * draw());
  const { result, life } = siege(crew, squadOf(player, run.talents), hold.life, Math.floor(draw() * 2 ** 31));
  const { isVictory } = result;
  const loot = isVictory ? lootOf(takingsOf(run, time), shareIn(pitch.areaId)) : 0;
  // standAt shows the stall as of now, when somebody else may stand there, so the player is put
  // back as holder for the report.
  const stand = { ...standAt(player, pitch), holderId: player.playerId, playerName: player.nickname };
  const left = isVictory ? 0 : averageOf(life);
  note(player, attacker, stand, { time, count: loot, isVictory, isTaken: isVictory, life: left });
  // The guards' wounds are saved, so the next attacker in the same replay meets them weakened.
  if (!isVictory) return setHold(player, pitch, { ...hold, life });
  expel(run, time, loot);
  const times = { startTime: time, endTime: time + STALL_TIME, looted: 0 };
  setHold(player, pitch, { holderId: attacker.playerId, ...times, life, safeUntil: time + RESPITE });
}

/** What has happened at a player's stalls while he was away. */
onHour('stalls', (player, hours) => {
  const thisHour = Math.floor(player.now / HOUR);
  for (const run of Object.values(player.stallRuns)) {
    const first = Math.max(thisHour - hours, Math.floor(run.startTime / HOUR) + 1);
    // Only whole hours that are over count. Started in hour 10 and still open in hour 15, with 3
    // hours to catch up, a run is checked for 12, 13 and 14.
    const last = Math.min(thisHour, Math.floor(run.endTime / HOUR)) - 1;
    const { level } = pitchOf(run.stallId)!;
    for (let hour = first; hour <= last; hour++) {
      // The order of draws matters: the first sets the moment, the second whether anybody comes,
      // and besiege uses the rest.
      const draw = chance(player.playerId * 1000 + run.stallId + hour * 7919);
      const time = hour * HOUR + Math.floor(draw() * HOUR);
      // At level 3 the chance is 12 in 100. A lost fight moves endTime back to that moment, so
      // this check also stops attacks in later hours.
      if (draw() * 100 < WANTED * level && run.endTime > time) besiege(player, run, time, draw);
    }
  }
});
