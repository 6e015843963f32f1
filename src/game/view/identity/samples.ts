/*
 * Brings the identity windows up for the workbench. Entries that need a certain player first use
 * the gm function or requests through PlayerProxy and then push the window; the others push
 * straight away. The profile's pages go through one helper that opens the view and selects a tab
 * by index.
 */
import { net } from '@gen/net';
import { PlayerProxy } from '@/data/PlayerProxy';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { IdentityDeclarationDialog } from './IdentityDeclarationDialog';
import { IdentityGradingPromoteDialog } from './IdentityGradingPromoteDialog';
import { IdentityInfoView } from './IdentityInfoView';
import { IdentityInteractInfoDialog } from './IdentityInteractInfoDialog';
import { IdentityPreView } from './IdentityPreView';
import { IdentityPromoteDialog } from './IdentityPromoteDialog';
import { IdentitySeeDialog } from './IdentitySeeDialog';
import { IdentityTitleDetailDialog } from './IdentityTitleDetailDialog';
import { InteractTargetView } from './InteractTargetView';

const TITLE = 1900001;
const FRAME = 1700004;

/** Opens a page of the profile. */
async function page(index: number) {
  // Awaited first, because the mediator and its tabs are looked up right after and asserted to be
  // there.
  await ViewMgr.it.push(IdentityInfoView);
  const { listTab } = ViewMgr.it.getMediator<IdentityInfoView>(IdentityInfoView.NAME)!.ui;
  listTab.selectedIndex = index;
  // Calls the tab handler directly with the row at that index, so the page opens through the
  // handler the list holds.
  listTab.onSelect!(index, listTab.array[index]!);
}

export const samples: Samples = {
  async level(gm) {
    await gm('level', 14);
    await ViewMgr.it.push(IdentityPromoteDialog);
  },
  promotion: () => ViewMgr.it.push(IdentityPreView),
  promoted: () =>
    ViewMgr.it.push(IdentityGradingPromoteDialog, {
      identityRefId: 4,
      reward: [{ itemRefId: 100002, count: 120, lock: false, itemType: 1, attr: [] }],
    }),
  async card(gm) {
    // Order matters: title and frame are granted, the title is activated, and then both are put
    // on. Each step is awaited, so the card opens after the last answer.
    for (const id of [TITLE, FRAME]) await gm('item', id, 1);
    await PlayerProxy.re.requestActiveDesignation(TITLE);
    await PlayerProxy.re.requestChangePlayerPersonality(net.CmdPlayerPersonalityType.designation, TITLE);
    await PlayerProxy.re.requestChangePlayerPersonality(net.CmdPlayerPersonalityType.avatarFrame, FRAME);
    await page(0);
  },
  titles: () => page(1),
  avatars: () => page(2),
  frames: () => page(3),
  bubbles: () => page(4),
  title: () => ViewMgr.it.push(IdentityTitleDetailDialog, DesignationRefMgr.it.getDesignationRefById(TITLE)!),
  declaration: () => ViewMgr.it.push(IdentityDeclarationDialog),
  levels: () => ViewMgr.it.push(IdentitySeeDialog),
  interactions: () => ViewMgr.it.push(IdentityInteractInfoDialog),
  targets: () => ViewMgr.it.push(InteractTargetView),
};
