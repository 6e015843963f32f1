/*
 * Works out the next step of a pet on its three ways to grow: level, soul and stars. Each builder
 * reads the pet as it is now and returns a Step, which holds the texts and flags to draw and a
 * take function to carry it out. The figures are fixed when the Step is built, so after a change a
 * new one has to be made. A take that can't go ahead shows a tip or the lack of material and
 * answers false; otherwise it answers with the promise of PetProxy's request.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { PetLevelRefMgr } from '@/data/ref/PetLevelRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { StringUtil } from '@/qj/util/StringUtil';
import type { AttrGain } from './item/PetUpgradeAttrItem';
import type { PetInfoVO } from './PetInfoVO';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';
import { attrIdsOf, capOf, type GrownPet, injectedOf, openAttrs, soulOf, TOP_BREAK, topLevelWith } from './petRules';

const { PetExp, PetInjectCost } = eCURRENCY_INITIAL_TYPE;
const { languagePet: texts } = Language;
export const MANY = 10;

/** The next step of a pet on one of its ways to grow. */
interface Step {
  gains: AttrGain[];
  label: string;
  cost?: { skin: string; text: string };
  hint: string;
  /** Nothing more can be done here; or not yet. */
  isFull: boolean;
  hasMany: boolean;
  isPayable: boolean;
  /** The answer tells whether it was done. */
  take: (times: number) => Promise<unknown> | false;
}

const amount = (pet: GrownPet, attr: number) =>
  PetUtil.getPetAttribution(pet.itemRefId, pet).calculateSelfRatio().getAttrVOByType(attr).attrNum;

/** What it gives now, and what it would give besides if it were like this. */
function gains(pet: PetInfoVO, changed?: Partial<GrownPet>): AttrGain[] {
  const { itemRefId, level, breakLevel, injectionInfo } = pet;
  // The changes are laid over a copy, so the pet itself stays as it is. Without changes both
  // amounts are equal and the text of the gain stays empty.
  const next = { itemRefId, level, breakLevel, injectionInfo, ...changed };
  return attrIdsOf(itemRefId).map(attr => {
    // Subtracted before brief shortens the numbers, or a small gain could vanish in the rounding.
    const more = amount(next, attr) - amount(pet, attr);
    return { attr, value: MathUtil.brief(amount(pet, attr)), more: more ? `+${MathUtil.brief(more)}` : '' };
  });
}

/**
 * Answers false so that a take can show its reason and refuse in one expression.
 */
const tell = (text: string): false => {
  UIHelper.showTips(text);
  return false;
};

function priceOf(itemRefId: number, count: number) {
  const item = new ItemVO(itemRefId, count);
  return { item, cost: { skin: item.getItemIcon(), text: item.heldOfCount } };
}

export function levelStep(pet: PetInfoVO): Step {
  const { level, uniqueId, itemRefId } = pet;
  const top = PetLevelRefMgr.it.getPetMaxLevel(itemRefId);
  const reach = topLevelWith(GlobalData.player.level, itemRefId);
  const isFull = level >= reach;
  // Held back by the player's level and not by the pet's own. With level 40, reach 40 and top 100
  // it waits: the label stays and the tip names the other limit. At level 100 it is really done.
  const isWaiting = isFull && level < top;
  const { item, cost } = priceOf(PetExp, PetLevelRefMgr.it.getCost(level, level + 1));
  /** As many of them as there is food for. */
  const target = (times: number) => {
    // The first level isn't checked here, as take has already made sure of its price. From level
    // 10 with ten times, reach 15 and food up to level 13, next goes 11, 12, 13 and stops, because
    // the cost from 10 to 14 is more than is held.
    let next = level + 1;
    const held = item.getBagCount();
    while (next < Math.min(level + times, reach) && PetLevelRefMgr.it.getCost(level, next + 1) <= held) next++;
    return next;
  };
  // The hint takes the larger of level and reach, so a pet already beyond its reach never shows
  // more than its limit.
  return {
    gains: gains(pet, isFull ? undefined : { level: level + 1 }),
    label: isFull && !isWaiting ? '已满级' : '强化',
    cost: isFull ? undefined : cost,
    hint: StringUtil.format(Language.Lang.lb33, level, Math.max(level, reach)),
    isFull,
    hasMany: !isFull,
    isPayable: !isFull && item.isEnough,
    take(times) {
      if (isFull) return tell(isWaiting ? texts.petIsMaxIdentityLimit : texts.petIsMaxEnhancedLimit);
      if (!ItemUtils.checkAndShowConsumeEnough([item], '', texts.petNoEnoughEnhanceMaterial)) return false;
      return PetProxy.re.sendLevelUp(uniqueId, target(times));
    },
  };
}

/**
 * Two phases: while an attribute is below its cap, stones fill it; once all are full, the step is
 * the rise to the next stage.
 */
export function soulStep(pet: PetInfoVO): Step {
  const { uniqueId, itemRefId, injectionInfo, level } = pet;
  // Here more holds the cap and not a gain: 50 of 200 gives "/200" and a filled of 0.25.
  const filled = attrIdsOf(itemRefId).map(attr => ({
    attr,
    value: MathUtil.brief(injectedOf(pet, attr)),
    more: `/${MathUtil.brief(capOf(pet, attr))}`,
    filled: injectedOf(pet, attr) / capOf(pet, attr),
  }));
  const { item, cost } = priceOf(PetInjectCost, 1);
  const stage = `${injectionInfo.level}${Language.p908}`;
  if (openAttrs(pet).length) {
    return {
      gains: filled,
      label: texts.petInjectOne,
      cost,
      hint: `${stage} · ${texts.petInjectDescNotFull}`,
      isFull: false,
      hasMany: true,
      isPayable: item.isEnough,
      // Asking for ten with four stones in the bag sends four.
      take: times =>
        ItemUtils.checkAndShowConsumeEnough([item]) &&
        PetProxy.re.sendInject(uniqueId, Math.min(times, item.getBagCount())),
    };
  }
  // Without an entry for the next stage there is no need to name, and take falls back to the text
  // for a full soul.
  const next = soulOf(itemRefId, injectionInfo.level + 1);
  const isReady = !!next && level >= next.needLevel;
  const need =
    next && StringUtil.format(isReady ? texts.petInjectNeedFull : texts.petInjectNeedNotLevel, next.needLevel);
  return {
    gains: filled,
    label: next ? texts.petInjectUp : '已满阶',
    hint: [stage, texts.petInjectDescFull, need].filter(Boolean).join(' · '),
    isFull: !isReady,
    hasMany: false,
    isPayable: isReady,
    take: () => (isReady ? PetProxy.re.sendInjectUp(uniqueId) : tell(need ?? texts.petInjectDescFull)),
  };
}

/**
 * One twin pays for one star, so two twins read "2/1". At TOP_BREAK the price and the gain go
 * away, and spare twins no longer make it payable.
 */
export function breakStep(pet: PetInfoVO): Step {
  const { uniqueId, itemRefId, breakLevel, ref } = pet;
  const isFull = breakLevel >= TOP_BREAK;
  const twins = PetProxy.re.getTwins(pet).length;
  return {
    gains: gains(pet, isFull ? undefined : { breakLevel: breakLevel + 1 }),
    label: isFull ? '星已满' : '突破',
    cost: isFull ? undefined : { skin: PathUtil.getItem(`pet/${itemRefId}`), text: `${twins}/1` },
    hint: isFull ? '它已经亮到头了' : `再来一只没强化过的${ref.name}，就能添一颗星`,
    isFull,
    hasMany: false,
    isPayable: !isFull && twins > 0,
    take: () =>
      isFull || !twins ? tell(isFull ? '突破已达上限' : `还差一只${ref.name}`) : PetProxy.re.sendBreak(uniqueId),
  };
}
