/*
 * Prepares the game for looking at each investment view, then opens that view or sends the sale it
 * is about. Small helpers equip the player, take the best offer, finish projects and find a
 * product to sell. The samples share the state of the running game: goods are handed out in the
 * first, a project left by one is finished by another, and the entries from the world are
 * requested before the samples that read them. They therefore count on being run in the order in
 * which they stand.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ApplyDialog } from './ApplyDialog';
import { CombineDialog } from './CombineDialog';
import { InvestmentAutoSetting } from './InvestmentAutoSetting';
import { InvestmentAutoSettle } from './InvestmentAutoSettle';
import { InvestmentInviteDialog } from './InvestmentInviteDialog';
import { InvestmentListOverview } from './InvestmentListOverview';
import { InvestmentMainView } from './InvestmentMainView';
import { InvestmentProxy } from './InvestmentProxy';
import { InvestmentStepMainMediator } from './InvestmentStepMainMediator';
import { eState, WHOLE } from './investmentRules';
import { SelectCombineDialog } from './SelectCombineDialog';

const FIRST_SHOP = 1;

/**
 * Each step is awaited, so the shop is unlocked with the goods in hand and the investment request
 * goes out last.
 */
async function equip(gm: Gm) {
  await gm('level', 106);
  for (const [item, count] of [
    [Item.DOLLAR, 90_000_000],
    [Item.INJECTION_NUM, 120],
    [Item.PROJECT_CARD, 3],
  ] as [number, number][])
    await gm('item', item, count);
  await BuildingProxy.re.sendUnlockIndustry(FIRST_SHOP);
  await InvestmentProxy.re.send1650();
}

async function begin() {
  const offers = InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.notAccepted);
  // Sorts the highest order to the front. There must be at least one offer, since the first is
  // used unchecked.
  const best = offers.sort((a, b) => b.baseInfo.investmentOrder - a.baseInfo.investmentOrder)[0]!;
  await InvestmentProxy.re.send1653(best.baseInfo.uniqueId);
}

async function make(count: number) {
  for (let i = 0; i < count; i++) {
    // A project already in progress is finished first and counts towards the number: with one
    // under way, make(4) begins only three more.
    if (!InvestmentProxy.re.projects.current) await begin();
    const { uniqueId } = InvestmentProxy.re.projects.current!.baseInfo;
    // The current project is read again in each round, because its progress changes with the
    // answers. The loop ends only at WHOLE, so the injections in stock have to last that long.
    while (InvestmentProxy.re.projects.current!.progress < WHOLE) await InvestmentProxy.re.sendInjection(uniqueId);
    await InvestmentProxy.re.sendEnd(uniqueId);
  }
}

/**
 * The first product that is finished but not yet sold. At least one must exist, so make has to
 * have run before.
 */
const product = () => InvestmentProxy.re.projects.getTypeInvestmentInfoVOs1(eState.endOfProject)[0]!.baseInfo.uniqueId;

export const samples: Samples = {
  async offers(gm) {
    await equip(gm);
    return ViewMgr.it.push(InvestmentMainView);
  },
  book: () => ViewMgr.it.push(InvestmentListOverview),
  async step() {
    await begin();
    // Relies on begin having made a project current; each injection is answered before the next
    // one goes out.
    for (let i = 0; i < 3; i++)
      await InvestmentProxy.re.sendInjection(InvestmentProxy.re.projects.current!.baseInfo.uniqueId);
    return ViewMgr.it.push(InvestmentStepMainMediator);
  },
  async products() {
    await make(4);
    return ViewMgr.it.push(InvestmentMainView, { tabIndex: 1 });
  },
  async combine() {
    await InvestmentProxy.re.requestInWorld();
    return ViewMgr.it.push(CombineDialog, product());
  },
  async together() {
    const [piece] = InvestmentProxy.re.worldInfos;
    // The main view is already open when the sale goes out, and nothing else is opened here.
    await ViewMgr.it.push(InvestmentMainView);
    await InvestmentProxy.re.sendListingTogether(product(), piece!.playerId, piece!.baseInfo.uniqueId);
  },
  async alone() {
    await ViewMgr.it.push(InvestmentMainView);
    await InvestmentProxy.re.sendQuickListing(product());
  },
  choose: () => ViewMgr.it.push(SelectCombineDialog, InvestmentProxy.re.worldInfos[0]!),
  async friends() {
    const { re } = FriendProxy;
    // The recommended players are fetched before the dialog opens.
    await re.requestRecommendList();
    return ViewMgr.it.push(ApplyDialog);
  },
  invite() {
    // Needs an entry in worldInfos: the mark only quiets the type check, and taking fields from
    // undefined would throw.
    const { playerId, nickname } = InvestmentProxy.re.worldInfos[0]!;
    return ViewMgr.it.push(InvestmentInviteDialog, [playerId, nickname]);
  },
  setting: () => ViewMgr.it.push(InvestmentAutoSetting),
  auto: () => ViewMgr.it.push(InvestmentAutoSettle),
};
