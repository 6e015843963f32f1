type Mark = readonly [at: number, value: number];

/** Whole numbers of two digits, or of more, that grow by an even factor from each of these marks to the next. */
export const curve =
  (marks: readonly Mark[], digits = 2) =>
  (at: number) => {
    const next = Math.max(
      marks.findIndex(([mark]) => mark >= at),
      1,
    );
    const [[from, low], [to, high]] = [marks[next - 1]!, marks[next]!];
    const value = low * (high / low) ** (Math.log(at / from) / Math.log(to / from));
    const step = 10 ** Math.max(Math.floor(Math.log10(value)) - digits + 1, 0);
    return Math.round(value / step) * step;
  };
