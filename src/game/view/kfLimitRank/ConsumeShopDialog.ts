import type { List, View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { CONSUME_CAUSES, ConsumeRace } from './ConsumeRace';
import type { KfLimitTimeConsumeShopItem } from './item/KfLimitTimeConsumeShopItem';

interface ShopUI extends View {
  list: List<KfLimitTimeConsumeShopItem>;
}

/** The presents of such a race: one for whoever passes by, more for who charges something. It is opened with the activity's id. */
export abstract class ConsumeShopDialog<UI extends ShopUI> extends BaseMediator<UI, string> {
  override listNotificationInterests() {
    return CONSUME_CAUSES;
  }

  override draw() {
    const race = ConsumeRace.of(this.getArgs());
    if (!race) return this.destroy();
    const { list } = this.ui;
    list.renderHandler = (cell, _, ref) => cell.setData(ref, this.getArgs());
    list.array = race.presents.map(({ ref }) => ref);
  }
}
