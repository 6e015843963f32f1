/*
 * Gives icons a second name for the funds: `icon/door` also becomes `single/growFund/door.png`.
 */
import { aliases } from '../aliases.ts';

const FUNDS = 'door chair dress coat teapot scroll chopsticks cooked-rice megaphone honey-pot'.split(' ');
const CARDS = ['identification-card', 'card-index'];

/** What each fund is about. */
export const pictures = () =>
  aliases(Object.fromEntries([...FUNDS, ...CARDS].map(name => [`single/growFund/${name}.png`, `icon/${name}`])));
