/*
 * Exposes the `AvatarFrameRef` rows as one uncopied list; callers should not reorder it.
 */
import { refMgr } from './RefMgr';

export const AvatarFrameRefMgr = refMgr('AvatarFrameRef', ({ rows }) => ({ getAllAvatarFrameRef: () => rows }));
