/*
 * Sets up scenes of the silk road for the workbench, one for each key of `samples`. The scenes
 * that take `gm` first grant levels or items; the others open their dialog on the player as he
 * stands. Event dialogs get a made-up event from `event`, so none has to be met first.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { EventDiceDialog } from './EventDiceDialog';
import { EventSelectDialog } from './EventSelectDialog';
import { EventSendDialog } from './EventSendDialog';
import { EventShopDialog } from './EventShopDialog';
import { ExchangeDialog } from './ExchangeDialog';
import { PriceDialog } from './PriceDialog';
import { SilkRankDialog } from './SilkRankDialog';
import { SilkRewardDialog } from './SilkRewardDialog';
import { SilkRoadAutoDialog } from './SilkRoadAutoDialog';
import { SilkRoadMainView } from './SilkRoadMainView';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadPunchDialog } from './SilkRoadPunchDialog';
import { SilkRoadUtil } from './SilkRoadUtil';
import { rewardRowOf } from './silkRules';

const [SOUP, LANTERN] = [209101, 209103];

/**
 * Coins come before the purchases they pay for, and `send7000` fetches the caravan before any
 * price is asked.
 */
async function load(gm: Gm) {
  await gm('level', 110);
  await gm('item', Item.SILK_ROAD_COIN1, 60_000);
  const { re } = SilkRoadProxy;
  await re.send7000();
  // Pieces are bought one by one, each at the price asked for just before its request.
  for (const itemRefId of [SOUP, SOUP, SOUP, LANTERN, LANTERN, LANTERN, LANTERN])
    await re.send7003({ itemRefId, price: SilkRoadUtil.getPrice(itemRefId), count: 1 });
}

/** As if it waited at the road. */
function event(eventRefId: number) {
  const row = { eventUniqueId: 1, eventRefId, playerLevel: 110, place: 150, time: 0 };
  // The reward text has parts joined by `_`: the first is dropped, the second is the item, the
  // third its count. An event without a reward row for level 110 would throw here.
  const [, itemRefId, count] = rewardRowOf(row)!.reward1.split('_').map(Number) as [number, number, number];
  return { ...row, shopReward: [{ itemRefId, count, lock: false, itemType: 1, attr: [] }] };
}

export const samples: Samples = {
  async beginning(gm) {
    await gm('level', 110);
    return ViewMgr.it.push(SilkRoadMainView);
  },
  async map(gm) {
    await load(gm);
    return ViewMgr.it.push(SilkRoadMainView);
  },
  async beyond() {
    await ViewMgr.it.push(SilkRoadMainView);
    // The mediator is looked up by name, which is why the push is awaited first.
    const { btnMap } = ViewMgr.it.getMediator<SilkRoadMainView>(SilkRoadMainView.NAME)!.ui;
    btnMap.clickHandler?.({ target: btnMap, x: 0, y: 0 });
  },
  exchange: () => ViewMgr.it.push(ExchangeDialog),
  'first-visit': () => ViewMgr.it.push(SilkRoadPunchDialog, 3),
  'level-up': () => ViewMgr.it.push(SilkRewardDialog, 4),
  prices: () => ViewMgr.it.push(PriceDialog, LANTERN),
  rank: () => ViewMgr.it.push(SilkRankDialog),
  fork: () => ViewMgr.it.push(EventSelectDialog, event(1009)),
  shop: () => ViewMgr.it.push(EventShopDialog, event(2002)),
  dice: () => ViewMgr.it.push(EventDiceDialog, event(3004)),
  help: () => ViewMgr.it.push(EventSendDialog, event(4001)),
  async auto() {
    await ViewMgr.it.push(SilkRoadAutoDialog);
    const { btnStart } = ViewMgr.it.getMediator<SilkRoadAutoDialog>(SilkRoadAutoDialog.NAME)!.ui;
    btnStart.clickHandler?.({ target: btnStart, x: 0, y: 0 });
    // Nothing waits for the click itself, so the sample ends three seconds after it.
    await new Promise(resolve => setTimeout(resolve, 3000));
  },
  async travelling(gm) {
    await gm('item', Item.SILK_ROAD_COIN2, 1);
    // Goes to city 4, or to 2 when already in 4, so the goal always differs from the current city.
    await SilkRoadProxy.re.sendTravel(SilkRoadProxy.re.getCurCity() === 4 ? 2 : 4);
    return ViewMgr.it.push(SilkRoadMainView);
  },
};
