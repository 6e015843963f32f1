import { CmdCode, net } from '@gen/net';
import { toAttr } from '@/data/attrs';
import { changeHooks } from '../changes';
import { openFunctions } from '../features/funcOpen';
import { teachFunctions } from '../features/guide';
import { heldItem } from '../items';
import type { Player } from '../Player';

const record = new net.CmdPlayerVO();

/** Tells the client what a change did to his record, his items and the functions open to him. */
export function announce(player: Player, before: Player) {
  const attr: net.ICmdAttr[] = [];
  for (const key in record) {
    const value = player[key as keyof Player];
    const plain = typeof value === 'number' || typeof value === 'string' || typeof value === 'boolean';
    if (plain && value !== before[key as keyof Player]) attr.push(toAttr(key, value));
  }
  if (attr.length) player.push(CmdCode.PlayerBc, { attr });

  const { items } = player;
  const { items: old } = before;
  const changed: number[] = [];
  // Somebody has hundreds.
  if (items !== old) for (const id in items) if (items[id] !== (old[id] ?? 0)) changed.push(Number(id));
  if (changed.length) player.push(CmdCode.ItemBc, { itemList: changed.map(id => heldItem(id, items[id]!)) });

  for (const tell of changeHooks) tell(player, before, changed);

  const known = new Set(openFunctions(before));
  const refIds = openFunctions(player).filter(id => !known.has(id));
  if (!refIds.length) return;
  player.push(CmdCode.FuncOpenBc, { refIds });
  teachFunctions(player, refIds);
}
