import { net } from '@gen/net';

// How long the moments of a replay take at speed 1, in milliseconds.

export const ENTRANCE = 1200;
const BLOW = 850;
/** Several blows of one entry start so far apart. */
export const BETWEEN_BLOWS = 120;
const SKILL = 1450;
export const FINISH = 1000;

export function timeOf({ reportType, atkInfo }: net.BattleReportInfo) {
  return reportType === net.ReportType.effect ? SKILL : BLOW + BETWEEN_BLOWS * Math.max(atkInfo.length - 1, 0);
}

/** A battle begins so that everybody is seen, and hurries towards its end: each entry is quicker than the one before. */
const QUICKER = 0.1;
const QUICKEST = 2;

export const tempoOf = (entries: number) => Math.min(1 + entries * QUICKER, QUICKEST);

/** The whole replay. */
export const lengthOf = ({ reportInfo }: net.CmdBattleResultInfo) =>
  reportInfo.reduce((sum, entry, i) => sum + timeOf(entry) / tempoOf(i), ENTRANCE + FINISH);
