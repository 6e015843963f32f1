import { CmdCode, net } from '@gen/net';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';

/** Badges that only the server can know of, by their kind. */
const state = { redPoints: {} as Partial<Record<net.CmdRedPointType, net.ICmdRedPointInfo>> };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Switches a badge; `extInfo` tells of single entries within its kind. */
export function showRedPoint(player: Player, redPoint: net.ICmdRedPointInfo) {
  player.redPoints[redPoint.type] = redPoint;
  player.push(CmdCode.RedPointBc, { redPoints: [redPoint] });
}

export const redPoint = feature(FOR_ALL, state, {
  RedPointList: player => ({ redPoints: Object.values(player.redPoints) }),

  RedPointListByType: (player, { types }) => ({
    redPoints: types.map(type => player.redPoints[type] ?? new net.CmdRedPointInfo({ type, show: false })),
  }),
});
