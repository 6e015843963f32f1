import { net } from '@gen/net';

// How long the moments of a replay take at speed 1, in milliseconds.

export const ENTRANCE = 1200;
export const BLOW = 900;
/** Several blows of one entry start so far apart. */
export const BETWEEN_BLOWS = 120;
export const SKILL = 1600;
export const FINISH = 1000;

export function timeOf({ reportType, atkInfo }: net.BattleReportInfo) {
  return reportType === net.ReportType.effect ? SKILL : BLOW + BETWEEN_BLOWS * Math.max(atkInfo.length - 1, 0);
}

/** The whole replay. */
export const lengthOf = ({ reportInfo }: net.CmdBattleResultInfo) =>
  reportInfo.reduce((sum, entry) => sum + timeOf(entry), ENTRANCE + FINISH);
