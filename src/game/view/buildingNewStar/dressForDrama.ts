import { DressUtil } from '@/game/view/dress/DressUtil';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { POINTS, stylesOf } from './starRules';

/** A look with which nobody has to be ashamed, in the points of the dressing room. */
const TARGET = 1500;

/** The dressing room, for the styles of the drama. `confirm` gets the look. */
export const dressForDrama = (opener: string, confirm: (look: readonly number[]) => Promise<unknown>) =>
  DressUtil.openDressMainView(opener, {
    title: BuildingStarNewProxy.re.drama.name,
    styles: stylesOf(BuildingStarNewProxy.re.drama),
    target: TARGET,
    worth: POINTS,
    entry: BuildingStarNewProxy.re.clothing,
    confirm,
  });
