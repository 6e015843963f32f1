/*
 * Shows a dish above its owner in the scene and eats it on a tap. It is told its dish by flush and
 * redraws on changes of the feast, after eating and once a second. All of these end in the same
 * draw, which takes the state afresh from stateOfFood and keeps nothing of its own.
 */
import { CmdCode } from '@gen/net';
import type { GuildFeastFoodRef } from '@gen/refs';
import { GuildFeastFoodBubbleUI } from '@gen/ui/guildFeast/scene/GuildFeastFoodBubbleUI';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Box } from '@/qj/engine';
import { SMediator } from '@/qj/window/SMediator';
import { FOOD_TEXTS, FoodState, stateOfFood, tasteFood } from '../foodState';
import { GuildFeastProxy } from '../GuildFeastProxy';

const SECOND = 1000;
/** What is still in the kitchen is a surprise. */
const PLATES = {
  [FoodState.missing]: 'guildFeast/plate',
  [FoodState.waiting]: 'guildFeast/plate-covered',
  [FoodState.ready]: 'guildFeast/plate-ready',
  [FoodState.eaten]: 'guildFeast/plate',
};

/** The dish on a table: a tap eats it once it is there. */
export class GuildFeastFoodBubble extends SMediator<Box> {
  static readonly NAME = 'GuildFeastFoodBubble';

  private ui!: GuildFeastFoodBubbleUI;
  private food?: GuildFeastFoodRef;

  override listNotificationInterests() {
    return [CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastEat];
  }

  override handleNotification() {
    this.draw();
  }

  override onRegister() {
    this.ui = this.owner.addChild(new GuildFeastFoodBubbleUI());
    // A tap before flush has named a dish does nothing.
    UIHelper.bindClick(this.owner, () => this.food && tasteFood(this.food));
    // A dish becomes ready by the clock, without a message, so it has to be looked at again and
    // again.
    this.owner.timer.loop(SECOND, this.draw);
  }

  override flush(food: GuildFeastFoodRef) {
    this.food = food;
    this.ui.imgFood.skin = PathUtil.getItem(food.icon);
    this.draw();
  }

  /**
   * An arrow function, so that this stays bound when the timer calls it.
   */
  private readonly draw = () => {
    // The timer can fire before a dish is set or the player's record has come; the bubble then
    // stays as it is.
    if (!this.food || !GuildFeastProxy.re.getPlayerInfo()) return;
    const { imgBase, imgDone, imgFood, lbState } = this.ui;
    const state = stateOfFood(this.food);
    imgBase.skin = PLATES[state];
    // The picture is hidden while the dish is missing or waiting, and only the plate shows.
    imgFood.visible = state === FoodState.ready || state === FoodState.eaten;
    imgDone.visible = state === FoodState.eaten;
    lbState.text = state === FoodState.ready ? FOOD_TEXTS[state] : '';
  };
}
