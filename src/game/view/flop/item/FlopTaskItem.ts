import { ActivityTaskItem } from '@/game/view/dynamicActivity/item/ActivityTaskItem';

/** A task that lets the player turn some more cards. */
export class FlopTaskItem extends ActivityTaskItem {}
