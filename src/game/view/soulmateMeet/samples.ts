/*
 * Sets up the meet views for the workbench, each in a state worth looking at. `album` first fills
 * the player with soulmates, film and partly read cards through the real requests, while most
 * other samples push a view as it is or with made-up data. `egg` builds on what `album` has left.
 */
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { FILM } from './cardScenes';
import { SoulmateCardPreViewDialog } from './SoulmateCardPreViewDialog';
import { SoulmateMeetCardDialog } from './SoulmateMeetCardDialog';
import { SoulmateMeetCardExchangeDialog } from './SoulmateMeetCardExchangeDialog';
import { SoulmateMeetCardInfoDialog } from './SoulmateMeetCardInfoDialog';
import { SoulmateMeetCardShopDialog } from './SoulmateMeetCardShopDialog';
import { SoulmateMeetConfirmDialog } from './SoulmateMeetConfirmDialog';
import { SoulPreViewVO } from './SoulPreViewVO';

/** Cards, and how far each has been read. */
const OWNED = { 420101: 4, 420102: 1, 420103: 0, 420106: 2, 420201: 1, 420301: 2, 420303: 0 };

async function collect(gm: Gm) {
  await gm('level', 120);
  for (const id of [1, 2, 3]) await gm('soulmate', id, 0);
  // Film is granted before the loop below, because every unlock in it is paid for.
  await gm('item', FILM, 2000);
  for (const [id, level] of Object.entries(OWNED)) {
    await gm('item', id, 1);
    // Each scene has to be unlocked before it can be read, and read before the next is unlocked.
    // 420101 goes through the pair four times, 420103 not at all.
    for (let i = 0; i < level; i++) {
      await SoulmateProxy.re.cards.sendSoulmateCardLevelUnlock(Number(id));
      await SoulmateProxy.re.cards.sendSoulmateCardLevelUp(Number(id));
    }
  }
}

/** They have turned over, and go into the album. */
async function lookAtNewOnes() {
  // Gives the previews of the new cards time to open and finish turning before they are removed.
  await new Promise(resolve => setTimeout(resolve, 1500));
  const isNew = (view: object) => view instanceof SoulmateCardPreViewDialog;
  // `filter` makes a new array, so destroying a view cannot upset the loop over them.
  for (const view of ViewMgr.it.views.filter(isNew)) view.destroy();
}

export const samples: Samples = {
  beginning: () => ViewMgr.it.push(SoulmateMeetCardDialog),
  async album(gm) {
    await collect(gm);
    await lookAtNewOnes();
    return ViewMgr.it.push(SoulmateMeetCardDialog);
  },
  async egg() {
    // The egg is refused until all scenes of a card are read. 420101 is the one that `collect`
    // brings to level 4, so `album` has to run first for this player.
    await SoulmateProxy.re.cards.sendSoulmateCardColorEgg(420101, true);
    return ViewMgr.it.push(SoulmateMeetCardDialog, 1);
  },
  'xie-yunzhi': () => ViewMgr.it.push(SoulmateMeetCardDialog, 3),
  nobody: () => ViewMgr.it.push(SoulmateMeetCardDialog, 4),
  new: () => ViewMgr.it.push(SoulmateCardPreViewDialog, new SoulPreViewVO(420206, true)),
  preview: () => ViewMgr.it.push(SoulmateCardPreViewDialog, new SoulPreViewVO(420407)),
  info: () => ViewMgr.it.push(SoulmateMeetCardInfoDialog, 420102),
  shop: () => ViewMgr.it.push(SoulmateMeetCardShopDialog),
  exchange: () =>
    ViewMgr.it.push(SoulmateMeetCardExchangeDialog, [
      { ref: { item: '8_420107_1', price: `1_${FILM}_300` } } as never,
      () => {},
    ]),
  unlock: () =>
    ViewMgr.it.push(SoulmateMeetConfirmDialog, [
      { getItemIcon: () => 'ui/item/film-frames.png', heldOfCount: '30/90', isEnough: false } as never,
      () => {},
    ]),
};
