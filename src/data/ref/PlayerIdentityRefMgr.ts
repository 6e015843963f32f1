import { RefMgr, single } from './RefMgr';

/** The ranks that a player is promoted through. */
export class PlayerIdentityRefMgr extends RefMgr<'PlayerIdentityRef'> {
  static get it() {
    return single(PlayerIdentityRefMgr);
  }

  constructor() {
    super('PlayerIdentityRef', 'refId');
  }

  getPlayerIdentityRefById(refId: number) {
    return this.dict.get(refId);
  }
}
