/** What decorates a hem, a shoe or a parting. */
export const TRIMS = ['none', 'lace', 'frill', 'band', 'gold', 'flowers'] as const;
export type Trim = (typeof TRIMS)[number];
