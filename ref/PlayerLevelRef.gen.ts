const TOP_LEVEL = 300;

/** Renown is never spent: `targetRenown` counts from the first day. */
export default {
  columns: ['level', 'targetRenown', 'maxWorkerNum', 'maxTalentNum', 'maxTalentLevel', 'maxVehicleLevel'],
  rows: Array.from({ length: TOP_LEVEL }, (_, i) => {
    const level = i + 1;
    const workers = 25 + 5 * (i + Math.floor(i ** 2 / 900));
    const renown = Math.round(8 * level ** 2 + level ** 3 / 3);
    return [level, renown, workers, Math.min(3 + Math.floor(level / 5), 12), 5 * level, Math.floor(level / 3)];
  }),
};
