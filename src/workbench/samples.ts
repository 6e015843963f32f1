import { StageConfig } from '@/boot/StageConfig';
import { GameConfig } from '@/data/GameConfig';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { Fonts, Frame, Res, Stage } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { audit } from './audit';
import { enter, loadSamples } from './play';
import * as truth from './truth';

/** The page of `npm run shots`; `?item` has the samples of one feature. It plays against the server that it comes from. */
async function start() {
  await Res.loadManifest();
  await Res.loadPictureNames();
  await Promise.all([
    Stage.it.init(document.getElementById('stage')!, StageConfig),
    Res.loadAtlases(['kit', 'start']),
    Fonts.load({ hky: 'font/hky.woff2', fz: 'font/fz.woff2' }),
  ]);
  const gm = await enter();
  const samples = await loadSamples(location.search.slice(1));
  return {
    names: Object.keys(samples),
    async open(name: string, keeps = false) {
      // A sample may show what the one before has only asked for.
      await truth.quiet();
      if (!keeps) ViewMgr.it.popAll();
      GameConfig.enableGuide = false;
      GuideNewProxy.re.end();
      await samples[name]!(gm);
    },
  };
}

Object.assign(globalThis, { samples: start(), audit, truth, Frame, Stage, ViewMgr });
