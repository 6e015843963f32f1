import { SoulmateMeetProItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetProItemUI';

/** What a card gives of one kind. */
export class SoulmateMeetProItem extends SoulmateMeetProItemUI {}
