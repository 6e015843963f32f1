/*
 * Takes one step of automatic development per call. It carries on the project under way or picks
 * an offer, pays for one injection, and once progress reaches WHOLE finishes the product and tries
 * to market it. An early stop travels back as a result with its reason, so the caller can decide
 * whether to ask for another step.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { elistType, eState, WHOLE } from '@/game/view/investment/investmentRules';
import type { Player } from '../Player';
import { collect, describePiece, listTogether } from './market';
import { bestPartner, publish } from './neighbours';
import {
  begin,
  currentOf,
  describe,
  finish,
  inject,
  injectionCost,
  injectionsOf,
  isFull,
  newOffers,
  type Project,
  projectsIn,
  refOf,
} from './workshop';

const {
  Quick_Result_Type_Success: Success,
  Quick_Result_Type_Success_Coop: Coop,
  Quick_Result_Type_Not_Project: NoProject,
  Quick_Result_Type_Not_Refresh_Card: NoTicket,
  Quick_Result_Type_Not_Fit: NoFit,
  Quick_Result_Type_Not_Money: NoMoney,
  Quick_Result_Type_Not_Injection: NoInjection,
  Quick_Result_Type_Full: Full,
} = net.CmdInvestmentQuickResultType;

type Result = net.ICmdInvestmentQuickResultVO;

/** What the automatic mode does next, by the player's settings; or why it stops. */
export function quickStep(player: Player): Result {
  if (!injectionsOf(player)) return { resultType: NoInjection };
  const current = currentOf(player) ?? choose(player);
  // A Result has no progress field, so this tells an early stop from choose apart from a project
  // to work on.
  if (!('progress' in current)) return current;
  // Checked before begin, so that an offer he can't pay for stays an offer.
  const isPayable = injectionCost(player, current.refId).every(one => player.count(one.itemRefId!) >= one.count!);
  if (!isPayable) return { resultType: NoMoney };
  if (current.state === eState.notAccepted) begin(player, current.id);
  const { reward } = current.progress < WHOLE ? inject(player, current) : { reward: [] };
  // inject changes current itself, so this sees the new progress. A project that already stood at
  // WHOLE skips the injection, costs nothing and goes straight on to finish.
  if (current.progress < WHOLE) return { resultType: Success, info: describe(current), reward };
  finish(player, current);
  return market(player, current, reward);
}

/** The best project that is good enough. Tickets are spent only by who has said so. */
function choose(player: Player): Project | Result {
  if (isFull(player)) return { resultType: Full };
  const { autoChooseOrder, autoRefresh, autoNotFit } = player.atelier.config;
  const orderOf = ({ refId }: Project) => refOf(refId).order;
  // projectsIn gives a new array, so sorting leaves the player's own list in its order. Among
  // equal orders the earlier offer wins.
  const [best] = projectsIn(player, eState.notAccepted).sort((a, b) => orderOf(b) - orderOf(a));
  if (best && orderOf(best) >= autoChooseOrder) return best;
  if (autoRefresh && player.count(Item.PROJECT_CARD)) {
    player.pay(Item.PROJECT_CARD, 1);
    newOffers(player);
    // The new offers are judged in the next step. With autoChooseOrder 5 and a best offer of order
    // 3, this step costs one ticket and the next one looks at the fresh list.
    return { resultType: NoProject };
  }
  if (best && autoNotFit) return best;
  // With autoRefresh on, this point is reached when no ticket is left.
  return { resultType: autoRefresh ? NoTicket : NoFit };
}

/** A finished product finds a partner, is offered to others, or stays in the cabinet. */
function market(player: Player, project: Project, earned: net.ICmdItemVO[]): Result {
  const { coopType, publishOrder, publishType } = player.atelier.config;
  const partner = bestPartner(player, coopType);
  if (partner) {
    listTogether(player, project, partner);
    const targetInfo = describePiece(player, partner);
    const info = describe(project);
    const { reward, specialReward } = collect(player, project);
    return { resultType: Coop, info, targetInfo, reward: [...earned, ...reward, ...specialReward] };
  }
  const reached = publishType.filter(type => type !== elistType.Guild || player.guildId);
  const isGoodEnough = refOf(project.refId).order >= publishOrder;
  // filter does the publishing here: publish runs for the types in reach, and those it agrees to
  // are what the client is told.
  const published = isGoodEnough ? reached.filter(type => publish(player, project, type)) : [];
  return { resultType: Success, info: describe(project), published, reward: earned };
}
