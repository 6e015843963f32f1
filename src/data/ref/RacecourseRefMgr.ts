import { refMgr } from './RefMgr';

/** The five buildings: what they cost and are. */
export const RacecourseBuildRefMgr = refMgr('RacecourseBuildRef', ({ by, rows }) => ({
  getBuildRef: by('buildType'),
  getRefs: () => rows,
}));

/** The player's teams, and how high the centre has to be for each. */
export const RacecourseTeamRefMgr = refMgr('RacecourseTeamRef', ({ by, rows }) => ({
  getTeamRef: by('refId'),
  getRefs: () => rows,
}));

/** Teams of the town that nobody plays. */
export const RacecourseRivalRefMgr = refMgr('RacecourseRivalRef', ({ by, rows }) => ({
  getRivalRef: by('refId'),
  getRefs: () => rows,
}));

/** What the weather is like, and whom it suits. */
export const RacecourseWeatherRefMgr = refMgr('RacecourseWeatherRef', ({ rows }) => ({ getRefs: () => rows }));

/** What the two commentators say, by the moment of the race. */
export const RacecourseSayRefMgr = refMgr('RacecourseSayRef', ({ rows }) => ({
  getLines: (when: string) => rows.filter(row => row.when === when),
}));

/** What the two counters sell, one piece after another. */
export const RacecourseGoodsRefMgr = refMgr('RacecourseGoodsRef', ({ rows }) => ({
  getGoodsOf: (type: number) => rows.filter(row => row.type === type),
}));
