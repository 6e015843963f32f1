/*
 * Sends the strongest partners to plunder first, then collects finished goods and starts new trips
 * with the next strongest. People already out are left out of both.
 */
import { net } from '@gen/net';
import { talentsOut } from '@server/duties';
import { hasFunction } from '@server/features/funcOpen';
import type { Player } from '@server/Player';
import { eOpenRefId } from '@/data/constants';
import { SuperFactoryProductRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { CREW } from '@/game/view/superFactory/factoryRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

const { canReceived, producing } = net.SuperFactoryState;

/** His strongest people lie in wait for others as long as they can; the next ones go on trips, for one thing after another. */
export function runFactory(me: Player, { ask, tries }: Hand) {
  if (!hasFunction(me, eOpenRefId.supper)) return;
  const { info } = ask('SuperFactoryInfo');
  plunder(me, { ask, tries });
  const products = SuperFactoryProductRefMgr.it.getRefs().filter(({ level }) => level <= me.level);
  for (const { refId, state } of info!) {
    if (state === canReceived) tries('SuperFactoryComplete', { refId, fastComplete: false });
    if (state === producing) continue;
    // Looked up for each line, because the trip started just before has taken people away.
    const out = talentsOut(me);
    const talentRefId = strongestOf(me)
      .slice(CREW)
      .filter(id => !out.has(id))
      .slice(0, CREW);
    const product = products[(Math.floor(me.now / 3600_000) + refId!) % products.length]!;
    tries('SuperFactoryStart', { refId, talentRefId, productId: product.refId });
  }
}

/** Whoever comes by, as long as there are five who are not tired. */
function plunder(me: Player, { ask, tries }: Hand) {
  tries('SuperFactoryPlunderRefresh', { cost: false });
  const { info, talentInfo } = ask('SuperFactoryPlunderList');
  // The list is fetched once, so remaining turns are counted down here; at 0, or when not listed,
  // a partner is passed over.
  const counts = new Map(talentInfo!.map(one => [one.talentRefId, one.surplusCount!]));
  const out = talentsOut(me);
  for (const { index } of info!) {
    const crew = strongestOf(me)
      .filter(id => counts.get(id) && !out.has(id))
      .slice(0, CREW);
    // A refusal costs nobody a turn.
    if (!tries('SuperFactoryPlunder', { index, talentRefId: crew })) continue;
    for (const id of crew) counts.set(id, counts.get(id)! - 1);
  }
}
