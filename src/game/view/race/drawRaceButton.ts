import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { celebrate } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RaceProxy } from './RaceProxy';
import type { RaceVO } from './RaceVO';

/** How a button looks once a race is over, by what the player's places have brought. */
export function placeLook(rewards: { isTaken: boolean }[]) {
  if (rewards.some(({ isTaken }) => !isTaken)) return { skin: 'btn-green', label: Language.p200 };
  return { skin: 'btn-grey', label: rewards.length ? '已领取' : Language.p174 };
}

/** The way to more points while a race runs; afterwards the button that claims what the places have brought. */
export function drawRaceButton(button: Button, race: RaceVO) {
  const { info, isGoing, placeRewards, ref } = race;
  const isClaimable = placeRewards.some(({ isTaken }) => !isTaken);
  Object.assign(button, isGoing ? { skin: 'btn-yellow', label: ref.action } : placeLook(placeRewards));
  RPMgr.setIcon(isClaimable, button);
  button.onClick(event => {
    if (isGoing) GetWayMgr.it.pushMediatorOfIdWithoutArgs(ref.way, event);
    else if (isClaimable) takePlaces(info.activityId, event);
    else UIHelper.showTips(button.label);
  });
}

/** Claims all that the player's places have brought. */
export async function takePlaces(activityId: string, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.RaceTakePlaces);
  celebrate((await RaceProxy.re.sendTakePlaces(activityId)).reward);
}
