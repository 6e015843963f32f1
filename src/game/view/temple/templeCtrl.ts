import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { TempleProxy } from './TempleProxy';

/** The spirits have something for who says good day. */
export const templeCtrl = new RPBadge(
  eOpenRefId.Temple,
  [CmdCode.TempleInfo, CmdCode.TempleGreet],
  () => TempleProxy.re.isWaiting,
);
