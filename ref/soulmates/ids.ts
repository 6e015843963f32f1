/** Scenes of a soulmate, in the dialogue tables; his letters are called by the same numbers. */
const groupId = (soulmate: number, from: number) => (number: number) => 200_000 + soulmate * 1000 + from + number;

export const meetingId = (soulmate: number) => groupId(soulmate, 0);
export const plotId = (soulmate: number) => groupId(soulmate, 20);
export const letterId = (soulmate: number) => groupId(soulmate, 40);
export const epilogueId = (soulmate: number) => groupId(soulmate, 60);

/** Clothes are items, too. */
export const clothingId = (soulmate: number, number: number) => 410_000 + soulmate * 100 + number;
/** What comes in place of one that he has already. */
export const SECOND_CLOTHING = '1_100002_600';
