import './net/liveMessages';
import './boot/StageConfig';
import { useServicesOfPage } from './boot/channel';
import { LaunchParams } from './boot/LaunchParams';
import { StageConfig } from './boot/StageConfig';
import { GameMgr } from './login/GameMgr';
import { Fonts, Res, Stage } from './qj/engine';

async function start() {
  LaunchParams.parse(location.search);
  LaunchParams.initUUID();
  useServicesOfPage();
  const debug = LaunchParams._url.debug && import('./boot/debugWindow');
  await Res.loadManifest();
  await Promise.all([
    Stage.it.init(document.getElementById('stage')!, StageConfig),
    Res.loadAtlases(['kit']),
    Fonts.load({ hky: 'font/hky.woff2' }),
  ]);
  await GameMgr.it.start();
  if (debug) Object.assign(globalThis, { game: (await debug).debugWindow });
}

start();
