import type { net } from '@gen/net';
import { SuperFactoryWordRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';

/** What happens on the way: a trip that is told when it begins goes on when its people are back. */
export function tellTrip(way: 'out' | 'back', shop?: net.CmdSuperFactoryInfo) {
  const texts = SuperFactoryWordRefMgr.it.getTexts(way);
  if (shop) UIHelper.showTips(texts[Math.floor(shop.startTime / 1000) % texts.length]!);
}
