/** Rank 1 to 3 badges. */
export const RankImg: Readonly<Record<number, string>> = {
  1: 'ui/rank/phb_1.png',
  2: 'ui/rank/phb_2.png',
  3: 'ui/rank/phb_3.png',
};

/**
 * Four countries share two pictures: odd numbers take `gg_88_2`, even ones `gg_88_1`. Country 0
 * has a name in `Country` but no picture here.
 */
export const ArenaImgCountry: Readonly<Record<number, string>> = {
  1: 'ui/common/gg_88_2.png',
  2: 'ui/common/gg_88_1.png',
  3: 'ui/common/gg_88_2.png',
  4: 'ui/common/gg_88_1.png',
};

/**
 * Alternates in the same odd and even pattern as `ArenaImgCountry`, so a country's arrow and
 * picture stay paired; change both tables together.
 */
export const ArenaArrowImgCountry: Readonly<Record<number, string>> = {
  1: 'ui/common/gg_87.png',
  2: 'ui/common/gg_87_2.png',
  3: 'ui/common/gg_87.png',
  4: 'ui/common/gg_87_2.png',
};

/**
 * The file numbers run against the keys: state 1 shows `rating_03` and state 3 shows `rating_01`.
 */
export const soulmateFlowerStateImg: Readonly<Record<number, string>> = {
  1: 'ui/soulmate/fontui_soulmate_rating_03.png',
  2: 'ui/soulmate/fontui_soulmate_rating_02.png',
  3: 'ui/soulmate/fontui_soulmate_rating_01.png',
};

/**
 * Has the same keys, 1 and 2, as `soulmateGameChessItemImg`, with a different picture for each.
 */
export const soulmateGameChessImg: Readonly<Record<number, string>> = {
  1: 'ui/soulmateGame/lyyx_hbq_05.png',
  2: 'ui/soulmateGame/lyyx_hbq_06.png',
};

export const soulmateGameChessItemImg: Readonly<Record<number, string>> = {
  1: 'ui/soulmateGame/lyyx_hbq_01.png',
  2: 'ui/soulmateGame/lyyx_hbq_02.png',
};

/** Image names without folder. */
export const colorImageMap: Readonly<Record<number, string>> = {
  1: 'lyyx_cys_02.png',
  2: 'lyyx_cys_05.png',
  3: 'lyyx_cys_01.png',
  4: 'lyyx_cys_04.png',
  5: 'lyyx_cys_03.png',
  6: 'lyyx_cys_06.png',
};

/** Gender icons. */
export const ImgSex: Readonly<Record<number, string>> = {
  1: 'ui/common/gg_23.png',
  2: 'ui/common/gg_24.png',
};

/**
 * The file numbers do not follow the keys (1 is `cy_25`, 4 is `cy_23`), so a path cannot be
 * computed from the count.
 */
export const ActivityCount: Readonly<Record<number, string>> = {
  1: 'ui/common/cy_25.png',
  2: 'ui/common/cy_24.png',
  3: 'ui/common/cy_26.png',
  4: 'ui/common/cy_23.png',
};

/** Quality word images. */
export const InvestmentItemQuality: Readonly<Record<number, string>> = {
  1: 'ui/investment/txt_yz_f.png',
  2: 'ui/investment/txt_yz_p.png',
  3: 'ui/investment/txt_yz_l.png',
  4: 'ui/investment/txt_yz_y.png',
  5: 'ui/investment/txt_yz_z.png',
};

export const BtnPathConsts = {
  TRAINING_UNSELECT: 'ui/btn/an_4_1.png',
  TRAINING_SELECT: 'ui/btn/an_4_2.png',
};
