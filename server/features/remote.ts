import { feature } from '../feature';

/** What only several cities together have stays closed: this one is alone. */
export const remote = feature({
  RemoteFunctionList: () => ({ opened: [] }),
});
