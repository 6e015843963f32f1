import type { ClothingRef } from '@gen/refs';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingTypeRefMgr } from '@/data/ref/ClothingTypeRefMgr';

/** Sub-types that rules speak of: hair, and what covers the body. */
const HAIR = 11;
const DRESS = 31;
const TOP = 32;
const BOTTOM = 33;

/** Outfits that a player can keep, and how many of them are there from the start. */
export const OUTFITS_AT_MOST = 10;
export const FIRST_OUTFITS = 3;
export const outfitCost = (outfits: number) => `1_100002_${(outfits - FIRST_OUTFITS + 1) * 50}`;

const pieceRef = (refId: number) => ClothingRefMgr.it.getClothingRefById(refId);
const piecesOf = (look: readonly number[]) => look.map(pieceRef).filter(ref => ref !== undefined);
const typesOf = (look: readonly number[]) => new Set(piecesOf(look).map(({ typeRefId }) => typeRefId));

export const mainTypeOf = ({ typeRefId }: ClothingRef) =>
  ClothingTypeRefMgr.it.getClothingTypeRefById(typeRefId)!.parentTypeRefId;

/** Clothes are cut for one of the two figures: whoever wears them is that one. */
export const isMaleLook = (look: readonly number[]) => piecesOf(look).some(({ male }) => male);

/** What a newcomer wears. */
export const startLook = (male: boolean) =>
  ClothingRefMgr.it
    .getPlainRefs()
    .filter(ref => ref.level === 1 && !!ref.male === male)
    .map(({ refId }) => refId);

/** What somebody of this figure shows: his favourite, unless that is cut for the other one. */
export const shownLook = (favorite: readonly number[], male: boolean) =>
  favorite.length && isMaleLook(favorite) === male ? [...favorite] : startLook(male);

/** A dress takes the place of top and bottom, and they of it. */
const excludes = (a: number, b: number) => a === b || (a === DRESS && (b === TOP || b === BOTTOM));

/** The look with a piece more; it takes the place of what cannot be worn with it. */
export function putOn(look: readonly number[], refId: number) {
  const piece = pieceRef(refId);
  if (!piece) return [...look];
  const worn = isMaleLook(look) === !!piece.male ? look : startLook(!!piece.male);
  const others = piecesOf(worn).filter(
    ({ typeRefId }) => !excludes(typeRefId, piece.typeRefId) && !excludes(piece.typeRefId, typeRefId),
  );
  return [...others.map(other => other.refId), refId];
}

/** Hair can only be changed. */
export const canTakeOff = (refId: number) => pieceRef(refId)?.typeRefId !== HAIR;

/** The entry of `languageDress` that says what is missing, if somebody cannot go out like this. */
export function missingClothes(look: readonly number[]) {
  const types = typesOf(look);
  if (types.has(DRESS)) return undefined;
  if (!types.has(TOP)) return types.has(BOTTOM) ? 'dressNoBaseUpClothes' : 'dressNoBaseClothes';
  return types.has(BOTTOM) ? undefined : 'dressNoBaseDownClothes';
}

/** Whether these can be worn together at all. */
export function isWearable(look: readonly number[]) {
  const pieces = piecesOf(look);
  const together = pieces.every((piece, i) =>
    pieces.every((other, j) => i === j || (piece.male === other.male && !excludes(piece.typeRefId, other.typeRefId))),
  );
  return pieces.length === look.length && together && typesOf(look).has(HAIR) && !missingClothes(look);
}

export const scoresOf = ({ scores }: ClothingRef) => scores.split('#').map(Number);

/** What a look is worth in each style, in the order of the styles. */
export const lookScores = (look: readonly number[]) =>
  piecesOf(look)
    .map(scoresOf)
    .reduce((sum, scores) => sum.map((value, i) => value + scores[i]!), [0, 0, 0, 0, 0, 0]);

/** What an occasion asks for: styles, and the score that makes a full success of a look. */
export interface Occasion {
  styles: readonly number[];
  target: number;
}

const STARS = 3;

/** Stars 0 to 3, and the scores of the styles that counted. */
export function judgeLook(look: readonly number[], { styles, target }: Occasion) {
  const scores = lookScores(look);
  const scoreInfo = styles.map(styleRefId => ({ styleRefId, score: scores[styleRefId - 1]! }));
  const total = scoreInfo.reduce((sum, { score }) => sum + score, 0);
  return { scoreInfo, total, star: Math.min(STARS, Math.floor((total * STARS) / target)) };
}

/** The score from which on a look has one star more. */
export const nextStarAt = (star: number, { target }: Occasion) =>
  star < STARS ? Math.ceil(((star + 1) * target) / STARS) : undefined;

/** Of these pieces, those that make most of the occasion when they are worn together. */
export function bestLook(owned: readonly ClothingRef[], { styles }: Pick<Occasion, 'styles'>) {
  const worth = (piece?: ClothingRef) =>
    piece ? styles.reduce((sum, style) => sum + scoresOf(piece)[style - 1]!, 0) : 0;
  const best = new Map<number, ClothingRef>();
  for (const piece of owned) {
    if (worth(piece) > worth(best.get(piece.typeRefId))) best.set(piece.typeRefId, piece);
  }
  const apart = worth(best.get(TOP)) + worth(best.get(BOTTOM));
  const isApart = best.has(TOP) && best.has(BOTTOM) && apart > worth(best.get(DRESS));
  for (const type of isApart ? [DRESS] : [TOP, BOTTOM]) best.delete(type);
  return [...best.values()].map(({ refId }) => refId);
}

/** The score that can be reached in these styles, whichever of the two figures somebody is. */
export function mostFor(styles: readonly number[]) {
  const best = [0, 1].map(male => {
    const look = bestLook(
      ClothingRefMgr.it.getRefs().filter(ref => ref.male === male),
      { styles },
    );
    return judgeLook(look, { styles, target: 1 }).total;
  });
  return Math.min(...best);
}
