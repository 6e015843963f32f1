type Place = [x: number, y: number, size: number, rotation: number];

const HIGH = 4;
const TILT = Math.PI / 60;
const ALONE: Place = [375, 520, 1.46, 0];
const LEADS: Place[] = [
  [229, 270, 1, -TILT],
  [521, 273, 1, TILT],
];
const SMALL = 0.613;
const [ACROSS, DOWN] = [178, 246];

/** A row of small cards in the middle of the screen. */
const row = (count: number, y: number) =>
  Array.from({ length: count }, (_, i): Place => [375 + (i - (count - 1) / 2) * ACROSS, y, SMALL, 0]);

/** Where cards lie, by their grades: middles on a table of 750 x 1110. Two lead when there is a high one among them. */
export function cardPlaces(orders: number[]) {
  if (orders.length === 1) return [ALONE];
  if (!orders.some(order => order >= HIGH)) return [...row(3, 330), ...row(4, 330 + DOWN), ...row(3, 330 + 2 * DOWN)];
  const best = orders.map((_, i) => i).sort((a, b) => orders[b]! - orders[a]! || a - b);
  const leads = best.slice(0, LEADS.length).sort((a, b) => a - b);
  const others = [...row(4, 616), ...row(4, 616 + DOWN)];
  return orders.map((_, i) => (leads.includes(i) ? LEADS[leads.indexOf(i)]! : others.shift()!));
}
