/*
 * Draws one sentence of the main list in one of three states: whole, incomplete with exchanges
 * left, or used up. The state sets the card, the label and what the button does; the exchange and
 * the search themselves are callbacks handed in by the caller. A bell, shown only for a whole
 * sentence, switches its reminder on or off through the proxy.
 */
import { CmdCode } from '@gen/net';
import { CollectWordMainItemUI } from '@gen/ui/collectWord/item/CollectWordMainItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { CollectWordProxy } from '../CollectWordProxy';
import type { ExchangeRef } from '../CollectWordRefMgr';

/**
 * Up to this many words keep the wide gap of 12; from the sixth on the gap shrinks to 4 so that
 * the row takes less room.
 */
const FEW = 5;

interface Sentence {
  activityId: string;
  row: ExchangeRef;
  exchange: (event: ClickEvent) => void;
  /** Looks for what is missing. */
  search: (event: ClickEvent) => void;
}

/** A sentence, what it brings, and what the player still lacks. */
export class CollectWordMainItem extends CollectWordMainItemUI {
  setData({ activityId, row, exchange, search }: Sentence) {
    const { re } = CollectWordProxy;
    const left = re.getLeft(activityId, row);
    const isWhole = re.canExchange(activityId, row);
    const isSilent = !!re.getCollectWordVO(activityId)?.getExchangeInfo(row.refId)?.notTips;
    const words = ItemUtils.design2itemList(row.cost);
    // Being whole is tested first, here and for the button. A sentence that is not whole with 2
    // exchanges left gets "card", with 0 left "card-off".
    this.imgCard.skin = isWhole ? 'card-hot' : left > 0 ? 'card' : 'card-off';
    this.item.setData(ItemUtils.design2itemList(row.reward)[0]!);
    this.listWord.spaceX = words.length > FEW ? 4 : 12;
    this.listWord.array = words;
    this.listWord.onSelect = index => ItemUtils.showCommonItemDetail(words[index]!);
    this.lbLeft.text = left > 0 ? `剩 ${left}次` : StringUtil.format(Language.l80, 0);
    this.lbLeft.color = left > 0 ? '#1EA009' : '#B08A68';
    this.btnGo.skin = isWhole ? 'btn-green' : left > 0 ? 'btn-white' : 'btn-grey';
    this.btnGo.label = isWhole ? '兑换' : left > 0 ? '找字' : '已换完';
    // The handler keeps the state from the time of drawing, so setData must run again after the
    // words or the exchanges left have changed.
    this.btnGo.onClick(event => {
      if (isWhole) exchange(event);
      else if (left > 0) search(event);
      else UIHelper.showTips('这一句换完啦，看看别的吧');
    });
    // Follows the same rule as the exchange badge of the activity: whole and not silenced.
    RPMgr.setIcon(isWhole && !isSilent, this.btnGo);
    this.btnTips.visible = isWhole;
    this.btnTips.skin = isSilent ? 'icon/bell-with-slash' : 'icon/bell';
    this.btnTips.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.CollectWordTips);
      await re.sendCollectWordTips(activityId, row.refId, !isSilent);
      // isSilent still holds the value from before the request, so the texts are the reverse of
      // it: a sentence that was silent has just got its reminder back.
      UIHelper.showTips(isSilent ? '凑齐了会提醒你' : '这一句不再提醒');
    });
  }
}
