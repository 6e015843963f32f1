import { refMgr } from './RefMgr';

/** What the people of a guild can learn together. */
export const GuildSkillRefMgr = refMgr('GuildSkillRef', ({ rows, by }) => ({
  getRefs: () => rows,
  getGuildSkillRefById: by('refId'),
}));

/** A row for each level; the next one costs what stands there. */
export const GuildSkillLevelRefMgr = refMgr('GuildSkillLevelRef', ({ by }) => ({
  getGuildSkillLevelRefById: by('refId', 'level'),
}));
