import { refMgr } from './RefMgr';

/** Help texts, by `eSystemType`. Paragraphs are separated by "<br><br>". */
export const SystemDescRefMgr = refMgr('SystemDescRef', ({ by }) => ({
  getSystemDescRefById: by('id'),
}));
