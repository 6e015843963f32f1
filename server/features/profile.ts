/*
 * Serves the player's page: his declaration, and the name of his home with the outfit and soulmate
 * shown there. Texts are checked in the request handlers before they are stored.
 */
import { DECLARATION_LENGTH } from '@/game/view/identity/identityRules';
import { checkText } from '../checkText';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { shownOutfit } from './dress';
import { checkWords } from './player';
import { favoriteOf } from './soulmate';

const state = { mansionName: '' };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Until a name is saved the home is called after the nickname, and so follows a rename of the
 * player.
 */
export const mansionNameOf = (player: Player) => player.mansionName || `${player.nickname}的家`;

/**
 * Stores the name unchecked; PlayerMansionSave runs checkWords first.
 */
export function renameMansion(player: Player, name: string) {
  player.mansionName = name;
}

/** The player's page: his words, his home. */
export const profile = feature(FOR_ALL, state, {
  PlayerModifyDeclaration(player, { newDeclaration }) {
    // It stands in one line wherever others see it.
    const text = newDeclaration.trim().replace(/\s+/g, ' ');
    // Counts the text after tidying: "  a   b " becomes "a b" and has length 3. The tidied text is
    // also what is stored and returned.
    if (text.length > DECLARATION_LENGTH) refuse(ResultCode.chatLength, `${DECLARATION_LENGTH}`);
    checkText(text);
    player.declaration = text;
    return { newDeclaration: text };
  },

  PlayerMansionInfo: player => ({
    clothingInfo: shownOutfit(player).outfit,
    soulmateInfo: favoriteOf(player),
    name: mansionNameOf(player),
  }),

  PlayerMansionSave(player, { name }) {
    checkWords(name);
    renameMansion(player, name);
    return { name };
  },
});
