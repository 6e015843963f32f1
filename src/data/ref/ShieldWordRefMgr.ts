/*
 * Loads the banned words on demand, decodes them in place and keeps them as one list. Callers
 * await `loadShieldWord` first; until then the list is empty.
 */
import type { ShieldWordRef } from '@gen/refs';
import { LoginLog } from '@/qj/util/LogMgr';
import { single } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';
import { ShieldWordUtil } from './ShieldWordUtil';
import { SplitRefMgr } from './SplitRefMgr';

/** Words that players may not write. There are none until they have been loaded. */
export class ShieldWordRefMgr extends SplitRefMgr<'ShieldWordRef'> {
  static get it() {
    return single(ShieldWordRefMgr);
  }

  private words: readonly ShieldWordRef[] = [];

  getShieldWordRefList() {
    return this.words;
  }

  async loadShieldWord() {
    const start = Date.now();
    // Fetching separately lets the log split the times: `load` then finds the table held and only
    // unpacks and decodes.
    await RefTableMgr.it.loadSingleRef('ShieldWordRef');
    const loaded = Date.now();
    await this.load('ShieldWordRef');
    LoginLog.info(`ShieldWordRefMgr下载耗时: ${loaded - start}ms，解析耗时：${Date.now() - loaded}ms`);
  }

  protected take(rows: ShieldWordRef[]) {
    // Decoding twice would scramble the words again; `load` prevents that by taking each file
    // once.
    for (const row of rows) row.v = ShieldWordUtil.decrypt(row.v).trim();
    this.words = rows;
  }
}
