/**
 * What a level takes in all, how many find room in the guild, in its offices and at the construction site, and how far
 * its skills can go.
 */
const EXPERIENCE = [0, 600, 1800, 3800, 7000, 12_000, 19_000, 29_000, 43_000, 62_000];

export default {
  columns: ['refId', 'exp', 'peopleLimit', 'viceLimit', 'eliteLimit', 'dailyGuildPeopleLimit', 'skillLimit'],
  rows: EXPERIENCE.map((exp, i) => {
    const people = 20 + 3 * i;
    return [i + 1, exp, people, 1 + Math.floor((i + 1) / 5), 3 + Math.floor(i / 2), 15 + 3 * i, 3 * (i + 1)];
  }),
};
