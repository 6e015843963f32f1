/*
 * Starts the client: it settles the launch parameters, channel and sharpness, loads the manifest,
 * then fetches the first atlases and the font while the stage is made, and hands over to the login
 * screen. The remaining shared atlas follows after that.
 */
import './net/liveMessages';
import { LoginViewUI } from '@gen/ui/login/LoginViewUI';
import './boot/StageConfig';
import { LaunchParams } from '@/data/LaunchParams';
import { useBrowserChannel } from './boot/channel';
import { StageConfig } from './boot/StageConfig';
import { sayTrouble } from './boot/sayTrouble';
import { LoginView } from './game/view/login/LoginView';
import { GameMgr } from './login/GameMgr';
import { performanceMode } from './login/performanceMode';
import { Fonts, Res, Stage, uploadFirst } from './qj/engine';

async function start() {
  // Awaited first, so that older browsers have the method before later code calls it.
  if (!Array.prototype.toSorted) await import('./boot/older');
  LaunchParams.parse(location.search);
  LaunchParams.initUUID();
  useBrowserChannel();
  // Not awaited: the debug tools may arrive late without holding up the start.
  if (LaunchParams._url.debug === '1')
    import('./boot/debugWindow').then(module => Object.assign(globalThis, { game: module.debugWindow }));
  performanceMode.apply();
  await Res.loadManifest();
  // The files first: they come while the stage is made.
  await Promise.all([
    Res.loadAtlases(['start', ...LoginViewUI.atlases]),
    Fonts.load({ hky: 'font/hky.woff2' }),
    Stage.it.init(document.getElementById('stage')!, StageConfig),
  ]);
  uploadFirst();
  await GameMgr.it.start(LoginView);
  sayTrouble();
  await Res.loadAtlases(['kit']);
  // The login screen holds its own until it closes.
  Res.releaseAtlases(LoginViewUI.atlases);
}

start();
