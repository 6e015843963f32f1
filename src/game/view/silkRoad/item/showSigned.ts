import type { Label } from '@/qj/engine';

const [GOOD, BAD] = ['#1EA009', '#EE423F'];

/** What was won in green, what was lost in red. */
export function showSigned(label: Label, value: number, unit = '') {
  label.text = `${value > 0 ? '+' : ''}${value}${unit}`;
  label.color = value > 0 ? GOOD : BAD;
}
