/*
 * Answers the requests of the workshop, from offers through development to the sale. Most handlers
 * find a project by its id and the state it must be in, hand it to the module that does the work,
 * and describe it afterwards. The state passed to find is the guard: money goes into projects
 * under development, and finished ones are offered or listed. A sale lists the project first and
 * then collects for it. Projects, partners and the settings for quick play lie together in the
 * player's atelier.
 */
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { elistType, eState, LIST_TYPES, ORDERS } from '@/game/view/investment/investmentRules';
import { type Door, feature } from '../feature';
import { applicationsOf, collect, describePiece, forget, list, listTogether, withdraw } from '../investment/market';
import { decline, findPiece, invite, nextHour, piecesFor, publish } from '../investment/neighbours';
import { quickStep } from '../investment/quick';
import {
  begin,
  describe,
  describeBase,
  describeEnding,
  FN,
  fillOffers,
  find,
  finish,
  historyOf,
  inject,
  newOffers,
  projectsIn,
  state,
} from '../investment/workshop';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkOpen, hasFunction } from './funcOpen';

/**
 * True if each value is allowed and none comes twice. In [1, 1] the second 1 has index 1 but is
 * first found at 0, so it fails. An empty list passes.
 */
const known = <One>(given: readonly One[], all: readonly One[]) =>
  given.every((one, i) => all.includes(one) && given.indexOf(one) === i);

/** To whom something is offered, or the one friend who is asked. */
function send(player: Player, id: number, type: number, friendId: number) {
  const project = find(player, id, eState.endOfProject);
  if (!LIST_TYPES.includes(type)) refuse(ResultCode.badRequest);
  // For friends, an id picks one of them, and without an id the project is published to friends as
  // a type.
  if (type === elistType.Friend && friendId) invite(player, project, friendId);
  else publish(player, project, type);
  return { uniqueId: id, endingInfo: describeEnding(project) };
}

const door: Door = {
  fnId: eOpenRefId.investor,
  looks: ['InvestmentList', 'InvestmentHistory', 'InvestmentPersonalInvited'],
};

/** The workshop: what is developed there, and how it is sold. */
export const investment = feature(door, state, {
  InvestmentList(player, { state }) {
    // Missing offers are filled in before the projects are read, so they are in this answer
    // already. An empty list of states asks for projects in whatever state.
    if (hasFunction(player, FN)) fillOffers(player);
    const { projects, partners } = player.atelier;
    return {
      info: projects.filter(one => !state.length || state.includes(one.state)).map(describe),
      partners: Object.entries(partners).map(([playerId, count]) => ({ playerId: Number(playerId), count })),
    };
  },

  InvestmentHistory: player => ({ info: historyOf(player) }),

  InvestmentBegin(player, { uniqueId }) {
    checkOpen(player, FN);
    return { Info: describe(begin(player, uniqueId)) };
  },

  InvestmentRefresh(player) {
    checkOpen(player, FN);
    // The card is paid before the offers are replaced, so a player without one keeps those he has.
    player.pay(Item.PROJECT_CARD, 1);
    newOffers(player);
    return { info: projectsIn(player, eState.notAccepted).map(describe) };
  },

  InvestmentInjection(player, { uniqueId }) {
    const project = find(player, uniqueId, eState.developing);
    const result = inject(player, project);
    return { info: describe(project), ...result };
  },

  InvestmentAutoFlag(player, { uniqueId, autoFlag }) {
    // Only switching on needs the function. Switching off is possible without it.
    if (autoFlag) checkOpen(player, eOpenRefId.autoInvestor);
    find(player, uniqueId, eState.developing).isAuto = autoFlag;
    return { uniqueId, autoFlag };
  },

  InvestmentEnd(player, { uniqueId }) {
    const project = find(player, uniqueId, eState.developing);
    finish(player, project);
    return { info: describe(project) };
  },

  InvestmentQuickListing(player, { uniqueId }) {
    const project = find(player, uniqueId, eState.endOfProject);
    // Has to come before collect, which InvestmentReward likewise calls for a project that is
    // listed.
    list(player, project);
    const { myInvestment, reward, specialReward, sales } = collect(player, project);
    return { info: myInvestment, reward, specialReward, sales };
  },

  InvestmentOnceQuickListing(player) {
    checkOpen(player, eOpenRefId.quickInvestor);
    // Gathered before the sale, because listing takes a project out of the state asked for. The
    // same projects are described at the end, when they are sold.
    const projects = projectsIn(player, eState.endOfProject);
    const sold = projects.map(project => {
      list(player, project);
      return collect(player, project);
    });
    return {
      info: projects.map(describeBase),
      reward: sold.flatMap(({ reward, specialReward }) => [...reward, ...specialReward]),
    };
  },

  InvestmentReward: (player, { myUniqueId }) => collect(player, find(player, myUniqueId, eState.listing)),

  InvestmentInWorld: player => ({
    info: piecesFor(player).map(piece => describePiece(player, piece)),
    nextRefreshWorldTime: nextHour(player),
  }),

  InvestmentListingTogether(player, { myUniqueId, targetPlayerId, targetUniqueId }) {
    const project = find(player, myUniqueId, eState.endOfProject);
    // Both sides are looked up before anything is listed, so an offer that is gone leaves the
    // player's own project unsold. Once listed together, the offer is forgotten.
    const piece = findPiece(player, targetPlayerId, targetUniqueId);
    listTogether(player, project, piece);
    forget(player, targetPlayerId, targetUniqueId);
    return { ...collect(player, project), targetInfo: describePiece(player, piece) };
  },

  InvestmentSendInvitation: (player, { type, uniqueId, friendId }) => send(player, uniqueId, type, friendId),

  InvestmentOnceSendInvitation(player, { type, friendId }) {
    // Leaves out projects whose time for this kind of offer still lies ahead: with 5000 noted and
    // 4000 now, it is skipped. A friend who was not asked yet counts as 0 and passes.
    const open = projectsIn(player, eState.endOfProject).filter(({ invited, worldTime, guildTime }) => {
      const time =
        type === elistType.Friend ? (invited[friendId] ?? 0) : type === elistType.Guild ? guildTime : worldTime;
      return time <= player.now;
    });
    return { infos: open.map(({ id }) => send(player, id, type, friendId)) };
  },

  InvestmentCancelInvitation(player, { uniqueId, friendId }) {
    const project = find(player, uniqueId, eState.endOfProject);
    // Takes back the invitation of this one friend. The description that follows shows what
    // remains.
    withdraw(player, project, [friendId]);
    return { uniqueId, endingInfo: describeEnding(project) };
  },

  InvestmentPersonalInvited: player => ({ info: applicationsOf(player) }),

  InvestmentDecline(player, { playerId, uniqueId }) {
    const asker = player.other(playerId);
    const project = asker?.atelier.projects.find(({ id }) => id === uniqueId);
    // The asker may be gone or may have withdrawn, and then there is nothing to decline. The entry
    // is forgotten in either case, so it leaves the player's list.
    if (asker && project?.invited[player.playerId]) decline(asker, project, player);
    forget(player, playerId, uniqueId);
    return { playerId, uniqueId };
  },

  InvestmentQuickConfig: ({ atelier }) => ({ config: atelier.config }),

  InvestmentQuickConfigSave({ atelier }, { config }) {
    const { autoChooseOrder, autoRefresh, autoNotFit, coopType, publishOrder, publishType } = config;
    // The two orders are single values, wrapped in lists so that known can test them as well.
    const areOrders = known([autoChooseOrder], ORDERS) && known([publishOrder], ORDERS);
    if (!areOrders || !known(coopType, LIST_TYPES) || !known(publishType, LIST_TYPES)) refuse(ResultCode.badRequest);
    // Built field by field, so nothing else that came with the request is stored.
    atelier.config = { autoChooseOrder, autoRefresh, autoNotFit, coopType, publishOrder, publishType };
    return {};
  },

  InvestmentQuickStart(player) {
    checkOpen(player, eOpenRefId.autoInvestor);
    // Does one step for each request, so the list of results has a single entry. The projects are
    // described after it.
    const result = quickStep(player);
    return { results: [result], info: player.atelier.projects.map(describe) };
  },
});
