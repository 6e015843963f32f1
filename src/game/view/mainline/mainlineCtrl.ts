import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { isWalked, StepEvent } from '@/data/ref/mainlineRoad';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { MainlineProxy } from './MainlineProxy';

function isWanted() {
  const { eventType, place } = MainlineProxy.re;
  // Somebody who was too strong yesterday is no news.
  const isNews = eventType !== 0 && eventType !== StepEvent.boss;
  return isNews || !isWalked(place);
}

/** The badge of the mainline: something is to be told, or waits for an answer. */
export const mainlineCtrl = new RPBadge(
  eOpenRefId.main,
  [
    CmdCode.MainGetCurrentStage,
    CmdCode.MainForward,
    CmdCode.MainOptSelect,
    CmdCode.MainTalentSelect,
    CmdCode.MainClothingBattle,
  ],
  isWanted,
);
