import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';

const { dailyType, achievementType } = net.CmdTaskType;

export type PointKind = typeof dailyType | typeof achievementType;

/** The item that counts the points of a kind of task. */
export const pointsOf = (type: PointKind) =>
  type === dailyType ? eCURRENCY_INITIAL_TYPE.DAILY_POINT : eCURRENCY_INITIAL_TYPE.ACHIEVEMENT_POINT;
