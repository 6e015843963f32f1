import { refMgr } from './RefMgr';

export const VipLevelRefMgr = refMgr('VipLevelRef', ({ by }) => ({ getVipLevelRefById: by('refId') }));
