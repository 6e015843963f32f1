/** Wheels, body, frame, axle. */
export const PART_ICONS = ['icon/wheel', 'icon/door', 'icon/ladder', 'icon/gear'];
