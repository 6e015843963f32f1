/** How text looks. Sizes are design pixels. */
export interface TextFormat {
  font: string;
  size: number;
  color: string;
  /** Width of the outline, centred on the edge of the glyphs and drawn beneath them. */
  stroke: number;
  strokeColor: string;
  lineHeight: number;
  /** Two characters that are the whole text stand a little apart, as on buttons. */
  spacesPairs?: boolean;
}

/** A face comes in parts, the characters that are rarely needed last. */
export const familiesOf = (font: string) => `${font}, ${font}-game, ${font}-full, sans-serif`;

const PLAIN: TextFormat = { font: 'hky', size: 24, color: '#5A3220', stroke: 0, strokeColor: '#FFFFFF', lineHeight: 0 };

/** The named looks of texts. A style that bears the name of a button's skin adds what that button's colour asks for. */
export class TextStyles {
  private static styles = new Map<string, Partial<TextFormat>>();

  static register(styles: Record<string, Partial<TextFormat>>) {
    for (const [name, style] of Object.entries(styles)) TextStyles.styles.set(name, style);
  }

  static get(...names: string[]): TextFormat {
    return Object.assign({}, PLAIN, ...names.map(name => TextStyles.styles.get(name)));
  }

  static has(name: string) {
    return TextStyles.styles.has(name);
  }
}
