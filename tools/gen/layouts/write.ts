import type { Compiled } from './compile';

const className = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/**
 * The code of the class of one layout; `name` is its path below `ui/`.
 * A layout that names classes of the game gets two files: the class itself, which needs the engine only, and the one
 * that everybody imports, which adds those classes. So a class of the game can extend a layout whose own parts lead back
 * to it, whatever is loaded first.
 */
export function classFiles(name: string, compiled: Compiled): [file: string, code: string][] {
  const type = `${className(name)}UI`;
  const runtimes = [...compiled.runtimes].sort();
  if (!runtimes.length) return [[`${name}UI.ts`, classCode(name, type, compiled)]];
  const all = `export { ${type} } from './${type}.class';
${runtimes.map(path => `import { ${className(path)} } from '@/${path}';`).join('\n')}
import { ${type} } from './${type}.class';

${type}.runtimes = () => ({ ${runtimes.map(path => `'${path}': ${className(path)}`).join(', ')} });
`;
  return [
    [`${name}UI.class.ts`, classCode(name, type, compiled)],
    [`${name}UI.ts`, all],
  ];
}

function classCode(name: string, type: string, { layout, members, runtimes, controls, atlases }: Compiled) {
  const types = [...members.values()].join(' ');
  const engine = new Set(['ClassUtils', 'View', 'type LayoutNode', ...controls]);
  if (/\bUIComponent\b/.test(types)) engine.add('type UIComponent');
  const used = [...runtimes].sort().filter(path => new RegExp(`\\b${className(path)}\\b`).test(types));
  return `import { ${[...engine].sort().join(', ')} } from '@/qj/engine';
${used.map(path => `import type { ${className(path)} } from '@/${path}';\n`).join('')}
export class ${type} extends View {
  static override readonly atlases: readonly string[] = ${JSON.stringify([...atlases].sort())};
  static override readonly controls = { ${[...controls].sort().join(', ')} };
  static override readonly layout: LayoutNode = ${JSON.stringify(layout)};
${[...members]
  .map(
    ([member, kind]) => `  declare ${member}: ${kind};
`,
  )
  .join('')}}

ClassUtils.regClass('mui.ui.${name.replaceAll('/', '.')}UI', ${type});
`;
}
