/*
 * Draws one feast as a card with its host, guests, remaining gifts and time, and opens the feast
 * from either button. setData() fills the card, and drawButtons() picks the button and the
 * background. The time label's callback runs drawButtons() again, so the card follows when the
 * feast ends while it is on screen.
 */
import { ObservatoryBuildingItemUI } from '@gen/ui/observatory/ObservatoryBuildingItemUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ObservatoryFeastVO } from '../ObservatoryFeastVO';
import { ObservatoryProxy } from '../ObservatoryProxy';

/** A feast that somebody gives: there is a present, or company. */
export class ObservatoryBuildingItem extends ObservatoryBuildingItemUI {
  setData(feast: ObservatoryFeastVO) {
    const { activityId, playerDesc, giftCount, wordsRefId } = feast;
    const refs = ObservatoryProxy.re.getRefMgr(activityId);
    this.viewHead.setData(playerDesc.playerPersonality, playerDesc.vipLevel);
    this.lbFeast.text = refs.getRef('observatoryFeastRef', wordsRefId)!.name;
    this.lbHost.text = `${playerDesc.nickname}请客`;
    this.lbGuests.text = `来客 ${giftCount}`;
    // Held at 0 from below: with 10 presents and a count of 12 it reads 0, not -2.
    this.lbGifts.text = `礼物还剩 ${Math.max(refs.getConfigRef().giftCount - giftCount, 0)}`;
    this.drawButtons(feast);
    this.lbTime.setData(feast.getEndTime(), '{0}', () => {
      this.lbTime.text = Language.p181;
      this.drawButtons(feast);
    });
    for (const button of [this.btnJoin1, this.btnJoin2]) {
      button.onClick(({ target }) => {
        BeMgr.it.bindView('ObservatoryFeast', BeTransVO.create(target));
        AppFacade.it.sendNotification(NotifyName.ObservatoryFeastOpen, feast);
      });
    }
  }

  private drawButtons(feast: ObservatoryFeastVO) {
    // At most one button shows: while the feast is open canReward decides which, and afterwards
    // neither does.
    const isOpen = feast.isOpening();
    this.btnJoin1.visible = isOpen && feast.canReward;
    this.btnJoin2.visible = isOpen && !feast.canReward;
    this.imgCard.skin = !isOpen ? 'card-off' : feast.canReward ? 'card-hot' : 'card';
  }
}
