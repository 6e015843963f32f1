import { refMgr } from './RefMgr';

/** People of renown and the cities where they live. */
export const GlobalTalentRefMgr = refMgr('GlobalTalentRef', ({ by, rows }) => ({
  getGlobalTalentRefById: by('talentRefId'),
  getGlobalTalentRefByCity: (cityRefId: number) => rows.filter(row => row.cityRefId === cityRefId),
}));

export const GlobalTalentCityRefMgr = refMgr('GlobalTalentCityRef', ({ by, rows }) => ({
  getCityRefById: by('refId'),
  getRefs: () => rows,
}));

/** What each level of friendship takes and brings. */
export const GlobalTalentLevelRefMgr = refMgr('GlobalTalentLevelRef', ({ by, rows }) => ({
  getGlobalTalentLevelRefById: by('refId', 'talentRefId'),
  getRefs: () => rows,
  /** The levels whose reach brings something. */
  getBoxesOf: (talentRefId: number) => rows.filter(row => row.talentRefId === talentRefId && row.refId > 1),
}));

/** What they write to the player. */
export const GlobalTalentPostcardRefMgr = refMgr('GlobalTalentPostcardRef', ({ rows }) => ({
  getTextsOf: (talentRefId: number) => rows.filter(row => row.talentRefId === talentRefId).map(({ text }) => text),
}));

/** The presents that arrive at certain hours of the day. */
export const GlobalTalentGiftRefMgr = refMgr('GlobalTalentGiftRef', ({ by, rows }) => ({
  getGiftRefById: by('refId'),
  getAllRefs: () => rows,
}));
