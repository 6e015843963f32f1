/*
 * Fills a row with a product on offer and its owner; the owner's friendship decides both the text
 * and the colour of the bonus line, which names a percentage for friends alone.
 */
import type { net } from '@gen/net';
import { CombineItemUI } from '@gen/ui/investment/item/CombineItemUI';
import { baseOf } from '../InvestmentInfoVO';
import { friendBonus } from './InvestmenFriendItem';
import { writeName } from './InvestmentItem';

/** A product that somebody offers for a listing together. */
export class CombineItem extends CombineItemUI {
  setData({ baseInfo, nickname, friend, playerPersonality }: net.CmdInvestmentWorldInfo) {
    const base = baseOf(baseInfo);
    this.viewItem.setData(base);
    writeName(this.lbName, base);
    this.viewHead.setData(playerPersonality);
    this.lbOwner.text = nickname;
    this.lbBuff.text = friend ? friendBonus() : '多个人，多份运气';
    this.lbBuff.color = friend ? '#1EA009' : '#94674A';
  }
}
