import { CmdCode, net } from '@gen/net';
import { toAttr } from '@/data/attrs';
import { gainHooks, tellChanges } from '../changes';
import { heldItem } from '../items';
import type { Player } from '../Player';

const record: string[] = [];
for (const key in new net.CmdPlayerVO()) record.push(key);

/** What a change did to a player, whose client knows how he was before. */
interface Change {
  fields: string[];
  /** How many he had of each item that was touched. */
  counts: ReadonlyMap<number, number>;
  known: unknown[];
}

/** His record as attributes, or these fields of it. */
export function attrsOf(player: Player, fields = record) {
  return record
    .filter(key => fields.includes(key))
    .flatMap(key => {
      const value = player[key as keyof Player];
      const isAttr = typeof value === 'number' || typeof value === 'string' || typeof value === 'boolean';
      return isAttr ? toAttr(key, value) : [];
    });
}

/** Tells the client of his record, his items, and what features follow. */
export function announce(player: Player, { fields, counts, known }: Change) {
  const attr = attrsOf(player, fields);
  if (attr.length) player.push(CmdCode.PlayerBc, { attr });

  const changed = [...counts.keys()].filter(id => player.count(id) !== counts.get(id)).sort((a, b) => a - b);
  if (changed.length) player.push(CmdCode.ItemBc, { itemList: changed.map(id => heldItem(id, player.count(id))) });
  const gained = changed.filter(id => !counts.get(id));
  if (gained.length) for (const tell of gainHooks) tell(player, gained);
  return tellChanges(player, known);
}
