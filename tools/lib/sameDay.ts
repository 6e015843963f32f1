/** A Wednesday at noon, China's time. On a Monday morning, say, the pier is shut, and each season has other activities. */
const BEGIN = Date.UTC(2026, 11, 30, 4);

/** The clock of a new city where it is always that day first: what a test meets there depends on no calendar. */
export function sameDay() {
  const ahead = BEGIN - Date.now();
  return () => Date.now() + ahead;
}
