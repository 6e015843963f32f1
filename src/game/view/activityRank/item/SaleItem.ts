import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import type { NamedGoods } from '../contestRules';
import { pageOffer } from '../pageOffer';
import { GoodsRow } from './GoodsRow';

/** Something of which there is little, and some of it only from a VIP level on. */
export class SaleItem extends GoodsRow {
  setData(row: NamedGoods) {
    const mark = row.vip ? StringUtil.format(Language.hx11, row.vip) : '';
    this.draw(pageOffer(net.CmdActivityRankPage.ActivityRankSale, row), mark, '可购买次数:');
  }
}
