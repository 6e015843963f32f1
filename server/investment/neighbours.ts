import { CmdCode } from '@gen/net';
import { elistType, eState } from '@/game/view/investment/investmentRules';
import { pick } from '@/qj/util/chance';
import { onDay, onHour } from '../days';
import { isFriend } from '../features/friend';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { diceAt, hesitation, isResident, residentsOf, sayTo } from '../residents';
import { readWords } from '../words';
import { applicationsOf, isOffered, kindOf, list, listTogether, type Piece, tell, withdraw } from './market';
import { describeEnding, drawRef, FN, newOffers, type Project, projectsIn } from './workshop';

const HOUR = 3600_000;
const DICE = 1_000_000;
const SHOWN = 8;
/** One of so many says no. */
const RELUCTANCE = 6;
/** Friends who ask the player at the same time, and how likely one does within an hour, in percent. */
const ASKING = 2;
const ASKS = 12;
const PATIENCE = 24 * HOUR;
const FRIENDS_AT_ONCE = 3;

const LINES = readWords<'kind' | 'temper' | 'text'>('atelier');
const linesOf = (wanted: string) => LINES.filter(({ kind }) => kind === wanted);

/** What a neighbour has finished this hour. He gives it away once. */
function pieceOf(owner: Player): Piece {
  const hour = Math.floor(owner.now / HOUR);
  const dice = diceAt(owner, hour * HOUR);
  return { owner, refId: drawRef(undefined, () => dice(0, DICE - 1) / DICE).refId, uniqueId: hour };
}

const hasGiven = (one: Player) => one.atelier.givenAt >= Math.floor(one.now / HOUR);

/** What others offer: real players first, then neighbours who happen to be at it, friends before the rest. */
export function piecesFor(player: Player): Piece[] {
  const real = player.everybody
    .filter(one => one !== player && !isResident(one))
    .flatMap(owner =>
      projectsIn(owner, eState.endOfProject)
        .filter(project => isOffered(player, owner, project))
        .map(({ refId, id }) => ({ owner, refId, uniqueId: id })),
    );
  const hour = Math.floor(player.now / HOUR);
  const rank = (one: Player) => diceAt(one, hour * HOUR + HOUR / 2)(0, DICE) / (isFriend(player, one.playerId) ? 8 : 1);
  const neighbours = residentsOf(player)
    .map(one => ({ one, rank: rank(one) }))
    .sort((a, b) => a.rank - b.rank)
    .slice(0, SHOWN)
    .filter(({ one }) => !hasGiven(one));
  return [...real, ...neighbours.map(({ one }) => pieceOf(one))].slice(0, SHOWN * 2);
}

export const nextHour = ({ now }: Player) => (Math.floor(now / HOUR) + 1) * HOUR;

/** The piece that the player has chosen, if it is still to be had for him. */
export function findPiece(player: Player, playerId: number, uniqueId: number): Piece {
  if (playerId === player.playerId) refuse(ResultCode.productSelf);
  const owner = player.other(playerId) ?? refuse(ResultCode.badRequest);
  const asked = player.atelier.invitations.find(
    one => one.playerId === playerId && one.uniqueId === uniqueId && one.until > player.now,
  );
  if (asked) return { owner, refId: asked.refId, uniqueId };
  const piece = piecesFor(player).find(piece => piece.owner.playerId === playerId && piece.uniqueId === uniqueId);
  return piece ? { ...piece, owner } : refuse(ResultCode.productGone);
}

const waiting = (player: Player, id: number) => projectsIn(player, eState.endOfProject).find(one => one.id === id);

function answer(player: Player, resident: Player, project: Project, text: string) {
  const endingInfo = project.state === eState.endOfProject ? describeEnding(project) : undefined;
  player.push(CmdCode.InvestmentAnswerBc, { nickname: resident.nickname, text, uniqueId: project.id, endingInfo });
}

/** A neighbour puts something beside the product. */
function join(player: Player, project: Project, resident: Player) {
  listTogether(player, project, pieceOf(resident));
  tell(player, project);
  answer(player, resident, project, sayTo(player, resident, linesOf('accept'))!);
}

/** What a neighbour says to an invitation that still stands. */
function reply(player: Player, id: number, residentId: number) {
  const project = waiting(player, id);
  const resident = player.other(residentId);
  if (!project?.invited[residentId] || !resident) return;
  if (Math.floor(Math.random() * RELUCTANCE)) return join(player, project, resident);
  delete project.invited[residentId];
  answer(player, resident, project, sayTo(player, resident, linesOf('decline'))!);
}

/** Somebody real says no. */
export function decline(asker: Player, project: Project, player: Player) {
  delete project.invited[player.playerId];
  answer(asker, player, project, linesOf('refused')[0]!.text);
}

/** Asks a friend to put something beside the product. */
export function invite(player: Player, project: Project, friendId: number) {
  if (friendId === player.playerId) refuse(ResultCode.productSelf);
  if (!isFriend(player, friendId)) refuse(ResultCode.productStranger);
  if ((project.invited[friendId] ?? 0) > player.now) refuse(ResultCode.productInvited);
  const friend = player.other(friendId)!;
  const { id, refId } = project;
  const until = player.now + HOUR;
  project.invited[friendId] = until;
  if (isResident(friend)) {
    player.later(hesitation(friend, 8, 25), () => reply(player.other(player.playerId)!, id, friendId));
    return;
  }
  friend.atelier.invitations.push({ playerId: player.playerId, uniqueId: id, refId, until });
  friend.push(CmdCode.InvestmentPersonalInvitedChangeBc, { info: applicationsOf(friend) });
}

/** Offers a product to some friends, to the guild or to the whole city. Tells whether there is anybody to hear of it. */
export function publish(player: Player, project: Project, type: elistType) {
  if (type === elistType.Friend) {
    const friends = player.everybody.filter(
      ({ playerId }) => isFriend(player, playerId) && (project.invited[playerId] ?? 0) <= player.now,
    );
    for (const { playerId } of friends.slice(0, FRIENDS_AT_ONCE)) invite(player, project, playerId);
    if (friends.length) project.friendTime = player.now;
    return friends.length > 0;
  }
  if (type === elistType.Guild && !player.guildId) refuse(ResultCode.guildMissing);
  const time = type === elistType.Guild ? 'guildTime' : 'worldTime';
  if (project[time] > player.now) refuse(ResultCode.productOffered);
  project[time] = player.now + HOUR;
  awaitNeighbour(player, project);
  return true;
}

const publicTo = (player: Player, { worldTime }: Project) =>
  residentsOf(player).filter(one => worldTime > 0 || (player.guildId > 0 && one.guildId === player.guildId));

/** Somebody in town comes by after a while. */
function awaitNeighbour(player: Player, project: Project) {
  const resident = pick(publicTo(player, project));
  if (!resident) return;
  const [id, residentId] = [project.id, resident.playerId];
  player.later(hesitation(resident, 30, 90), () => {
    const me = player.other(player.playerId)!;
    const open = waiting(me, id);
    if (open && (open.worldTime || open.guildTime)) join(me, open, me.other(residentId)!);
  });
}

/** Neighbours who were asked before the server slept answer now; and a friend may have something to show. */
onHour('atelierNeighbours', (player, hours) => {
  if (isResident(player) || !hasFunction(player, FN)) return;
  for (const project of projectsIn(player, eState.endOfProject)) {
    const resident = player.everybody.find(one => project.invited[one.playerId] && isResident(one));
    if (resident) reply(player, project.id, resident.playerId);
    for (const [id, until] of Object.entries(project.invited))
      if (until <= player.now) withdraw(player, project, [Number(id)]);
  }
  const { atelier } = player;
  atelier.invitations = atelier.invitations.filter(({ until }) => until > player.now);
  const friends = residentsOf(player).filter(({ playerId }) => isFriend(player, playerId));
  const friend = pick(
    friends.filter(({ playerId }) => atelier.invitations.every(asked => asked.playerId !== playerId)),
  );
  if (!friend || atelier.invitations.length >= ASKING || Math.random() * 100 >= ASKS * hours) return;
  const { playerId } = friend;
  atelier.invitations.push({ playerId, uniqueId: player.now, refId: drawRef().refId, until: player.now + PATIENCE });
  player.push(CmdCode.InvestmentPersonalInvitedChangeBc, { info: applicationsOf(player) });
});

/** New projects every day; and what was offered and found nobody is sold alone. */
onDay('atelier', player => {
  if (isResident(player) || !hasFunction(player, FN)) return;
  newOffers(player);
  for (const project of projectsIn(player, eState.endOfProject)) {
    if (!project.worldTime && !project.guildTime && !project.friendTime) continue;
    list(player, project);
    tell(player, project);
  }
});

/** The best piece among those whom the player has ticked. */
export function bestPartner(player: Player, kinds: readonly number[]) {
  const pieces = piecesFor(player).filter(piece => kinds.includes(kindOf(player, piece)));
  const [best] = pieces.sort((a, b) => kindOf(player, a) - kindOf(player, b));
  return best && { ...best, owner: player.other(best.owner.playerId)! };
}
