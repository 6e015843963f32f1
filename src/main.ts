import './net/liveMessages';
import './boot/StageConfig';
import { useServicesOfPage } from './boot/channel';
import { LaunchParams } from './boot/LaunchParams';
import { StageConfig } from './boot/StageConfig';
import { GameMgr } from './login/GameMgr';
import { performanceMode } from './login/performanceMode';
import { Fonts, Res, Stage } from './qj/engine';

async function start() {
  LaunchParams.parse(location.search);
  LaunchParams.initUUID();
  useServicesOfPage();
  if (LaunchParams._url.debug === '1')
    import('./boot/debugWindow').then(module => Object.assign(globalThis, { game: module.debugWindow }));
  performanceMode.apply();
  await Res.loadManifest();
  await Promise.all([
    Stage.it.init(document.getElementById('stage')!, StageConfig),
    Res.loadAtlases(['kit']),
    Fonts.load({ hky: 'font/hky.woff2' }),
  ]);
  await GameMgr.it.start();
}

start();
