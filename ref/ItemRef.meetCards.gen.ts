/*
 * Turns each entry of MEET_CARDS into an item row and writes the number of its scenes into the
 * description.
 */
import { itemTable } from './itemTable.ts';
import { MEET_CARDS } from './soulmates/meetCards.ts';

const CARD = 8;
/** The shop of the cards. */
const WAY = '247';

const rows = MEET_CARDS.map(({ id, name, order, scenes }) => ({
  refId: id,
  name,
  icon: `meetCard/${id}`,
  type: CARD,
  order,
  obtain: WAY,
  desc: `一张知己卡牌，藏着${scenes.length}幕。`,
}));

export default itemTable(rows);
