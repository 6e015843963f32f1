import type { BargainEffectRef } from '@gen/refs';

/** Whether an effect helps is seen before it is read. */
export const effectColor = ({ value }: BargainEffectRef) => (value > 0 ? '#2E8B45' : '#D04A2F');
