const EVENING = 18;
const MORNING = 5;

/** By the player's own clock. */
export function isEvening() {
  const hour = new Date().getHours();
  return hour >= EVENING || hour < MORNING;
}
