/** By `TalentRef.trade`, from 1 on. */
export const TRADE_ICONS = [
  '',
  'icon/pot-of-food',
  'icon/shortcake',
  'icon/bouquet',
  'icon/dress',
  'icon/books',
  'icon/hot-beverage',
  'icon/gem-stone',
  'icon/clapper-board',
];

/** By `CmdTalentSkillType`. */
export const SKILL_ICONS = [
  'icon/crossed-swords',
  'icon/convenience-store',
  'icon/money-bag',
  'icon/shield',
  'icon/high-voltage',
];

/** By `TalentAureoleRef.refId`, from 1 on. */
export const AUREOLE_ICONS = ['', 'icon/money-bag', 'icon/high-voltage', 'icon/lotus', 'icon/four-leaf-clover'];
