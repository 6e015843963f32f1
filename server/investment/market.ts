import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { elistType, eState, friendFactor, partOf, SALES } from '@/game/view/investment/investmentRules';
import { draw } from '@/qj/util/chance';
import { isFriend } from '../features/friend';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { describeBase, find, type Project, recordOfKind, refOf, remove, rewardRefOf, worth } from './workshop';

const HOUR = 3600_000;
/** From the first sale to the best: how often of a hundred, how much more it brings, and what besides. */
const RESULTS = [
  { weight: 55, factor: 1, special: '' },
  { weight: 28, factor: 1.2, special: '' },
  { weight: 13, factor: 1.5, special: `1_${Item.PROJECT_CARD}_1` },
  { weight: 4, factor: 2, special: `1_${Item.INJECTION_CARD}_1,1_${Item.PROJECT_CARD}_1` },
];
/** For the first one of its kind that is sold. */
const FIRST = `1_${Item.DIAMONDS}_10`;

/** Somebody's piece in a listing together. */
export interface Piece {
  owner: Player;
  refId: number;
  uniqueId: number;
}

const cells = (...parts: string[]) => parts.filter(Boolean).join(',');
const drawResult = () => draw([...RESULTS.keys()], i => RESULTS[i]!.weight);

export const describePiece = (player: Player, { owner, refId, uniqueId }: Piece): net.ICmdInvestmentWorldInfo => ({
  playerId: owner.playerId,
  nickname: owner.nickname,
  guildId: owner.guildId,
  friend: isFriend(player, owner.playerId),
  playerPersonality: owner.playerPersonality,
  baseInfo: {
    uniqueId,
    identityRefId: owner.identityRefId,
    investmentRefId: refId,
    investmentOrder: refOf(refId).order,
    state: eState.endOfProject,
  },
});

/** What a product brings its owner on that day. Two draw more people than one. */
function brings(owner: Player, refId: number, sales: number, isWithFriend: boolean) {
  const { order, characteristicReward } = refOf(refId);
  const { factor } = RESULTS[sales - 1]!;
  return cells(
    timesCell(partOf(rewardRefOf(owner).reward, order), factor * friendFactor(isWithFriend)),
    characteristicReward,
  );
}

/** The product is on sale: what it brings waits for its owner. */
export function list(player: Player, project: Project, partner?: Piece, sales = launch(!!partner)) {
  const record = recordOfKind(player, project.refId);
  const isTogether = !!partner && isFriend(player, partner.owner.playerId);
  const targetReward = partner ? worth(partner.owner, brings(partner.owner, partner.refId, sales, isTogether)) : [];
  withdraw(player, project);
  Object.assign(project, { state: eState.listing, worldTime: 0, guildTime: 0 });
  project.outcome = {
    partnerId: partner?.owner.playerId ?? 0,
    partnerRefId: partner?.refId ?? 0,
    sales,
    reward: brings(player, project.refId, sales, isTogether),
    special: cells(RESULTS[sales - 1]!.special, record.sold ? '' : FIRST),
    targetReward,
  };
  record.sold++;
  return sales;
}

/** How a day goes; with two products the better one of two chances counts. */
const launch = (isTogether: boolean) => 1 + Math.max(drawResult(), isTogether ? drawResult() : 0);

/** The owner takes what his product has brought, and it goes to whoever bought it. */
export function collect(player: Player, project: Project) {
  const { partnerId, partnerRefId, sales, reward, special, targetReward } = project.outcome;
  const partner = player.world.players.get(partnerId);
  project.state = eState.sold;
  remove(player, project);
  if (partner) player.atelier.partners[partnerId] = (player.atelier.partners[partnerId] ?? 0) + 1;
  const owner = partner ?? player;
  const piece = { owner, refId: partnerRefId || project.refId, uniqueId: partner ? 0 : project.id };
  return {
    myInvestment: describeBase(project),
    targetInfo: describePiece(player, piece),
    reward: player.grant(reward),
    specialReward: player.grant(special),
    targetReward,
    sales: Math.min(sales, SALES.length),
  };
}

/** Lists a product of the player with somebody's piece, which its owner gives for it. */
export function listTogether(player: Player, project: Project, partner: Piece) {
  const owner = partner.owner;
  if (isResident(owner)) {
    owner.atelier.givenAt = Math.floor(player.now / HOUR);
    return void list(player, project, partner);
  }
  const theirs = find(owner, partner.uniqueId, eState.endOfProject);
  const own = { owner: player, refId: project.refId, uniqueId: project.id };
  list(owner, theirs, own, list(player, project, partner));
  tell(owner, theirs);
}

/** The owner hears that somebody else has changed his product. */
export function tell(owner: Player, project: Project) {
  owner.push(CmdCode.InvestmentInfoBc, { info: describeBase(project) });
}

/** Whom a real player has asked no longer sees that. */
export function withdraw(player: Player, project: Project, friendIds = Object.keys(project.invited).map(Number)) {
  for (const id of friendIds) {
    delete project.invited[id];
    const friend = player.other(id);
    if (friend) forget(friend, player.playerId, project.id);
  }
}

export function forget(player: Player, playerId: number, uniqueId: number) {
  const { atelier } = player;
  const left = atelier.invitations.filter(one => one.playerId !== playerId || one.uniqueId !== uniqueId);
  if (left.length === atelier.invitations.length) return;
  atelier.invitations = left;
  player.push(CmdCode.InvestmentPersonalInvitedChangeBc, { info: applicationsOf(player) });
}

/** Who asks the player, as long as the question stands. */
export const applicationsOf = (player: Player): net.ICmdInvestmentWorldInfo[] =>
  player.atelier.invitations.flatMap(({ playerId, uniqueId, refId, until }) => {
    const owner = player.world.players.get(playerId);
    if (!owner || until <= player.now) return [];
    return { ...describePiece(player, { owner, refId, uniqueId }), endTime: until };
  });

export const isOffered = (player: Player, owner: Player, { worldTime, guildTime }: Project) =>
  worldTime > 0 || (guildTime > 0 && player.guildId > 0 && player.guildId === owner.guildId);

export const kindOf = (player: Player, { owner }: Piece) => {
  if (isFriend(player, owner.playerId)) return elistType.Friend;
  return player.guildId > 0 && owner.guildId === player.guildId ? elistType.Guild : elistType.World;
};
