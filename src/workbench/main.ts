import { StageConfig } from '@/boot/StageConfig';
import { Fonts, Res, Stage, type UIComponent, type View } from '@/qj/engine';
import { controls } from './controls';

/**
 * Shows one layout or one page of controls alone: `workbench.html?view=bag/BagView&w=750&h=1334`.
 * Without `view` it lists everything there is.
 */
const modules = import.meta.glob<Record<string, new () => View>>('/gen/ui/**/*UI.ts');
const layouts = Object.keys(modules).map(path => path.slice('/gen/ui/'.length, -'UI.ts'.length));
const query = new URLSearchParams(location.search);
const wanted = query.get('view');

interface Workbench {
  /** Everything that `view` can name. */
  views: string[];
  /** Settles when the picture is complete. */
  ready: Promise<void>;
  shown?: UIComponent;
}

const workbench: Workbench = { views: [...Object.keys(controls), ...layouts], ready: wanted ? show(wanted) : list() };
Object.assign(globalThis, { workbench, Stage });

async function list() {
  const nav = document.querySelector('nav')!;
  nav.hidden = false;
  for (const view of workbench.views) {
    const link = document.createElement('a');
    link.href = `?view=${view}`;
    link.textContent = view;
    nav.append(link);
  }
}

async function show(name: string) {
  const host = document.getElementById('stage')!;
  host.style.width = `${query.get('w') ?? 750}px`;
  host.style.height = `${query.get('h') ?? 1334}px`;
  await Res.loadManifest();
  await Promise.all([
    Stage.it.init(host, { ...StageConfig, background: '#FFF6E2' }),
    Res.loadAtlases(['kit']),
    Fonts.load({ hky: 'font/hky.woff2', fz: 'font/fz.woff2' }),
  ]);
  const shown = await make(name);
  workbench.shown = shown;
  if (!shown.parent) Stage.it.addChild(shown);
  if (shown.width < Stage.it.width) shown.x = (Stage.it.width - shown.width) / 2;
  await new Promise(resolve => setTimeout(resolve, 100));
}

async function make(name: string) {
  const page = controls[name];
  if (page) return page();
  const module = await modules[`/gen/ui/${name}UI.ts`]!();
  const type = module[`${name.slice(name.lastIndexOf('/') + 1)}UI`]! as (new () => View) & typeof View;
  await Res.loadAtlases(type.atlases);
  return new type();
}
