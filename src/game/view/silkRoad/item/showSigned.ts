import type { Label } from '@/qj/engine';

const [GOOD, BAD] = ['#1EA009', '#EE423F'];

/** So many per cent: what was won in green, what was lost in red. */
export function showSigned(label: Label, value: number) {
  label.text = `${value > 0 ? '+' : ''}${value}%`;
  label.color = value > 0 ? GOOD : BAD;
}
