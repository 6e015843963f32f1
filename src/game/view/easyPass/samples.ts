/*
 * Scenes of the pass for the workbench, each opening a view after any gm commands it needs. The
 * scene for rewards prepares the activity and the items; those without a setup of their own, such
 * as tasks or buy, show whatever state is there and need a running pass.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { EasyPassBuyDialog } from './EasyPassBuyDialog';
import { EasyPassBuyLevelView } from './EasyPassBuyLevelView';
import { EasyPassLevelDialog } from './EasyPassLevelDialog';
import { EasyPassProxy } from './EasyPassProxy';
import { EasyPassView } from './EasyPassView';
import { PASS_EXP } from './easyPassRules';

const page = (tabIndex: number) => ViewMgr.it.push(EasyPassView, { tabIndex });

export const samples: Samples = {
  async rewards(gm) {
    await gm('reach', EasyPassView.fnId);
    await gm('activity', 'pass-garden');
    // Starting from no experience, this makes level 14.
    await gm('item', PASS_EXP, 13_620);
    await gm('item', eCURRENCY_INITIAL_TYPE.EASY_PASS_EXCHANGE, 1240);
    // Levels 1 to 11 are taken one after another, which leaves 12 to 14 waiting on the road.
    for (let level = 1; level < 12; level++) await EasyPassProxy.re.requestTakeLevelReward(level);
    await page(0);
  },
  tasks: () => page(1),
  async exchange(gm) {
    const [refId] = EasyPassProxy.re.config.suitIds;
    for (const piece of ClothingSuitRefMgr.it.getPieces({ refId: refId! })) await gm('item', piece, 1);
    await page(2);
  },
  level: () => ViewMgr.it.push(EasyPassLevelDialog, EasyPassProxy.re.stops[9]!),
  buyLevel: () => ViewMgr.it.push(EasyPassBuyLevelView),
  buy: () => ViewMgr.it.push(EasyPassBuyDialog),
  async bought(gm) {
    // The product id comes from the running pass, so the activity must be set before this.
    await gm('pay', EasyPassProxy.re.config.productId);
    await page(0);
  },
  async boat(gm) {
    await gm('activity', 'pass-boat');
    await page(0);
  },
  async scarf(gm) {
    await gm('activity', 'pass-scarf');
    await page(0);
  },
};
