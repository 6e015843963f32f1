/** What can be done with what pranks leave behind: `CmdHomeOperateReqMsg.operate`. */
export enum HomeOperation {
  prank = 1,
  help,
}

export const LIKES_A_DAY = 3;
export const PRANKS_A_DAY = 3;
export const HELPS_A_DAY = 5;
/** So much time passes between two pranks of one player. */
export const PRANK_REST_MS = 60_000;
/** What one home bears. */
export const BE_LIKED_A_DAY = 200;
export const BE_PRANKED_A_DAY = 5;
export const GARBAGE_AT_MOST = 3;

/** What a host tells his guests. */
export const CONTENT_LENGTH = 40;

/** So many pets play in the garden. */
export const PETS_OUT = 2;

const BONUS = 0.05;

/** What a home of some level makes of a harvest. */
export const harvestRatio = (level: number) => 1 + BONUS * (level - 1);
