/** The council hall: experience is never spent. `ratio` raises the income of all shops, in ten-thousandths. */
export default {
  columns: ['level', 'exp', 'ratio'],
  rows: Array.from({ length: 50 }, (_, i) => [i + 1, 20 * i + 10 * i * i, 100 * i]),
};
