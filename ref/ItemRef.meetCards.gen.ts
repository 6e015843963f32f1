import items from './ItemRef.json' with { type: 'json' };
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

const numbers = ['group', 'redDot', 'useType'];

export default {
  columns: items.columns,
  rows: rows.map((row: Record<string, string | number>) =>
    items.columns.map(column => row[column] ?? (numbers.includes(column) ? 0 : '')),
  ),
};
