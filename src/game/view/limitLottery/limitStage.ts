/*
 * Describes to the shared draw code how a limited wish is sent, played and shown. Activity and
 * pool are read once, so the activity must exist when this is called.
 */
import { CmdCode } from '@gen/net';
import { UserLocalStore } from '@/data/UserLocalStore';
import type { Stage } from '@/game/view/draw/drawOn';
import type { WishScene } from '@/game/view/wishtree/item/WishScene';
import { LimitLotteryProxy } from './LimitLotteryProxy';

/** Wishes for rings. */
export function limitStage(scene: () => WishScene | undefined): Stage {
  const { re } = LimitLotteryProxy;
  const { activityId } = re.activity!;
  const { pool } = re;
  return {
    pool,
    activityId,
    code: CmdCode.LimitLottery,
    send: costType => re.sendLottery(activityId, costType),
    // Without a scene the promise resolves at once and nothing is played.
    play: async drawn => scene()?.play(drawn),
    skipKey: UserLocalStore.LimitLotty_Ani_Skip,
    dialog: async () => (await import('./LimitLotteryDressDetailDialog')).LimitLotteryDressDetailDialog,
  };
}
