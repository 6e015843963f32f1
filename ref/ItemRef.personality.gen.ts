import frames from './AvatarFrameRef.json' with { type: 'json' };
import avatars from './AvatarRef.json' with { type: 'json' };
import bubbles from './ChatBubbleRef.json' with { type: 'json' };
import designations from './DesignationRef.json' with { type: 'json' };
import { itemTable } from './itemTable.ts';

interface Table {
  columns: string[];
  rows: (string | number)[][];
}

/** Each kind with its item type, what stands before the names, and the column after which its pictures are called. */
const KINDS: [table: Table, type: number, kind: string, picture: string, look: string][] = [
  [avatars, 16, '头像·', '', ''],
  [frames, 17, '头像框·', 'frame', 'look'],
  [bubbles, 18, '气泡·', 'bubble', 'look'],
  [designations, 19, '称号·', 'title', 'color'],
];
const ORDER = 4;

const rows = KINDS.flatMap(([{ columns, rows }, type, kind, picture, look]) =>
  rows.map(row => {
    const [refId, name] = row as [number, string];
    const shown = row[columns.indexOf(look)];
    const icon = shown ? `personality/${picture}-${shown}` : 'framed-picture';
    return { refId, name: kind + name, icon, type, order: ORDER, desc: row[columns.indexOf('desc')]! };
  }),
);

/** What players wear on their cards are items, too. */
export default itemTable(rows);
