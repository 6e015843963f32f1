import type { Compiled } from './compile';

/** The code of the class of one layout; `name` is its path below `ui/`. */
export function classCode(name: string, { layout, members, runtimes, controls, atlases }: Compiled) {
  const type = `${name.slice(name.lastIndexOf('/') + 1)}UI`;
  const paths = [...runtimes].sort();
  const imports = paths.map(path => `import { ${className(path)} } from '@/${path}';`);
  const engine = new Set(['ClassUtils', 'View', 'type LayoutNode', 'type Runtimes', ...controls]);
  const types = [...members.values()].join(' ');
  if (/\bUIComponent\b/.test(types)) engine.add('type UIComponent');
  const classes = [...[...controls].sort(), ...paths.map(path => `'${path}': ${className(path)}`)].join(', ');
  return `${[`import { ${[...engine].sort().join(', ')} } from '@/qj/engine';`, ...imports].join('\n')}

const layout: LayoutNode = ${JSON.stringify(layout)};
const runtimes: Runtimes = () => ({ ${classes} });

export class ${type} extends View {
  static override readonly atlases: readonly string[] = ${JSON.stringify([...atlases].sort())};
${[...members].map(([member, kind]) => `  declare ${member}: ${kind};\n`).join('')}
  protected override createChildren() {
    super.createChildren();
    this.loadLayout(layout, runtimes);
  }
}

ClassUtils.regClass('mui.ui.${name.replaceAll('/', '.')}UI', ${type});
`;
}

const className = (path: string) => path.slice(path.lastIndexOf('/') + 1);
