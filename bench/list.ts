/*
 * Loads the manifest, then the stage, the kit atlas and two fonts side by side, adds the widgets
 * to the stage and sets a ready flag.
 */
import { StageConfig } from '@/boot/StageConfig';
import { Fonts, Res, Stage } from '@/qj/engine';
import { controls } from '@/workbench/controls';

/** The page of controls, whose list has 10,000 rows. */
await Res.loadManifest();
await Promise.all([
  Stage.it.init(document.getElementById('stage')!, { ...StageConfig, background: '#FFF6E2' }),
  Res.loadAtlases(['kit']),
  Fonts.load({ hky: 'font/hky.woff2', fz: 'font/fz.woff2' }),
]);
Stage.it.addChild(controls.widgets!());
Object.assign(globalThis, { ready: true });
