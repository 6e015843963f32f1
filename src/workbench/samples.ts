import { StageConfig } from '@/boot/StageConfig';
import { Fonts, Res, Stage } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { audit } from './audit';
import { enter, loadSamples } from './play';

/** The page of `npm run shots`. It plays against the practice server from which it comes. */
async function start() {
  await Res.loadManifest();
  await Promise.all([
    Stage.it.init(document.getElementById('stage')!, { ...StageConfig, background: '#8CCB5E' }),
    Res.loadAtlases(['kit', 'start']),
    Fonts.load({ hky: 'font/hky.woff2', fz: 'font/fz.woff2' }),
  ]);
  const gm = await enter();
  const samples = await loadSamples();
  return {
    names: Object.keys(samples).sort(),
    async open(name: string) {
      ViewMgr.it.popAll();
      await samples[name]!(gm);
    },
  };
}

Object.assign(globalThis, { samples: start(), audit, Stage, ViewMgr });
