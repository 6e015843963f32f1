/*
 * Gives out the types of suits as one list.
 */
import { refMgr } from './RefMgr';

export const ClothingSuitTypeRefMgr = refMgr('ClothingSuitTypeRef', ({ rows }) => ({ getRefs: () => rows }));
