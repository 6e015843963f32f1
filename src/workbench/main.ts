/*
 * Puts a single view on the stage, named by the page's query, or fills the nav with a link for
 * each name if none is given. With a name, start() sizes the host, loads what views share, and
 * hands over to workbench.open, which has make() build the view and then centres it. The workbench
 * object holds the one view shown and is reachable from outside the module.
 */
import { StageConfig } from '@/boot/StageConfig';
import { LoadManager } from '@/login/LoadManager';
import { Fonts, Res, Stage, type UIComponent, type View } from '@/qj/engine';
import { controls } from './controls';

/**
 * Shows one layout or one page of controls alone: `workbench.html?view=bag/BagView&w=750&h=1334`.
 * Without `view` it lists everything there is.
 */
const modules = import.meta.glob<Record<string, typeof View>>('/gen/ui/**/*UI.ts');
/**
 * '/gen/ui/bag/BagViewUI.ts' loses 8 characters in front and 5 behind, which leaves 'bag/BagView'.
 */
const layouts = Object.keys(modules).map(path => path.slice('/gen/ui/'.length, -'UI.ts'.length));
const query = new URLSearchParams(location.search);
const wanted = query.get('view');

/**
 * start() is called while this object is still being built. It may use `workbench` only because it
 * awaits the manifest first; the list, which comes without any wait, must not touch it.
 */
const workbench = {
  /** Everything that can be shown. */
  views: [...Object.keys(controls), ...layouts],
  /** Settles when the picture is complete. */
  ready: start(),
  shown: null as UIComponent | null,
  /** Shows something else in place of what is there. */
  async open(name: string) {
    workbench.shown?.destroy();
    const shown = await make(name);
    workbench.shown = shown;
    Stage.it.addChild(shown);
    // Only a smaller view is moved: 350 wide on a stage of 750 it gets x = 200. A larger one keeps
    // its own position.
    if (shown.width < Stage.it.width) shown.x = (Stage.it.width - shown.width) / 2;
    if (shown.height < Stage.it.height) shown.y = (Stage.it.height - shown.height) / 2;
    // Single pictures come a little later.
    await new Promise(resolve => setTimeout(resolve, 100));
  },
};
Object.assign(globalThis, { workbench, Stage });

async function start() {
  if (!wanted) return list();
  const host = document.getElementById('stage')!;
  host.style.width = `${query.get('w') ?? StageConfig.width}px`;
  host.style.height = `${query.get('h') ?? StageConfig.height}px`;
  await Res.loadManifest();
  await Res.loadPictureNames();
  await Promise.all([
    Stage.it.init(host, { ...StageConfig, background: '#FFF6E2' }),
    Res.loadAtlases(['kit', 'start']),
    Fonts.load({ hky: 'font/hky.woff2', fz: 'font/fz.woff2' }),
    LoadManager.it.loadGameCharacters(),
  ]);
  await workbench.open(wanted);
}

function list() {
  const nav = document.querySelector('nav')!;
  nav.hidden = false;
  for (const view of [...Object.keys(controls), ...layouts]) {
    const link = document.createElement('a');
    link.href = `?view=${view}`;
    link.textContent = view;
    nav.append(link);
  }
}

async function make(name: string) {
  // A control wins over a layout of the same name.
  const page = controls[name];
  if (page) return page();
  const module = await modules[`/gen/ui/${name}UI.ts`]!();
  // The class is exported under the last part of the path: 'bag/BagView' gives 'BagViewUI'.
  // Without a slash lastIndexOf gives -1, so the whole name is kept.
  const Type = module[`${name.slice(name.lastIndexOf('/') + 1)}UI`]!;
  await Res.loadAtlases(Type.atlases);
  return new Type();
}
