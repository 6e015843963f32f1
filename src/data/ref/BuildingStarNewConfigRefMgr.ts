/*
 * Looks up rows of this table by `refId`, with no list getter.
 */
import { refMgr } from './RefMgr';

export const BuildingStarNewConfigRefMgr = refMgr('BuildingStarNewConfigRef', ({ by }) => ({
  getBuildingStarNewConfigRefDicttRefById: by('refId'),
}));
