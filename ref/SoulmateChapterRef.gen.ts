import { HONEY_CHAPTERS } from './soulmates/honeyClub.ts';
import { epilogueId } from './soulmates/ids.ts';
import { cardId } from './soulmates/meetCards.ts';

/** The level of intimacy from which on each chapter is open, once the one before it has been passed. */
const INTIMACY = [1, 3, 6, 10, 15, 21];
/** Two of three stars in each stage. */
const STARS = 8;
const DIAMONDS = '1_100002';
const FILM = '1_205031';

/** The first date is kept as a card. */
const rewardOf = (soulmate: number, number: number) =>
  number === 1 ? `8_${cardId(soulmate, 1)}_1` : `${DIAMONDS}_${40 + number * 20},${FILM}_${number * 15}`;

export default {
  columns: ['refId', 'soulmateRefId', 'number', 'name', 'intimacyLevel', 'star', 'reward', 'epilogue'],
  rows: HONEY_CHAPTERS.map(({ id, soulmate, number, name }) => [
    id,
    soulmate,
    number,
    name,
    INTIMACY[number - 1]!,
    STARS,
    rewardOf(soulmate, number),
    epilogueId(soulmate)(number),
  ]),
};
