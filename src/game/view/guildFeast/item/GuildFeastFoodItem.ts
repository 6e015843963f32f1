/*
 * Draws a dish with its card, picture, name and a line on its state. The state comes from
 * stateOfFood, while the feast's phase picks the wording, so the feast must be loaded before
 * setData runs.
 */
import { net } from '@gen/net';
import type { GuildFeastFoodRef } from '@gen/refs';
import { GuildFeastFoodItemUI } from '@gen/ui/guildFeast/GuildFeastFoodItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FOOD_TEXTS, FoodState, stateOfFood } from '../foodState';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { servedAt } from '../guildFeastRules';

const { Guild_Feast_Task, Guild_Feast_End } = net.CmdGuildFeastStatus;

/** A dish of the menu. */
export class GuildFeastFoodItem extends GuildFeastFoodItemUI {
  setData(food: GuildFeastFoodRef) {
    const { startTime, heat, status } = GuildFeastProxy.re.getGuildFeastVO()!.info;
    const state = stateOfFood(food);
    this.imgCard.skin = state === FoodState.ready ? 'card-hot' : state === FoodState.waiting ? 'card' : 'card-off';
    this.imgFood.skin = PathUtil.getItem(food.icon);
    this.lbName.text = food.name;
    // While food can still be brought, it tells how much is lacking: a dish that needs 50 with 35
    // in the kitchen lacks 15. Later phases fall through to the fixed text. The comparison relies
    // on the order of the statuses.
    if (state === FoodState.missing && status <= Guild_Feast_Task) this.lbState.text = `还差${food.heat - heat}份`;
    else if (state === FoodState.waiting && status === Guild_Feast_End) this.lbState.text = '已经撤桌';
    else if (state === FoodState.waiting)
      this.lbState.text = TimerUtils.timeFormat(servedAt(startTime, food), 'hh:mm上桌');
    else this.lbState.text = FOOD_TEXTS[state];
  }
}
