import { Language } from '@/data/Language';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { AccountManager } from '@/login/AccountManager';

const townName = (id: number) => TownRefMgr.it.getTownRefById(id)?.name;

/** The name of a server or of a neighbouring town; its number when nobody knows it. */
export const serverName = (id: number, unknown = id + Language.x32) =>
  AccountManager.ins().getServerById(id)?.name ?? townName(id) ?? unknown;
export const shortServerName = (id: number) =>
  AccountManager.ins().getServerById(id)?.showServerName ?? townName(id) ?? id + Language.x32;

/** The arms of a neighbouring town, or of the city where the player lives. */
export const serverArms = (id: number) => `ui/town/${townName(id) ? id : 'home'}.png`;
