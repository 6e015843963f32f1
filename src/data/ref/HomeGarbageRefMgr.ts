import { refMgr } from './RefMgr';

/** The pranks that are played on homes. Which one it was follows from its moment. */
export const HomeGarbageRefMgr = refMgr('HomeGarbageRef', ({ rows }) => ({
  getRefAt: (addTime: number) => rows.at(addTime % rows.length)!,
}));
