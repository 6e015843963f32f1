/** So long an ad of the city lasts, and has to be watched. */
export const AD_SECONDS = 8;
