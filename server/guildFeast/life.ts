import { net } from '@gen/net';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { eveningOf, type GuildEvent } from '@/game/view/guild/guildEvenings';
import { pick } from '@/qj/util/chance';
import { post } from '../chat/channels';
import { type Guild, idsOf, membersOf, note } from '../guilds';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { addScore, endOf, type Feast, onFeastLife } from './feast';

interface Act {
  time: number;
  /** At that time. */
  do(time: number): void;
}

const HOUR = 3600_000;
const GIFTS = 3;
const ROCKETS = 3;
/** How many residents would like to be the host, tell of what they bring, and set off fireworks. */
const HOSTS = 0.3;
const TALKERS = 0.2;
const PLAYFUL = 0.3;

/** From 0 to 1, the same for the same resident, week and kind of thing. */
function chanceOf({ playerId }: Player, { week }: Feast) {
  let seed = (playerId * 7919 + week / HOUR) % 2147483647;
  return () => {
    seed = (seed * 48271) % 2147483647;
    return seed / 2147483647;
  };
}

/** What a resident does for the feast in a week, and when. */
function actsOf(resident: Player, guild: Guild, feast: Feast): Act[] {
  const chance = chanceOf(resident, feast);
  const { playerId, nickname: name } = resident;
  const within = (start: number, end: number) => start + (end - start) * chance();
  const during = (event: GuildEvent) => {
    const { startTime, endTime } = eveningOf(event, feast.week);
    return within(startTime, endTime);
  };

  const apply = { time: during('feastApply'), do: () => feast.candidates.push({ playerId, votes: 0 }) };
  const vote = {
    time: during('feastVote'),
    do() {
      const favourite = pick(feast.candidates, chance);
      if (favourite) favourite.votes++;
    },
  };
  const gifts = Array.from({ length: GIFTS }, () => ({
    time: during('feastTask'),
    do(time: number) {
      const { itemId, point } = pick(GuildFeastRefMgr.it.getTaskRefs(), chance)!;
      give(resident, feast, point);
      const item = ItemRefMgr.it.getItemRef(itemId)!.name;
      if (chance() < TALKERS) note(resident, guild, 'feastGive', { item }, time);
    },
  }));
  const rocket = {
    time: within(feast.startTime, endOf(feast)),
    do: () => feast.fireworks.push({ playerId, name, count: 1 + Math.floor(chance() * ROCKETS) }),
  };
  return [...(chance() < HOSTS ? [apply] : []), vote, ...gifts, ...(chance() < PLAYFUL ? [rocket] : [])];
}

export function give(player: Player, feast: Feast, points: number) {
  feast.heat += points;
  addScore(player, feast, points);
}

/** Whatever has happened since somebody looked last, in its order. */
onFeastLife((player, guild, feast) => {
  const residents = membersOf(player, guild).filter(isResident);
  const start = {
    time: feast.startTime,
    do(time: number) {
      note(player, guild, 'feastStart', { count: idsOf(guild).length }, time);
      // Nobody calls to a table that is cleared.
      if (player.now < endOf(feast)) post(player, net.ChatChannel.World, 'feast', guild.name);
    },
  };
  const acts = [start, ...residents.flatMap(resident => actsOf(resident, guild, feast))];
  const due = acts.filter(({ time }) => time > feast.livedUntil && time <= player.now);
  feast.livedUntil = Math.max(feast.livedUntil, player.now);
  for (const act of due.sort((a, b) => a.time - b.time)) act.do(act.time);
});
