import { ItemBox } from '@/game/view/item/item/ItemBox';

/** A part of what the player gets for agreeing to messages. */
export class WelfareWeiXinPushRewardItem extends ItemBox {}
