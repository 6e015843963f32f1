/**
 * Wraps a text in a font tag, inserting text and color unchanged.
 */
export class HtmlUtil {
  static color(text: string | number, color: string) {
    return `<font color="${color}">${text}</font>`;
  }
}
