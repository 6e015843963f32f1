import { CmdCode } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { SilkRoadProxy } from './SilkRoadProxy';

/** The saved list of the events that the player has seen. */
export const SEEN_EVENTS = 'SilkRoadEvent';
const MANY = 6;

export class RPSilkRoadFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const seen = PlayerAppendInfoProxy.re.getJson<number[]>(SEEN_EVENTS, []);
    const isNew = SilkRoadProxy.re.getEvents().some(({ eventUniqueId }) => !seen.includes(eventUniqueId));
    this.toggle(isNew || ItemUtils.getResItemNum(Item.SILK_ROAD_COIN2) >= MANY, this.prePath());
    return true;
  }
}

/** The badge of the silk road: somebody waits on the way, or the camels are well rested. */
class Ctrl extends RPBaseCtrl {
  protected readonly fn = new RPSilkRoadFn(this, eOpenRefId.SilkRoad);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PlayerAppendInfoSave,
    CmdCode.SilkRoadInfo,
    CmdCode.SilkRoadTravel,
    CmdCode.SilkRoadDealEvent,
    CmdCode.SilkRoadAuto,
  ];

  override async init() {
    if (!this.isUse(this.fnId)) return;
    await SilkRoadProxy.re.send7000();
    this.throttle();
  }
}

export const SilkRoadCtrl = new Ctrl();
