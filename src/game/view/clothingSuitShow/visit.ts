import { CmdCode, type net } from '@gen/net';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';

/** Looks in on somebody's show; any of his, when that one is over. */
export async function visit({ playerId, showRefId }: Pick<net.CmdFashionShowWatch, 'playerId' | 'showRefId'>) {
  const reply = await ClothingSuitShowProxy.re.requestWatch(playerId, showRefId);
  const { fashionShowWatch: show, isFriend } = reply;
  if (!show) return UIHelper.showTips(Language.y8);
  const load = async () => (await import('./ClothingSuitShowWatchView')).ClothingSuitShowWatchView;
  await openView(load, { show, isFriend });
  showReward(reply.reward);
}

/** Goes on to a show that the player has not seen today. */
export async function visitNext({ target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.FashionShowNext);
  const next = await ClothingSuitShowProxy.re.requestNext();
  if (!next) return UIHelper.showTips(Language.p395);
  return visit(next);
}
