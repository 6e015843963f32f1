/*
 * Creates named loggers, each with its own starting level, and offers switches that change levels
 * while the game runs. Levels are set without being persisted, so a new start begins with those
 * given here.
 */
import log from 'loglevel';

function logger(name: string, level: 'trace' | 'warn' | 'error') {
  const made = log.getLogger(name);
  made.setLevel(level, false);
  return made;
}

export const SysLog = logger('sys', 'trace');
export const NetLog = logger('net', 'trace');
export const KeLog = logger('ke', 'trace');
export const LwLog = logger('lw', 'trace');
/** Clicks, and what they cause. */
export const BeLog = logger('be', 'error');
/** Resources. */
export const AssetsLog = logger('assets', 'warn');
export const LoginLog = logger('LoginLog', 'trace');
/** Faults of the config tables, traces of the game's rules. */
export const bbLog = logger('bbLog', 'error');
/** Red points. */
export const rpLog = logger('rpLog', 'warn');

export enum LOG_MGR_TYPE {
  SYS = 1,
  NET,
  KE,
  LW,
  BE,
  ASSETS,
}

/**
 * LoginLog, bbLog and rpLog are left out, so enableOneLog doesn't touch them.
 */
const AREAS = {
  [LOG_MGR_TYPE.SYS]: SysLog,
  [LOG_MGR_TYPE.NET]: NetLog,
  [LOG_MGR_TYPE.KE]: KeLog,
  [LOG_MGR_TYPE.LW]: LwLog,
  [LOG_MGR_TYPE.BE]: BeLog,
  [LOG_MGR_TYPE.ASSETS]: AssetsLog,
};

export class LogMgr {
  /** Silences all areas but one. */
  static enableOneLog(type: LOG_MGR_TYPE) {
    // Silencing comes first, as the chosen area is among these too; the other way round it would
    // end up silent.
    for (const area of Object.values(AREAS)) area.setLevel('silent', false);
    AREAS[type]?.enableAll(false);
  }

  /**
   * Lowers two levels for local runs; a later call with false doesn't raise them again.
   */
  static updateLocalLevel(local = false) {
    if (!local) return;
    AssetsLog.setLevel('debug', false);
    rpLog.setLevel('debug', false);
  }

  static throwErr(message: string): never {
    throw new Error(message);
  }
}
