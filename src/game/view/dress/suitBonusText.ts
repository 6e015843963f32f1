import { Language } from '@/data/Language';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import type { SuitBonus } from './suitRules';

/** A bonus as text: what it adds, or the stage from which it will. */
export function suitBonusText({ shop, ratio, stage }: SuitBonus, reached: number) {
  const name = BuildingRefMgr.it.getBuildingRefById(shop)?.name;
  if (reached < stage) return `${name}收益 <font color='#e34a3a'>${StringUtil.format(Language.w208, stage)}</font>`;
  const gain = ratio / 100;
  return name ? StringUtil.format(Language.w220, gain, name) : StringUtil.format(Language.w221, gain);
}
