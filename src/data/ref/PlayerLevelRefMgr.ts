import { RefMgr, single } from './RefMgr';

/** What a player's level allows. */
export class PlayerLevelRefMgr extends RefMgr<'PlayerLevelRef'> {
  static get it() {
    return single(PlayerLevelRefMgr);
  }

  constructor() {
    super('PlayerLevelRef', 'level');
  }

  getPlayerLevelRefById(level: number) {
    return this.dict.get(level);
  }

  get topLevel() {
    return this.rows.length;
  }
}
