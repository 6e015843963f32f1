import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { FuncForeshowProxy } from './FuncForeshowProxy';

/** A function that the player was waiting for has opened. */
export const funcForeshowCtrl = new RPBadge(
  eOpenRefId.foreshow,
  [CmdCode.FuncOpenBc, CmdCode.PlayerAppendInfoSave],
  () => FuncForeshowProxy.re.news.length > 0,
);
