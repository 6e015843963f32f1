/** The best choice, as far as somebody sees who misjudges each by up to `blur`. */
export function weigh<Choice>(choices: readonly Choice[], blur: number, worth: (choice: Choice) => number) {
  const weights = choices.map(choice => worth(choice) + Math.random() * blur);
  return choices[weights.indexOf(Math.max(...weights))];
}
