/*
 * Keeps both tiers in one table: a row without `parentTypeRefId` is a main type, and any other
 * names its parent there.
 */
import { refMgr } from './RefMgr';

/** Main types and their sub-types. */
export const ClothingTypeRefMgr = refMgr('ClothingTypeRef', ({ by, rows }) => ({
  getClothingTypeRefById: by('refId'),

  getMainTypes: () => rows.filter(({ parentTypeRefId }) => !parentTypeRefId),

  getSubTypes: (type: number) => rows.filter(({ parentTypeRefId }) => parentTypeRefId === type),
}));
