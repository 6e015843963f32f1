/*
 * Opens gifts of choice: extParams is the index, from 0, into the rewards parted by '#', granted
 * count times.
 */
import { eUSE_TYPE } from '@/data/constants';
import { timesCell } from '../items';
import { ResultCode, refuse } from '../refuse';
import { onUse } from './item';

onUse(eUSE_TYPE.choice, (player, { reward }, count, extParams) => {
  // Number would turn empty text into 0 and so pick the first reward; NaN finds none and is
  // refused.
  const choice = reward.split('#')[Number(extParams || Number.NaN)] ?? refuse(ResultCode.badRequest);
  return player.grant(timesCell(choice, count));
});
