/**
 * Maps names and small numbers to hex colour strings; the one piece of logic is `JudgeColor`,
 * which picks between two. `ColorConsts` and `TALENT_TAG_COLOR` are read by name, the other tables
 * by number. The numbered tables cover different ranges, and a number outside a table gives
 * undefined. Some values stand under two names, such as `BLUE3` and `GRAY1`, so changing one
 * leaves the other as it was.
 */
export const ColorConsts = {
  WHITE: '#ffffff',
  GREEN: '#66c784',
  GREEN1: '#00a11a',
  GREEN4: '#77f37b',
  GREEN5: '#37b73b',
  GREEN6: '#42f10b',
  GREEN7: '#1da649',
  GREEN8: '#3EB345',
  GREEN9: '#01ad4a',
  GREEN10: '#57a74f',
  QUALITY_GREEN: '#1ea009',
  BLUE: '#23abec',
  BLUE1: '#73b4f5',
  BLUE3: '#b0c5e1',
  QUALITY_BLUE: '#1cb2e7',
  ORANGE: '#f3807e',
  ORANGE2: '#ffd053',
  ORANGE3: '#ffed99',
  RED: '#ee423f',
  RED1: '#ff3232',
  RED2: '#eb2f2f',
  RED5: '#ec7977',
  RED6: '#fe0707',
  RED7: '#ff625e',
  RED8: '#ea4d49',
  RED9: '#ef5555',
  RED10: '#ee685f',
  RED11: '#d89570',
  QUALITY_RED: '#df4545',
  BLACK: '#000000',
  BLACKBLUE: '#4a5375',
  QUALITY_GRAY: '#808080',
  GRAY1: '#b0c5e1',
  YELLOW: '#fffcca',
  QUALITY_PURPLE: '#945cdf',
  PURPLE1: '#c07ff5',
  PURPLE2: '#e3cffe',
  PURPLE3: '#a78ccb',
  YELLOW3: '#fea74a',
  QUALITY_YELLOW: '#ee8e1d',
  QUALITY_YELLOW1: '#a18e64',
  YELLOW5: '#b59079',
  YELLOW6: '#8d7239',
  YELLOW7: '#7f5728',
  YELLOW8: '#9f7457',
  PINK: '#e79392',
  GREY1: '#949494',
  Orange1: '#e9895f',
  Orange2: '#e2955c',
};

// By quality order, 1 the lowest.
export const ItemColor: Readonly<Record<number, string>> = {
  0: '#ffffff',
  1: '#22a74a',
  2: '#097298',
  3: '#9068c5',
  4: '#d89901',
  5: '#ff625e',
  6: '#f97298',
  7: '#53d7d2',
};
/**
 * Entries 1 to 5 repeat the `QUALITY_` green, blue, purple, yellow and red of `ColorConsts` as
 * literals, so both places must change together.
 */
export const TalentNameOrderColor: Readonly<Record<number, string>> = {
  1: '#1ea009',
  2: '#1cb2e7',
  3: '#945cdf',
  4: '#ee8e1d',
  5: '#df4545',
  6: '#ff6fb6',
  7: '#53d7d2',
};
/**
 * Ends at 5, whereas `TalentNameOrderColor` goes on to 7.
 */
export const TalentLevelOrderColor: Readonly<Record<number, string>> = {
  1: '#116f12',
  2: '#3258c4',
  3: '#aa48ca',
  4: '#c3601e',
  5: '#d43e3e',
};
/**
 * Not interchangeable with `ItemColor`: '#53d7d2' is entry 6 here but entry 7 there.
 */
export const VehicleNameStrokeColor: Readonly<Record<number, string>> = {
  1: '#73ad87',
  2: '#839ab9',
  3: '#ad89cc',
  4: '#e19a68',
  5: '#e36e65',
  6: '#53d7d2',
};
/**
 * Orders 5 and 6 share one colour here; `PetLvColor` tells them apart.
 */
export const PetNameColor: Readonly<Record<number, string>> = {
  1: '#f4fffb',
  2: '#f5fbfe',
  3: '#f7f3ff',
  4: '#fffaf1',
  5: '#ffe9e9',
  6: '#ffe9e9',
};
export const PetLvColor: Readonly<Record<number, string>> = {
  1: '#3d8068',
  2: '#3f6191',
  3: '#6e4489',
  4: '#7d5433',
  5: '#91322d',
  6: '#f97298',
};
export const InvestmentItemColor: Readonly<Record<number, string>> = {
  1: '#67c271',
  2: '#59b0d7',
  3: '#ee49f0',
  4: '#fa9747',
  5: '#ed4848',
};
export const InvestmentColor: Readonly<Record<number, string>> = {
  1: '#08966a',
  2: '#1190c0',
  3: '#b666d1',
  4: '#e07320',
  5: '#f46363',
};
/**
 * A plain record despite its prefix, so it has no reverse look-up from colour to number.
 */
export const eActivityColor: Readonly<Record<number, string>> = {
  1: '#66c784',
  2: '#65aad3',
  3: '#a68ccb',
  4: '#dda56a',
};
/**
 * An array, so the position is the key: 0 is white and 5 the last.
 */
export const InvestmentOrderToColor = ['#ffffff', '#73f39c', '#6adeff', '#f09dff', '#ffc067', '#ff8383'];

/**
 * Shares key names with `ColorConsts` but not their values: `RED` is '#d95753' here and '#ee423f'
 * there.
 */
export const TALENT_TAG_COLOR = {
  RED: '#d95753',
  BLUE: '#65aad3',
  GREEN: '#a0cb8d',
  YELLOW: '#dfc446',
  ORANGE: '#dda56a',
  RED1: '#e68a8b',
};

/** The colour of a figure that is high enough, or not. */
export const JudgeColor = (isMet: boolean) => (isMet ? '#1EA009' : '#EE423F');
