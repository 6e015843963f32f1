import { Language } from '@/data/Language';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { claimAll } from '@/game/view/item/showReward';
import { StallProxy } from './StallProxy';
import { chosenOf, strongestSlots } from './slots';
import { GUARDS } from './stallRules';

const closedStalls = () => {
  const { re } = StallProxy;
  return Object.values(re.StallBattleInfoVO).filter(team => team.stallRefId > 0 && !re.isOpen(team));
};

/** The markets in which a team could open a stall now, the best first. */
function marketsToOpen() {
  const { re } = StallProxy;
  if (!re.hasFreeTeam || chosenOf(strongestSlots()).length < GUARDS) return [];
  const markets = StallAreaRefMgr.it.getRefs().filter(ref => re.canUnlock(ref) && !re.getTeamIn(ref.refId));
  return markets.reverse();
}

const close = () =>
  claimAll(closedStalls, async ({ stallRefId }) => {
    const { reward, extra } = await StallProxy.re.sendStallReward(stallRefId, true);
    return { reward: [reward, ...extra].filter(({ count }) => count) };
  });

/** Sends the strongest who are free to the best stalls that stand empty: nobody is robbed, and it costs nothing. */
async function open() {
  const { re } = StallProxy;
  const opened = [];
  for (const market of marketsToOpen()) {
    // With each stall that opens there are fewer who could go.
    if (!marketsToOpen().includes(market)) break;
    const info = await re.sendStallSearch(market.refId);
    if (!info) continue;
    await re.sendStallBattle(info.stallRefId, strongestSlots());
    opened.push(market.name);
  }
  UIHelper.showTips(opened.length ? `${opened.join('、')}开张啦` : Language.p726);
}

/** What can be done with all stalls at once: to pack up those that have closed, then to open new ones. */
export function dueForAll() {
  if (closedStalls().length) return { label: '一键收摊', act: close };
  return marketsToOpen().length ? { label: '一键开摊', act: open } : undefined;
}
