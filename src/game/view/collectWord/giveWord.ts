/*
 * Puts the confirmation in front of every gift of a word, whether it answers a request or is the
 * player's own idea. The dialog shows the word, the receiver and the count held; only its confirm
 * callback sends the gift through the proxy. The reply then decides the closing tip: the
 * receiver's thanks under his name, or a general text when there are none.
 */
import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { CollectWordProxy } from './CollectWordProxy';

interface Gift {
  activityId: string;
  targetId: number;
  name: string;
  itemId: number;
  type: net.CmdCollectWordGiveType;
  /**
   * Set when the gift answers a request, and left out for a direct gift.
   */
  uid?: number;
}

/**
 * Falls back to an empty string, so a text built with an unknown item never shows "undefined".
 */
export const wordName = (itemId: number) => ItemRefMgr.it.getItemRef(itemId)?.name ?? '';

/** Asks before a word goes away, and tells what the other one says to it. */
export function giveWord({ activityId, targetId, name, itemId, type, uid }: Gift, target: UIComponent) {
  const word = wordName(itemId);
  const confirmCallback = async () => {
    BeMgr.it.bindCode(target, CmdCode.CollectWordGive);
    const { thanks } = await CollectWordProxy.re.sendCollectWordGive(activityId, targetId, itemId, type, uid);
    UIHelper.showTips(thanks ? `${name}：${thanks}` : Language.m265);
  };
  BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
  // The word fills two places of the text, with the count held before the gift between them.
  const content = StringUtil.format(Language.m262, word, name, ItemUtils.getResItemNum(itemId), word);
  return UIHelper.showGameTipsDialog({ content, confirmCallback });
}
