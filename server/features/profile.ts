import { replaceShieldWorld } from '@/data/shieldWords';
import { DECLARATION_LENGTH } from '@/game/view/identity/identityRules';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { shownOutfit } from './dress';
import { checkWords } from './player';

const state = { mansionName: '' };

/** The player's page: his words, his home. */
export const profile = feature(state, {
  PlayerModifyDeclaration(player, { newDeclaration }) {
    const text = newDeclaration.trim();
    if (text.length > DECLARATION_LENGTH) refuse(ResultCode.chatLength, `${DECLARATION_LENGTH}`);
    if (!replaceShieldWorld(true, text).result) refuse(ResultCode.chatForbidden);
    player.declaration = text;
    return { newDeclaration: text };
  },

  PlayerMansionInfo: player => ({
    clothingInfo: shownOutfit(player).outfit,
    name: player.mansionName || `${player.nickname}的家`,
  }),

  PlayerMansionSave(player, { name }) {
    checkWords(name);
    player.mansionName = name;
    return { name };
  },
});
