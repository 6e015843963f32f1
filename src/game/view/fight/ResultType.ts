import { Language } from '@/data/Language';

/** How a battle ended, as `FIGHT_OVER` tells it. */
export enum ResultType {
  lose = 0,
  win = 1,
}

/** What attributes are called on screen, by `eAttributeType`. */
export const ATTR_TYPE = {
  get ATTR_STR_MAP() {
    return Language.propName1;
  },
};
