/*
 * Builds the image paths of the bargain screens. People with an id below 1000 come from the
 * soulmate folder, 1000 and above from the talent folder.
 */
import type { BargainStageRef } from '@gen/refs';

const SOULMATES = 1000;
const folderOf = (id: number) => (id < SOULMATES ? 'ui/soulmate' : 'ui/talent');

/** From head to toe. */
export const figureOf = (id: number) => `${folderOf(id)}/large/${id}.png`;
export const headOf = (id: number) => `${folderOf(id)}/head/${id}.png`;
export const studioOf = ({ bg2 }: BargainStageRef) => `ui/bargain/${bg2}.png`;
export const gradeIcon = (letter: string) => `ui/guildNoctivagant/commerce_${letter}.png`;
