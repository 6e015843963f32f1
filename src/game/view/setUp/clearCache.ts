import { AccountManager } from '@/login/AccountManager';

/** What this device must not forget: who plays here, where, and what he agreed to. */
const KEPT = /^(Login_|AgreeStatement|vesk_app_uuid)/;

/** Forgets preferences and markers, and loads everything anew. */
export function clearCache() {
  for (const key of Object.keys(localStorage)) {
    if (!KEPT.test(key) && key !== AccountManager.strKeyServerId) localStorage.removeItem(key);
  }
  location.reload();
}
