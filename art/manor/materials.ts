export interface Material {
  body: string;
  top: string;
  accent: string;
}

/** Of the suits, in their order: bamboo, blue and white, sandalwood, gilded, scholar's wood, fairground. */
export const MATERIALS: Material[] = [
  { body: '#C2C86E', top: '#E9EDB4', accent: '#6FA84A' },
  { body: '#E6EEF7', top: '#FFFFFF', accent: '#4A86C8' },
  { body: '#9A5648', top: '#D79C78', accent: '#9A68C4' },
  { body: '#CF4A40', top: '#FFE9B0', accent: '#F2B430' },
  { body: '#B9784A', top: '#F3D9AE', accent: '#7A4A2E' },
  { body: '#F7794F', top: '#FFE3B8', accent: '#FFB92E' },
];
