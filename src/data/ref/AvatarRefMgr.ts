/*
 * Exposes the `AvatarRef` rows as one uncopied list; callers should not reorder it.
 */
import { refMgr } from './RefMgr';

export const AvatarRefMgr = refMgr('AvatarRef', ({ rows }) => ({ getAllAvatarRef: () => rows }));
