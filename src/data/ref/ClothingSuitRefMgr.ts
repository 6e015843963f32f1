/*
 * Joins suits to the two tables of their training: `expLevelRefId` of a suit names its curve, and
 * a level or stage picks the row on it. Level lookups take the curve's id, while `getStageRef`
 * takes the suit's.
 */
import type { ClothingSuitRef } from '@gen/refs';
import { refMgr } from './RefMgr';

const SuitLevelRefMgr = refMgr('ClothingSuitLevelRef', ({ by, rows }) => {
  const byLevel = by('refId', 'expLevel');
  // The last row caps every curve, so each needs a row at that level: with a top of 50, level 60
  // reads row 50.
  const { expLevel: top } = rows.at(-1)!;
  return { getRef: (curve: number, level: number) => byLevel(curve, Math.min(level, top))! };
});

const SuitStageRefMgr = refMgr('ClothingSuitStageRef', ({ by, rows }) => {
  const byStage = by('refId', 'stage');
  const { stage: top } = rows.at(-1)!;
  return { getRef: (curve: number, stage: number) => byStage(curve, Math.min(stage, top))! };
});

/** Suits, and what training them takes. */
export const ClothingSuitRefMgr = refMgr('ClothingSuitRef', ({ by, rows }) => {
  const byId = by('refId');
  // Split once here: "101#102" becomes [101, 102]. Callers share the array, so they must not
  // change it.
  const pieces = new Map(rows.map(({ refId, clothingRefIds }) => [refId, clothingRefIds.split('#').map(Number)]));
  const stageOf = (curve: number, stage: number) => SuitStageRefMgr.it.getRef(curve, stage);

  return {
    getClothingSuitRefById: (refId: number): ClothingSuitRef | null => byId(refId) ?? null,

    getRefs: () => rows,

    getPieces: ({ refId }: Pick<ClothingSuitRef, 'refId'>) => pieces.get(refId) ?? [],

    /** Past the end of the curve it is its last row. */
    getLvRef: (expLevelRefId: number, level: number) => SuitLevelRefMgr.it.getRef(expLevelRefId, level),

    getLvMax: (expLevelRefId: number, stage: number) => stageOf(expLevelRefId, stage).topLevel,

    // False for an unknown suit or one without a curve; `getStageRef` needs a suit that exists.
    canStage: (refId: number) => !!byId(refId)?.expLevelRefId,

    /** Past the last stage it is the last row. */
    getStageRef: (refId: number, stage: number) => stageOf(byId(refId)!.expLevelRefId, stage),
  };
});
