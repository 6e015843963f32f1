import { feature } from '../feature';
import { heldItem } from '../items';

export const item = feature({
  ItemList(player, { itemType }) {
    const items = Object.entries(player.items).map(([id, count]) => heldItem(Number(id), count));
    return { item: items.filter(item => !itemType.length || itemType.includes(item.itemType)) };
  },
});
