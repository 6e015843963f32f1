const TOP_LEVEL = 300;
/** Pets stay small until their keeper has come so far, then they grow with him. */
const SMALL_PETS = 15;
const PETS_GROW_FROM = 100;
const PET_LEVELS = 0.45;

/** Renown is never spent: `targetRenown` counts from the first day. */
export default {
  columns: [
    'level',
    'targetRenown',
    'maxWorkerNum',
    'maxTalentNum',
    'maxTalentLevel',
    'maxVehicleLevel',
    'maxPetLevel',
  ],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => {
    const level = i + 1;
    const workers = 25 + 5 * (i + Math.floor(i ** 2 / 900));
    const renown = Math.round(8 * level ** 2 + level ** 3 / 3);
    const pets = SMALL_PETS + Math.floor(Math.max(level - PETS_GROW_FROM, 0) * PET_LEVELS);
    return [level, renown, workers, Math.min(3 + Math.floor(level / 5), 12), 5 * level, Math.floor(level / 3), pets];
  }),
};
