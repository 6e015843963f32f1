const MET = '#1EA009';
const UNMET = '#EE423F';

/** The colour of a figure that has to be high enough. */
export const judge = (isMet: boolean) => (isMet ? MET : UNMET);
