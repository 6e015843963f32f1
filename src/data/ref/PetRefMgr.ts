import { refMgr } from './RefMgr';

/** The pets: who they are, and which attributes they give. */
export const PetRefMgr = refMgr('PetRef', ({ by, rows }) => ({ getPetRefById: by('refId'), getRefs: () => rows }));

/** Friends among them, whose book entry can be opened once all have been there. */
export const PetGroupRefMgr = refMgr('PetGroupRef', ({ by, rows }) => ({
  getGroupById: by('refId'),
  getRefs: () => rows,
}));

/** What depends on their quality: how many of a thousand eggs hold one, and how far they grow. */
export const PetOrderRefMgr = refMgr('PetOrderRef', ({ by, rows }) => ({
  getOrderRef: by('order'),
  getRefs: () => rows,
}));
