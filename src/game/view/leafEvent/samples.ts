/*
 * Sets up the event dialogs for the workbench. `list` prepares a real game state through gm
 * commands and item use, while the others push a dialog directly with an event from the table.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { prosper } from '@/game/view/industry/samples';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { LeafEventResultDialog } from './LeafEventResultDialog';
import { LeafEventSelectDialog } from './LeafEventSelectDialog';
import { LeafEventView } from './LeafEventView';
import { SendTalentDialog } from './SendTalentDialog';

const { DOLLAR, LeafEventCard, MANAGER_EXP } = eCURRENCY_INITIAL_TYPE;
/**
 * The id must exist in the event table, as the missing case is not handled.
 */
const event = (id: number) => new BuildingRandomEventVO(BuildingRandomEventRefMgr.it.getEventRefById(id)!);
const coins = (itemRefId: number, count: number) => ({ itemRefId, count, lock: false, itemType: 1, attr: [] });

export const samples: Samples = {
  async list(gm) {
    await prosper(gm);
    await gm('item', LeafEventCard, 5);
    // Five cards are given, but three are used only while fewer than three events wait, so running
    // the sample again does not keep adding events.
    if (BuildingProxy.re.getEventLength() < 3) await ItemProxy.re.sendItemUse(LeafEventCard, 3);
    await ViewMgr.it.push(LeafEventView);
  },
  // These skip `openEvent`, so the id has to suit the dialog named here, and an answer under way
  // does not block them.
  choice: () => ViewMgr.it.push(LeafEventSelectDialog, [event(1)]),
  talent: () => ViewMgr.it.push(SendTalentDialog, [event(9)]),
  result: () =>
    ViewMgr.it.push(LeafEventResultDialog, [event(9), true, 300001, [coins(DOLLAR, 1.28e8), coins(MANAGER_EXP, 10)]]),
};
