/*
 * Offers the clothes targets as tasks: progress is counted from the pieces a player owns, and
 * targets already claimed are remembered on him.
 */
import { net } from '@gen/net';
import { ClothesTargetRefMgr } from '@/data/ref/ClothesTargetRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { FOR_ALL, feature } from '../feature';
import { addTasks, describeTask } from './task';

const { clothesTarget: type } = net.CmdTaskType;

const state = {
  /** Targets whose reward was taken. */
  clothesTargets: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

addTasks(type, {
  list: player =>
    ClothesTargetRefMgr.it.getRefs().map(({ id, suitRefId }) => {
      const pieces = ClothingSuitRefMgr.it.getPieces({ refId: suitRefId });
      // Counts different pieces, not copies: two of one piece and one of another give 2.
      const owned = pieces.filter(refId => player.count(refId)).length;
      return describeTask(type, id, owned, pieces.length, player.clothesTargets.includes(id));
    }),
  claim(player, id) {
    // From here on the list reports this target as taken.
    player.clothesTargets.push(id);
    return ClothesTargetRefMgr.it.getRef(id)!.reward;
  },
});

/**
 * Answers no requests of its own; it is there for the state, while the tasks are served through
 * addTasks.
 */
export const clothesTarget = feature(FOR_ALL, state, {});
