/** So many characters fit beside one another. */
const ROW = 19;
const PAUSE = /[，。！？；：…—]+[”]?/g;

/** Breaks a text that needs two rows where one takes breath, as near to its middle as possible. */
export function inRows(text: string) {
  if (text.length <= ROW) return text;
  const breaks = [...text.matchAll(PAUSE)]
    .map(({ index, 0: pause }) => index + pause.length)
    .filter(at => at <= ROW && text.length - at <= ROW && at < text.length);
  const middle = text.length / 2;
  const [best] = breaks.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return best ? `${text.slice(0, best)}\n${text.slice(best)}` : text;
}
