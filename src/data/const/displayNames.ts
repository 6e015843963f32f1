/*
 * Turns numeric codes into display words taken from `Language`. The tables copy their words once,
 * when the module loads, so a later change to `Language` does not reach them. A code without an
 * entry gives undefined, and callers have to allow for that.
 */
import { Language } from '../Language';

export const numberChange: Readonly<Record<number, string>> = {
  1: Language.p99,
  2: Language.p100,
  3: Language.p101,
};

export const TalentGrowingType: Readonly<Record<number, string>> = {
  1: Language.p142,
  2: Language.p143,
  3: Language.p882,
};

/**
 * The keys are not continuous: 999 follows 3, so the table cannot be walked by counting up.
 */
export const TalentChapter: Readonly<Record<number, string>> = {
  0: Language.p883,
  1: Language.p884,
  2: Language.p885,
  3: Language.p886,
  999: Language.p887,
};

/**
 * Includes a word for 0, which the arena's country images do not have.
 */
export const Country: Readonly<Record<number, string>> = {
  0: Language.p623,
  1: Language.p888,
  2: Language.p889,
  3: Language.p890,
  4: Language.p890xy,
};

export const Gender: Readonly<Record<number, string>> = {
  1: Language.p134,
  2: Language.p135,
};

/**
 * Orders 0 and 1 share one word, while `TalentNameOrderColor` starts at 1 and has no colour for 0.
 */
export const TalentOrderColorName: Readonly<Record<number, string>> = {
  0: Language.p915,
  1: Language.p915,
  2: Language.p916,
  3: Language.p917,
  4: Language.p918,
  5: Language.p919,
  6: Language.p919p,
  7: Language.p919pp,
};

/** Chat channel labels. */
export const chatShowTips: Readonly<Record<number, string>> = {
  0: Language.p999,
  1: Language.p896,
  2: Language.p897,
  3: Language.p898,
  4: Language.p899,
};

/** Purchase-limit labels. */
export const ShopItemBuyTypeLang: Readonly<Record<number, string>> = {
  1: Language.zz38,
  2: Language.zz39,
  3: Language.zz40,
  4: Language.zz41,
  5: Language.zz42,
};

export const LimitBeneType: Readonly<Record<number, string>> = {
  1: Language.x2,
  2: Language.x3,
  3: Language.x4,
};

export const ClothingSuitShowSeatType: Readonly<Record<number, string>> = {
  1: Language.x7,
  2: Language.x8,
};

/**
 * Uses the same keys 1 to 5 as `InvestmentColor` and `InvestmentItemColor`.
 */
export const InvestmentName: Readonly<Record<number, string>> = {
  1: Language.m223,
  2: Language.m224,
  3: Language.m225,
  4: Language.m226,
  5: Language.m227,
};

/**
 * Numbered separately from `BuildingStarRestName`: 2 is `Language.x46` here but `Language.x47`
 * there, so a number has to be looked up in the table of its own kind.
 */
export const BuildingStarTheatreMainName: Readonly<Record<number, string>> = {
  1: Language.x45,
  2: Language.x46,
  3: Language.x47,
  4: Language.x48,
  5: Language.x54,
  6: Language.x55,
  7: Language.x56,
};

export const BuildingStarRestName: Readonly<Record<number, string>> = {
  1: Language.x45,
  2: Language.x47,
  3: Language.x48,
};

/** What an empty bag tab says, by item kind. */
export const BagViewTips: Readonly<Record<number, string>> = {
  1: Language.xf62,
  2: Language.xf63,
  24: Language.xf64,
  888: Language.xf65,
};
