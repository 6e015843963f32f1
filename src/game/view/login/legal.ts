import { Language } from '@/data/Language';
import { PreDescRefMgr } from '@/data/ref/PreDescRefMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { LoadManager } from '@/login/LoadManager';

/** Rows of the legal texts that this channel shows. */
export const eLegal = { ageRating: 1001, rights: 1002, agreement: 1003, privacy: 1004 };

/** The row, or nothing when it does not arrive, of which the player reads. */
export async function loadLegal(id: number) {
  try {
    await LoadManager.it.loadLegal();
    return PreDescRefMgr.it.getDescRefById(id);
  } catch {
    UIHelper.showTips(Language.p1);
  }
}

export async function openLegal(id: number) {
  const row = await loadLegal(id);
  if (!row) return;
  const load = async () => (await import('@/game/view/common/CommonHelpDialog')).CommonHelpDialog;
  openView(load, [id, '', row.name, true]);
}
