/*
 * Workbench scenes for the login screens. Two of them open the login screen, with consent already
 * given or not; the others open a single dialog or legal text, with empty callbacks where a dialog
 * needs one.
 */
import { useBrowserChannel } from '@/boot/channel';
import { UserLocalStore } from '@/data/UserLocalStore';
import { openView } from '@/game/view/common/openView';
import { AccountManager } from '@/login/AccountManager';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { LoginView } from './LoginView';
import { eLegal, openLegal } from './legal';

/**
 * The flags are written before the push because LoginView reads them while it is set up. With
 * false it finds no consent and asks for it.
 */
const arrive = (isKnown = true) => {
  useBrowserChannel();
  UserLocalStore.set(UserLocalStore.AgreeStatementFlag, isKnown);
  UserLocalStore.set(UserLocalStore.AgreeStatementCheckFlag, isKnown);
  return ViewMgr.it.push(LoginView);
};

export const samples: Samples = {
  first: () => arrive(false),
  again: () => arrive(),
  account: () =>
    openView(
      async () => (await import('./AccountDialog')).AccountDialog,
      () => {},
    ),
  gender: () =>
    openView(
      async () => (await import('./ChooseGenderView')).ChooseGenderView,
      () => {},
    ),
  async servers() {
    await arrive();
    // The login screen loads the servers without being waited for, so the scene loads them itself
    // before the list reads them.
    await AccountManager.ins().loadServers();
    await openView(
      async () => (await import('./ServerListView')).ServerListView,
      () => {},
    );
  },
  reconnect: () => openView(async () => (await import('./ReconnectView')).ReconnectView),
  agreement: () => openLegal(eLegal.agreement),
  'age-rating': () => openLegal(eLegal.ageRating),
};
