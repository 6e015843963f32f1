import { Language } from '@/data/Language';
import { AccountManager } from '@/login/AccountManager';

/** The name of a server, or its number when the list doesn't know it. */
export const serverName = (id: number) => AccountManager.ins().getServerById(id)?.name ?? id + Language.x32;
export const shortServerName = (id: number) =>
  AccountManager.ins().getServerById(id)?.showServerName ?? id + Language.x32;
