/*
 * Takes projects from the offered list through development to sale, one at a time, until
 * INJECTION_NUM runs out or a step is refused. begin picks and starts a project, the main loop
 * injects until it is complete, and sell lists it. The lists are asked for again through
 * projectsIn, since requests change what state a project is in.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { eState, WHOLE } from '@/game/view/investment/investmentRules';
import type { Hand } from './rounds.ts';

const { INJECTION_NUM, PROJECT_CARD } = eCURRENCY_INITIAL_TYPE;
/** Below this order a new list is worth a ticket. */
const GOOD = 4;

/** Works at the best project on offer as long as there are attempts, and sells what is finished beside somebody else's. */
export function developProducts(me: Player, { ask, tries }: Hand) {
  const projectsIn = (state: eState) => ask('InvestmentList', { state: [state] }).info!;
  const all = ask('InvestmentList', { state: [] }).info!;
  if (!all.length) return;
  for (const { baseInfo } of all.filter(one => one.baseInfo.state === eState.listing))
    tries('InvestmentReward', { myUniqueId: baseInfo.uniqueId });
  while (me.count(INJECTION_NUM)) {
    // A project already under way is finished before a new one is begun.
    const id = projectsIn(eState.developing)[0]?.baseInfo.uniqueId ?? begin();
    if (!id) return;
    let progress = 0;
    while (progress < WHOLE && tries('InvestmentInjection', { uniqueId: id })) {
      progress = projectsIn(eState.developing)[0]!.injectionInfo!.injectionProcess.count!;
    }
    // Leaving here keeps the outer loop from picking the same unfinished project again and again.
    if (!tries('InvestmentEnd', { uniqueId: id })) return;
    sell(id);
  }

  function begin() {
    const best = () =>
      projectsIn(eState.notAccepted).sort((a, b) => b.baseInfo.investmentOrder - a.baseInfo.investmentOrder)[0];
    let project = best();
    // With GOOD at 4, a best order of 3 is worth a refresh while cards last, and 4 is accepted.
    while (project && project.baseInfo.investmentOrder < GOOD && me.count(PROJECT_CARD) && tries('InvestmentRefresh'))
      project = best();
    const uniqueId = project?.baseInfo.uniqueId;
    return uniqueId && tries('InvestmentBegin', { uniqueId }) ? uniqueId : undefined;
  }

  function sell(myUniqueId: number) {
    const [partner] = ask('InvestmentInWorld').info!;
    const together = partner && {
      myUniqueId,
      targetPlayerId: partner.playerId,
      targetUniqueId: partner.baseInfo.uniqueId,
    };
    // Without a partner, or when the joint listing is refused, the product is listed alone.
    if (!together || !tries('InvestmentListingTogether', together))
      tries('InvestmentQuickListing', { uniqueId: myUniqueId });
  }
}
