import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';

/** How far the player is towards his next VIP level; without a next one he is at the top. */
export function vipProgress() {
  const { vipLevel, vipExp } = GlobalData.player;
  const next = VipLevelRefMgr.it.getVipLevelRefById(vipLevel + 1);
  if (!next) return { share: 1, figures: `${vipExp}`, line: Language.y110 };
  const { vipScore } = next;
  const line = StringUtil.format(Language.y198, vipScore - vipExp);
  return { next: next.refId, share: vipExp / vipScore, figures: `${vipExp}/${vipScore}`, line };
}
