import { net } from '@gen/net';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { pick } from '@/qj/util/chance';
import { activitiesOf, isRunning } from '../activities';
import { heardIn, recallStranger, roomOf } from '../chat/channels';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { standingsOf } from '../race/standings';
import { neighboursOf, teaseOf } from '../towns';
import { onRead } from './chat';
import { teaseFor } from './race';

const { kuaFu } = net.ChatChannel;
const HOUR = 3600_000;
/** So far back at most, and a line an hour. */
const REMEMBERED = 4;

/** What the towns have to say: about the race, if one is run in these days. */
function talkOfTowns(reader: Player) {
  const race = activitiesOf(reader).find(one => one.race?.among === 'towns');
  const { teams = [], myTeam } = race ? standingsOf(reader, race) : {};
  return TownRefMgr.it.getAllRefs().map(({ refId }) => {
    const town = teams.find(({ id }) => id === refId);
    const tease = race && town && teaseFor(town, !isRunning(reader, race), myTeam);
    return { refId, text: tease || teaseOf(refId, 'chat') };
  });
}

/** People of other towns drop a word where all towns read it. */
onRead((reader, channel) => {
  if (channel !== kuaFu) return;
  const { now } = reader;
  const last = roomOf(reader, kuaFu)!.messages.at(-1)?.sendTime ?? 0;
  const count = Math.min(Math.floor((now - last) / HOUR), REMEMBERED);
  for (let ago = count; ago > 0; ago--) {
    const heard = heardIn(reader, kuaFu);
    const said = pick(talkOfTowns(reader).filter(({ text }) => !heard.includes(text)));
    if (!said) return;
    const { playerId, playerName, vipLevel, identityRefId, level, playerPersonality, serverId } = pick(
      neighboursOf(reader, said.refId),
    )!;
    // A stranger is nobody whom the city knows by his number.
    const sender = { playerId: -playerId, playerName, vipLevel, identityRefId, level, playerPersonality };
    const serverName = TownRefMgr.it.getTownRefById(serverId)!.name;
    recallStranger(reader, { ...sender, serverName }, said.text, Math.ceil(now - (ago - Math.random()) * HOUR));
  }
});

export const raceTalk = feature(FOR_ALL, {});
