/*
 * Puts a price from the constants before the player and acts only when he agrees and can pay.
 * restTalent uses this to restore a tired talent: it builds the question and hands over the
 * request to be sent.
 */
import { Language } from '@/data/Language';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SuperFactoryProxy } from './SuperFactoryProxy';

/** Asks before it pays a price of the constants. */
export function askToPay(constant: string, text: (price: string) => string, then: () => unknown) {
  // Only the first item of the constant is named and checked, so a price of several items would
  // not work here.
  const [price] = ItemUtils.design2itemList(GameUtil.getConstantRefValue(constant));
  UIHelper.showConfirmView(text(`${price!.count}${price!.itemName}`), () => {
    if (ItemUtils.checkAndShowConsumeEnough([price!])) then();
  });
}

/** Somebody who is tired gets his strength back at once. */
export function restTalent(talentRefId: number) {
  const { re } = SuperFactoryProxy;
  const { name } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
  // Only a real 0 stops here; while the number is unknown the question is still asked, without the
  // cups that are left.
  if (re.restsLeft === 0) return UIHelper.showTips('今天的提神茶喝完了，明天再来');
  const left = TimerUtils.countDown((re.getPlunderCount(talentRefId)?.recoverTime ?? 0) - TimerUtils.serverTime);
  const cupsLeft = re.restsLeft ? `今天还有${re.restsLeft}碗` : '';
  askToPay(
    'plunderCountCost',
    price => `${name}累了，再歇${left}就好。花${price}喝碗提神茶，${Language.p732}？${cupsLeft}`,
    () => re.sendPlunderBuyCount(talentRefId),
  );
}
