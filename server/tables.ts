import { loadTablesFromDisk } from '@/data/ref/disk';
import { LAST_CHAPTER } from '@/data/ref/mainlineRoad';
import { ShieldWordRefMgr } from '@/data/ref/ShieldWordRefMgr';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { LoginLog } from '@/qj/util/LogMgr';

/** All tables that rules read, also those that the client fetches piece by piece. */
export async function loadTables() {
  // How long a phone waits for them is no news here.
  LoginLog.setLevel('warn', false);
  loadTablesFromDisk();
  await ShieldWordRefMgr.it.loadShieldWord();
  for (let chapter = 1; chapter <= LAST_CHAPTER; chapter += 10) await StepRefMgr.it.loadStepRef(chapter);
}
