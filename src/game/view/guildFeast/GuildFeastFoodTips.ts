/*
 * Describes one dish, handed over as the dialog's argument: when it is served, how much heat it
 * needs and what it gives. Everything is filled in once, without a look at the feast's state.
 */
import type { GuildFeastFoodRef } from '@gen/refs';
import { GuildFeastFoodTipsUI } from '@gen/ui/guildFeast/GuildFeastFoodTipsUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What a dish is worth, and when it comes. */
export class GuildFeastFoodTips extends BaseMediator<GuildFeastFoodTipsUI, GuildFeastFoodRef> {
  static readonly NAME = 'GuildFeastFoodTips';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastFoodTipsUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name, icon, heat, minute, reward } = this.getArgs();
    this.setTitle(name);
    ui.imgFood.skin = PathUtil.getItem(icon);
    // A minute of 0 means served from the start, and a heat of 0 leaves out the second half of the
    // text.
    const served = minute ? `开席${minute}分钟后上桌` : '一开席就上桌';
    ui.lbState.text = heat ? `${served}，要${heat}份食材` : served;
    const items = ItemUtils.design2itemList(reward);
    ui.listReward.array = items;
    // Three items make 3 * 140 - 12 = 408.
    ui.listReward.width = items.length * 140 - 12;
  }
}
