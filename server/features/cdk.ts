/*
 * Trades a gift code for its reward, once per player, by remembering used codes on the player.
 */
import { FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

/** What the gift codes bring, as reward cells. */
const GIFTS: Record<string, string> = {
  XGXC666: '1_100002_200,1_200011_2',
  XGXC888: '1_100002_100,1_100014_3',
  KAIYE: '1_200012_1',
};

const state = { usedCodes: [] as string[] };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const cdk = feature(FOR_ALL, state, {
  PlayerUseCDKey(player, { code }) {
    // The cleaned form is also what gets stored, so " kaiye " and "KAIYE" count as one code.
    const key = code.trim().toUpperCase();
    if (!Object.hasOwn(GIFTS, key)) refuse(ResultCode.codeInvalid);
    if (player.usedCodes.includes(key)) refuse(ResultCode.alreadyTaken);
    player.usedCodes.push(key);
    return { reward: player.grant(GIFTS[key]!) };
  },
});
