/*
 * Tells whether the types, properties, skins and text styles named in a layout exist, and words
 * the fault if not. Types are judged by a real engine control, made once for each type and kept,
 * whose present values show which properties there are and of what kind. A node's own class is not
 * loaded but searched as text. Nothing is thrown for a wrong name: the fault goes back to the
 * caller.
 */
import { existsSync, readFileSync } from 'node:fs';
import * as engine from '@/qj/engine';
import type { Props } from './scenes';

const BUILT_IN_SKINS = ['white'];

/** What layouts may name. */
export class Checks {
  private samples = new Map<string, Props>();

  constructor(
    private skins: Record<string, { atlas: string }>,
    private pictures: Record<string, string>,
    private styles: Record<string, unknown>,
  ) {}

  /** A control of the engine, to look at its properties. */
  sample(type: string): Props | undefined {
    const known = this.samples.get(type);
    if (known) return known;
    // A root of type `Scene` is looked at as a `View`.
    const Control = (engine as unknown as Record<string, new () => engine.UIComponent>)[
      type === 'Scene' ? 'View' : type
    ];
    // The engine module exports more than controls, so just classes derived from `Box` or
    // `UIComponent` are built.
    if (
      typeof Control !== 'function' ||
      !(Control.prototype instanceof engine.Box || Control.prototype instanceof engine.UIComponent)
    ) {
      return undefined;
    }
    const sample = new Control() as unknown as Props;
    this.samples.set(type, sample);
    return sample;
  }

  /** The source of a class that a layout names by its path, or a fault. */
  static runtime(path: string) {
    const file = `src/${path}.ts`;
    const name = path.slice(path.lastIndexOf('/') + 1);
    if (!existsSync(file)) return { fault: `there is no ${file}` };
    const source = readFileSync(file, 'utf8');
    return source.includes(`export class ${name}`) ? { name, source } : { fault: `${file} exports no class ${name}` };
  }

  /** The fault of a property, if it has one. `source` is the code of the node's own class. */
  prop(sample: Props | undefined, source: string, name: string, value: unknown): string | undefined {
    // Finds a member at the start of an indented line, such as `set title(` or `title = `. It lets
    // a class add properties the engine's control lacks.
    const own = new RegExp(`^\\s+(?:override |set |public )*${name}\\b[!?:(= ]`, 'm').test(source);
    if (!sample || !(name in sample) || typeof sample[name] === 'function') {
      return own ? undefined : `"${name}" is no property`;
    }
    const wanted = typeof sample[name];
    // The kind of the control's present value decides: where `x` holds 0, a layout's "12" is
    // refused. Values that are objects or undefined are not compared.
    if (wanted !== typeof value && ['number', 'string', 'boolean'].includes(wanted)) {
      return `"${name}" must be a ${wanted}`;
    }
    return this.reference(name, value);
  }

  private reference(name: string, value: unknown) {
    if (/skin$|^frames$/i.test(name)) {
      // `flat` lets one skin and a list of frames go the same way; empty entries are passed over.
      const missing = [value].flat().find(skin => skin && !this.hasSkin(skin as string));
      if (missing) return `there is no skin "${missing}"`;
    }
    if (/style$/i.test(name)) {
      // Several styles may stand in one text, parted by spaces, and each must be known.
      const missing = (value as string).split(' ').find(style => style && !(style in this.styles));
      if (missing) return `there is no text style "${missing}"`;
    }
    return undefined;
  }

  private hasSkin(skin: string) {
    return skin in this.skins || skin in this.pictures || BUILT_IN_SKINS.includes(skin);
  }

  atlas(skin: string) {
    return this.skins[skin]?.atlas;
  }
}
