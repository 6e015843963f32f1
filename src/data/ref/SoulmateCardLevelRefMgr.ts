import { refMgr } from './RefMgr';

/** What a meet card gives at each level, and the scene behind it; level 0 is the card by itself. */
export const SoulmateCardLevelRefMgr = refMgr('SoulmateCardLevelRef', ({ by, rows }) => ({
  getSoulmateCardLevelRefById: by('cardRefId', 'level'),
  /** The scenes of a card, without its base. */
  getScenes: (cardRefId: number) => rows.filter(row => row.cardRefId === cardRefId && row.level > 0),
}));
