import { net } from '@gen/net';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { type CollectWordRefs, sayWord } from '@/game/view/collectWord/collectWordRules';
import { pick } from '@/qj/util/chance';
import { FIRST_WORD, WORDS } from '../../ref/collectWords';
import { type Activity, activitiesOf } from '../activities';
import type { Player } from '../Player';
import { inShort } from '../people';
import { characterOf, hesitation, isResident, onLife } from '../residents';
import { pickUnheard, readWords } from '../words';
import { ask, canAsk, companionsOf, give, keepWord, postOf, type Request, textsOf, wordIdsOf } from './post';

// Residents keep what they pick up in a drawer. Who has a word twice gives one away; the last one is for whom he owes.

const { CollectWord } = net.CmdEnumActivityType;
const { Type_Not_Handle, Type_Give, Type_Refuse } = net.CmdCollectWordApplyType;
const LINES = readWords<'temper' | 'give' | 'ask' | 'refuse' | 'thanks'>('words');
const DRAWER = 10;
/** So many neighbours at once want something of a player, and one in so many thinks of asking each day. */
const ASKERS = 3;
const SHYNESS = 3;

/** What a neighbour says to somebody of a word, who has not read the same from another. */
export function sayAbout(
  resident: Player,
  reader: Player,
  activity: Activity<CollectWordRefs>,
  kind: 'give' | 'ask' | 'refuse' | 'thanks',
  itemId: number,
) {
  const temper = characterOf(resident)?.temper;
  const lines = LINES.filter(line => line.temper === temper).map(line => ({ text: line[kind] }));
  const line = pickUnheard(lines, textsOf(reader, activity));
  return line ? sayWord(line.text, ItemRefMgr.it.getItemRef(itemId)!.name) : '';
}

/** The word that a player gave him and for which he has given nothing yet. */
const debtTo = (resident: Player, activity: Activity<CollectWordRefs>, playerId: number) =>
  postOf(resident, activity).swaps.find(({ fromId, isReturned }) => fromId === playerId && !isReturned);

function answer(resident: Player, activity: Activity<CollectWordRefs>, request: Request) {
  const { fromId, itemId } = request;
  const asker = resident.other(fromId);
  if (!asker || request.state !== Type_Not_Handle) return;
  const debt = debtTo(resident, activity, fromId);
  if (resident.count(itemId) > (debt ? 0 : 1)) {
    request.state = Type_Give;
    give(resident, asker, activity, itemId, sayAbout(resident, asker, activity, 'give', itemId));
    if (debt) debt.isReturned = true;
  } else {
    request.state = Type_Refuse;
    keepWord(resident, activity, request, sayAbout(resident, asker, activity, 'refuse', itemId));
  }
}

/** Who is here answers soon, who is away when he looks in. */
export function answerSoon(
  player: Player,
  { playerId }: Player,
  activity: Activity<CollectWordRefs>,
  { applyUid }: Request,
) {
  const resident = player.other(playerId)!;
  if (!isResident(resident)) return;
  const wait = inShort(resident).online ? hesitation(resident, 3, 12) : hesitation(resident, 300, 900);
  player.later(wait, () => {
    const one = player.other(playerId)!;
    const request = postOf(one, activity).requests.find(request => request.applyUid === applyUid);
    if (request) answer(one, activity, request);
  });
}

/** What he finds he finds twice: who asks him for a word that he has is seldom turned away. */
function fill(resident: Player, draw: (from: number, to: number) => number) {
  const ids = WORDS.map((_, i) => FIRST_WORD + i);
  let room = DRAWER - ids.reduce((sum, id) => sum + resident.count(id), 0);
  for (; room > 0; room -= 2) resident.grant(ids[draw(0, ids.length - 1)]!, 2);
}

/** Something that the other lacks, for what he gave. */
function returnFavours(resident: Player, activity: Activity<CollectWordRefs>) {
  for (const debt of postOf(resident, activity).swaps) {
    if (debt.toId !== resident.playerId || debt.isReturned) continue;
    const giver = resident.other(debt.fromId);
    if (!giver || isResident(giver)) continue;
    const word = pick(wordIdsOf(activity).filter(id => resident.count(id) && !giver.count(id)));
    if (!word) continue;
    debt.isReturned = true;
    give(resident, giver, activity, word, sayAbout(resident, giver, activity, 'give', word));
  }
}

/** He asks a companion who can spare it for a word that he lacks himself. */
function askAround(resident: Player, activity: Activity<CollectWordRefs>) {
  const isAsked = (one: Player) =>
    postOf(one, activity).requests.filter(({ state }) => state === Type_Not_Handle).length >= ASKERS;
  const people = companionsOf(resident).filter(one => !isResident(one));
  const wants = people.flatMap(({ playerId }) => {
    const one = resident.other(playerId)!;
    if (isAsked(one)) return [];
    return wordIdsOf(activity)
      .filter(id => one.count(id) > 1 && !resident.count(id) && canAsk(resident, activity, playerId, id))
      .map(itemId => ({ one, itemId }));
  });
  const want = pick(wants);
  if (want) ask(resident, want.one, activity, want.itemId, sayAbout(resident, want.one, activity, 'ask', want.itemId));
}

onLife((resident, draw, days) => {
  fill(resident, draw);
  if (!days) return;
  for (const activity of activitiesOf(resident, CollectWord)) {
    for (const request of postOf(resident, activity).requests) answer(resident, activity, request);
    returnFavours(resident, activity);
    if (!draw(0, SHYNESS - 1)) askAround(resident, activity);
  }
});
