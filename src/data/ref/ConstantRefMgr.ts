import { refMgr } from './RefMgr';

/** Named constants. Their values are texts that each reader parses. */
export const ConstantRefMgr = refMgr('ConstantRef', ({ by }) => ({
  getConstantRefById: by('id'),
}));
