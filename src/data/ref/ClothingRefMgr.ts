import { refMgr } from './RefMgr';

/** Every piece of clothing; its id is that of the item. */
export const ClothingRefMgr = refMgr('ClothingRef', ({ by, rows }) => {
  const plain = rows.filter(({ level }) => level);
  return {
    getClothingRefById: by('refId'),

    getRefs: () => rows,

    /** Those that come with a player level. */
    getPlainRefs: () => plain,
  };
});
