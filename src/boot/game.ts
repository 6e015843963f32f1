import { Language } from '@/data/Language';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { ShieldWordRefMgr } from '@/data/ref/ShieldWordRefMgr';
import { FIRST_ATLASES, firstPictures } from '@/game/view/mainCity/firstSight';
import { LoadManager, readTable } from '@/login/LoadManager';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { Fonts, Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { insist } from '@/qj/util/insist';
import { BootstrapCommands } from './BootstrapCommands';
import { BootstrapModels } from './BootstrapModels';
import { joinFramework } from './joinFramework';

/** The parts in which the game arrives, each under its name on the loading bar. */
const STEPS: [name: string, load: () => Promise<unknown>][] = [
  [Language.p013, loadTables],
  [Language.p031, () => LoadManager.it.loadLegal()],
  [Language.p031, () => LoadManager.it.loadGameCharacters()],
  [Language.p012, () => ShieldWordRefMgr.it.loadShieldWord()],
  [Language.p021, () => Res.loadAtlases(['common', ...FIRST_ATLASES])],
  [Language.p021, loadFirstPictures],
  [Language.p052, () => import('@/sound/player')],
  // Words for the player have to be here before the line breaks.
  [Language.p053, () => import('@/game/view/common/Tips')],
  [Language.p053, () => import('@/game/view/common/CommonAlertDialog')],
  [Language.p053, () => import('@/login/EnterGameMgr')],
];

function loadTables() {
  return RefTableMgr.it.loadSingleRef('ref0');
}

async function loadFirstPictures() {
  // The tables name some of them.
  await Promise.all([loadTables(), Res.loadPictureNames()]);
  await Promise.all(firstPictures().map(picture => Res.loadSkin(picture)));
}

/** How much is there, and what is still coming. */
type Report = (progress: number, stage: string) => void;

/** All of the game that the login screen can do without. */
export async function loadGame(report: Report) {
  start();
  const open = STEPS.map(([name]) => name);
  const load = async ([name, load]: (typeof STEPS)[number]) => {
    await insist(load);
    open.splice(open.indexOf(name), 1);
    report(1 - open.length / STEPS.length, open[0] ?? Language.p9);
  };
  await Promise.all(STEPS.map(load));
  Fonts.offer('hky', 'fz');
}

let started = false;

/** Once, also when a part did not arrive and is asked for again. */
function start() {
  if (started) return;
  started = true;
  import.meta.glob('/src/game/view/*/routes.ts', { eager: true });
  RefTableMgr.it.readFile = readTable;
  joinFramework();
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
}
