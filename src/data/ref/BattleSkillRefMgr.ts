import { refMgr } from './RefMgr';

/** What fighters can do besides a plain blow. */
export const BattleSkillRefMgr = refMgr('BattleSkillRef', ({ by, rows }) => ({
  getSkillRef: by('refId'),
  getSkillsOfTrade: (trade: number) => rows.filter(row => row.trade === trade),
}));
