/** Of the first three places. */
export const MEDALS = ['icon/1st-place-medal', 'icon/2nd-place-medal', 'icon/3rd-place-medal'];
