import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { ShieldWordRefMgr } from '@/data/ref/ShieldWordRefMgr';
import { Fonts, Res } from '@/qj/engine';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';
import { joinFramework } from './joinFramework';

/** All of the game that the login screen can do without. `done` is called after each of the steps. */
export async function loadGame(done: () => void) {
  import.meta.glob('/src/game/view/*/routes.ts', { eager: true });
  joinFramework();
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  RefTableMgr.it.readFile = name => Res.loadJson(`ref/${name}.json`);
  const steps = [
    ...['ref0', 'preRef'].map(name => RefTableMgr.it.loadFile(name)),
    ShieldWordRefMgr.it.loadShieldWord(),
    Fonts.load({ fz: 'font/fz.woff2' }),
    Res.loadAtlases(['common']),
  ];
  await Promise.all(steps.map(step => step.then(done)));
}
