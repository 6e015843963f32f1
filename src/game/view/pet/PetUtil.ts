import type { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import type { AttributeVO, FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { attrShowValue } from '@/game/view/fight/FightAttributionVO';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import type { Label } from '@/qj/engine';
import { hatchCost, PET_POOL } from './hatchRules';
import type { PetInfoVO } from './PetInfoVO';
import { capColumn, type GrownPet, petAttrs } from './petRules';

const STARS = 5;
const NAMES: Readonly<Record<number, string>> = {
  [eAttributeType.operate]: '经营',
  [eAttributeType.minAtk]: '攻击',
  [eAttributeType.minHp]: '生命',
};

const ICONS: Readonly<Record<number, string>> = {
  [eAttributeType.operate]: 'icon/money-bag',
  [eAttributeType.minAtk]: 'icon/crossed-swords',
  [eAttributeType.minHp]: 'icon/beating-heart',
};

/** How screens show pets. */
export class PetUtil {
  static readonly lotteryId = PET_POOL;

  /** Tickets as far as they are held, and diamonds for the rest. */
  static getLotteryCost(_lotteryId: number, costType: net.WishTreeCostType) {
    const { id } = hatchCost(costType, 0).ticket;
    return hatchCost(costType, ItemProxy.re.getCount(id));
  }

  static getPetAttribution(itemRefId: number, pet: GrownPet): FightAttributionVO {
    return petAttrs({ ...growthOf(pet), itemRefId });
  }

  /** Both ends of a range are alike: one of them is shown. */
  static filterAttrMax(attrs: readonly AttributeVO[]) {
    return attrs.filter(({ attrRefId }) => attrRefId in NAMES);
  }

  static getPetAttrShowStr({ attrRefId, attrNum, tenThousand }: AttributeVO, isPercent = false) {
    return isPercent ? `${tenThousand / 100}%` : attrShowValue(attrRefId, attrNum);
  }

  static getPetAttrChineseName(attrRefId: number) {
    return NAMES[attrRefId] ?? '';
  }

  static getAttrIcon(attrRefId: number) {
    return ICONS[attrRefId]!;
  }

  static getPetPower(itemRefId: number, pet: GrownPet) {
    return TalentAttrUtil.getPower(PetUtil.getPetAttribution(itemRefId, pet).calculateSelfRatio());
  }

  /** The strongest first, the like ones by their kind and age. */
  static getCommonSortResult(a: PetInfoVO, b: PetInfoVO) {
    const power = PetUtil.getPetPower(b.itemRefId, b) - PetUtil.getPetPower(a.itemRefId, a);
    return power || b.itemRefId - a.itemRefId || a.uniqueId - b.uniqueId;
  }

  static getInjectTableKey(attrRefId: eAttributeType) {
    return capColumn(attrRefId);
  }

  /** Five stars; from the sixth break on they are finer ones, from the first place on. */
  static getStars(breakLevel: number) {
    return { count: breakLevel ? ((breakLevel - 1) % STARS) + 1 : 0, sheet: Math.ceil(breakLevel / STARS) };
  }

  /** A row of the windows that tell what a step has changed. */
  static setBox(row: Record<'lbName' | 'lbBefore' | 'lbAfter', Label>, name: string, before: string, after: string) {
    row.lbName.text = name;
    row.lbBefore.text = before;
    row.lbAfter.text = after;
  }

  static getName(itemRefId: number) {
    return PetRefMgr.it.getPetRefById(itemRefId)!.name;
  }
}

const growthOf = ({ level, breakLevel, injectionInfo }: GrownPet) => ({ level, breakLevel, injectionInfo });
