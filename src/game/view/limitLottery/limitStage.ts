import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Stage } from '@/game/view/draw/drawOn';
import { timesOf } from '@/game/view/draw/drawRules';
import type { WishScene } from '@/game/view/wishtree/item/WishScene';
import { StringUtil } from '@/qj/util/StringUtil';
import { LimitLotteryProxy } from './LimitLotteryProxy';

/** Wishes for rings; missing ones are bought with diamonds, which the player is asked about. */
export function limitStage(scene: () => WishScene | undefined): Stage {
  const { re } = LimitLotteryProxy;
  const { activityId } = re.activity!;
  const { pool } = re;
  return {
    pool,
    activityId,
    code: CmdCode.LimitLottery,
    send: costType => re.sendLottery(activityId, costType),
    play: async drawn => scene()?.play(drawn),
    skipKey: UserLocalStore.LimitLotty_Ani_Skip,
    ask(cost, confirm, costType) {
      const bought = cost.find(({ itemRefId }) => itemRefId !== pool.ticket);
      if (!bought) return confirm();
      const question = StringUtil.format(Language.xf66, timesOf(costType));
      UIHelper.showBuyPackConfirmView(question, `${bought.itemType}_${bought.itemRefId}_${bought.count}`, confirm);
    },
    dialog: async () => (await import('./LimitLotteryDressDetailDialog')).LimitLotteryDressDetailDialog,
  };
}
