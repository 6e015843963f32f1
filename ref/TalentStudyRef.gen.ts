/**
 * Builds the rows for study levels 0 to 40, each with its lessons, chance, cost and effect.
 */
const CHAPTERS = 4;
const LEVELS = 10;

/** A level of study takes `steps` lessons, each of which succeeds in `rate` of 100 cases. */
export default {
  columns: ['studyLevel', 'chapter', 'talentLevel', 'steps', 'rate', 'cost', 'effect'],
  rows: Array.from({ length: CHAPTERS * LEVELS + 1 }, (_, level) => {
    // Level 40 would open a fifth chapter, 40 / 10 = 4, so it is held in the last, 3.
    const chapter = Math.min(Math.floor(level / LEVELS), CHAPTERS - 1);
    const flat = 80 * level + 40 * level ** 2;
    const ratio = 200 * level;
    const amounts = [flat, flat * 0.08, flat * 0.12, flat * 0.8, flat * 1.2];
    const effect = amounts.map((amount, i) => `${i + 1}:${Math.round(amount)}:${ratio}`).join(',');
    return [
      level,
      chapter,
      20 + 20 * level,
      5,
      Math.max(90 - 2 * level, 30),
      `1_100006_${20 + 10 * level + level ** 2}`,
      level ? effect : '',
    ];
  }),
};
